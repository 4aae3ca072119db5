#include "framework/frames/art_frames.h"

#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/frame_catcher.h"
#include "runtime/display/clip.h"

ArtFrames::ArtFrames(const FrameCollector& frames, Ref<const ArtClass> art)
    : FrameCollector(frames.length()), art(std::move(art)) {
  for (int i = 0; i < length(); ++i) set(i, frames.get(i));
}

void MovieView::drawContent(DrawList& list, const Pose& pose) {
  constexpr double BLURRED = 1.3;  // frames that are enlarged more than this look blurred
  if (!bitmap || !bitmap->shown() || pose.scale() < bitmap->density() * BLURRED)
    return BitmapView::drawContent(list, pose);
  auto movie = dynamic_cast<BitMovieClip*>(parent());
  auto frames = movie ? dynamic_cast<ArtFrames*>(movie->bitFrameCollector.get()) : nullptr;
  auto frame = frames ? frames->get(movie->currentFrame() - 1) : nullptr;
  if (!frame || frame->bitmapData != bitmap) return BitmapView::drawContent(list, pose);

  // The clips inside `live_` can only play forward, so going back to an earlier frame requires a new clip.
  if (!live_ || live_->art() != frames->art || live_->currentFrame() > movie->currentFrame())
    live_ = make<Clip>(frames->art);
  for (int steps = movie->currentFrame() - live_->currentFrame(); steps > 0; --steps) FrameCatcher::step(*live_);
  live_->x = -frame->place.x;
  live_->y = -frame->place.y;
  live_->draw(list, pose);
}
