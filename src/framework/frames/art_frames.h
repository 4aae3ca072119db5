#pragma once
// Frames that know the art they were taken from, and the view that makes use of it: where a movie is shown larger than
// its pixels allow, the drawing itself plays in their place. So movies are sharp at any scale without anyone saying so,
// and large ones need no more than coarse frames for their measures.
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
