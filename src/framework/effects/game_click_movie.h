#pragma once
// Plays once wherever the player presses the stage. Its layer has the stage's coordinates.
#include "framework/frames/bit_movie_clip.h"

class PointerEvent;

class GameClickMovie : public BitMovieClip {
 public:
  explicit GameClickMovie(Ref<FrameCollector> frames, int fps = 0, bool randomRotation = true);
  bool randomRotation;
  void clickHandler(PointerEvent& event);
  void pause();  // hears no presses
  void resume();

 protected:
  void created() override;

 private:
  void frame();
};
