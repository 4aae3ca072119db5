#pragma once
// An art clip that plays from cached bitmap frames.
#include "framework/frames/bit_movie_clip.h"
#include "ui/controls/ui_component.h"

class VuMovie : public UIComponent {
 public:
  VuMovie();
  using UIComponent::skin;
  void skin(const Ref<Node>& clip) override;

  void play();
  void stop();
  void gotoAndPlay(int frame);  // `frame` counts from 1
  void gotoAndStop(int frame);
  int currentFrame() const;
  int totalFrames() const;

  Ref<BitMovieClip> bitMovieClip;
  Ref<FrameCollector> frameCollector;  // null if the frames are shared with other clips

  void dispose() override;

 protected:
  void created() override;
};
