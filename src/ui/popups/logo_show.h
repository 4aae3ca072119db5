#pragma once
// Shows the frames of a clip, each faded in, held and faded out. A click skips one frame, or with `quick` all of them.
#include "framework/display/vu_sprite.h"
#include "framework/effects/tween_effects.h"
#include "runtime/display/clip.h"

class LogoShow : public VuSprite {
 public:
  explicit LogoShow(const Callback<>& complete, std::string logoMc = "ui.Logos", bool quick = false);

  Callback<> complete;
  Ref<Clip> logos;
  int time_in = 1000, time_wait = 2000, time_out = 500;  // ms
  int flag = 0;                                          // the frame shown, from 1
  Ref<AlphaEffect> effect;
  bool onceClick;

  Ref<LogoShow> start();  // after stop(), continues with the frame that was shown
  void stop();
  void onComplete();

 protected:
  void created() override;

 private:
  void next();
  void fadeIn();
  void hold();
  void fadeOut();
  void clicked();
  std::string art_;
};
