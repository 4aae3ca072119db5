#pragma once
// Frames with a reference to the art from which they were made, and the view that shows them. If a movie is shown
// larger than its pixels allow, its drawing is played instead. So movies are sharp at any scale. Large movies need only
// coarse frames, from which the size and position are read.
#include "framework/frames/bit_frame.h"
#include "runtime/display/bitmap_view.h"

class Clip;
struct ArtClass;

class ArtFrames : public FrameCollector {
 public:
  ArtFrames(const FrameCollector& frames, Ref<const ArtClass> art);
  const Ref<const ArtClass> art;
};

// The picture of a BitMovieClip.
class MovieView : public BitmapView {
 public:
  void drawContent(DrawList& list, const Pose& pose) override;

 private:
  Ref<Clip> live_;
};
