#pragma once
// An animation that plays once where the player presses the stage. Its layer must have the stage's coordinates.
#include "framework/frames/bit_movie_clip.h"

class PointerEvent;

class GameClickMovie : public BitMovieClip {
 public:
  explicit GameClickMovie(Ref<FrameCollector> frames, int fps = 0, bool randomRotation = true);
  bool randomRotation;
  void clickHandler(PointerEvent& event);
  void pause();  // from now on, presses are ignored
  void resume();

 protected:
  void created() override;

 private:
  void frame();
};
