#pragma once
// A tutorial clip that the player steps through with taps. Frames labelled "click…" wait for a tap on the clip itself.
#include "framework/display/vu_sprite.h"
#include "runtime/display/clip.h"

class GuideMovie : public VuSprite {
 public:
  explicit GuideMovie(std::string type) : type_(std::move(type)) {}  // art class

  Ref<Clip> mv;
  Callback<> onCompleteFunc;

  void start(const Callback<>& onComplete = {});
  void next();
  void checkCurrent();
  void onComplete();
  void dispose() override;

 protected:
  void created() override;

 private:
  void tappedClip(Event& event);
  void tappedStage(Event& event);
  std::string type_;
};
