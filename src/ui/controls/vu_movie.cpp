/*
 * Plays an art clip from cached frames. skin() gets the frames by the clip's shared name, or
 * catches them from the clip itself if it has none, and puts the player in the clip's place. The
 * playback methods then pass their calls on to that player.
 */
#include "ui/controls/vu_movie.h"

#include "framework/frames/ff.h"
#include "framework/frames/frame_catcher.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"

VuMovie::VuMovie() = default;

void VuMovie::created() {
  UIComponent::created();
  tappable(false);
}

void VuMovie::skin(const Ref<Node>& art) {
  auto clip = std::dynamic_pointer_cast<Clip>(art);
  if (!clip) return UIComponent::skin(art);  // the art is a placeholder or null, so it has no frames to cache
  if (auto old = std::exchange(bitMovieClip, nullptr)) old->dispose();
  if (auto shared = Art::nameOf(*clip); !shared.empty()) {
    bitMovieClip = FF::getBMC(shared);
  } else {
    // Resets the clip's rotation, because otherwise both the frames and this node would be rotated.
    double turn = std::exchange(clip->rotation, 0);
    frameCollector = FrameCatcher::catchFrameCollector(clip);
    // Must be restored before the lines below copy it: a clip turned by 30 gives unrotated frames
    // in a node turned by 30.
    clip->rotation = turn;
    bitMovieClip = make<BitMovieClip>(frameCollector);
  }
  takePlaceOf(clip);
  removeChild(clip);
  addChild(bitMovieClip);
  x = clip->x;
  y = clip->y;
  scaleX = clip->scaleX;
  scaleY = clip->scaleY;
  rotation = clip->rotation;
  clip->stop();
  // This path doesn't go through UIComponent::skin(), so it makes the closing calls itself.
  onSkinComplete();
  sendRender();
}

void VuMovie::play() {
  if (bitMovieClip) bitMovieClip->play();
}
void VuMovie::stop() {
  if (bitMovieClip) bitMovieClip->stop();
}
void VuMovie::gotoAndPlay(int frame) {
  if (bitMovieClip) bitMovieClip->gotoAndPlay(frame);
}
void VuMovie::gotoAndStop(int frame) {
  if (bitMovieClip) bitMovieClip->gotoAndStop(frame);
}
// Without a player, the art counts as a single frame.
int VuMovie::currentFrame() const { return bitMovieClip ? bitMovieClip->currentFrame() : 1; }
int VuMovie::totalFrames() const { return bitMovieClip ? bitMovieClip->totalFrames() : 1; }

void VuMovie::dispose() {
  if (auto clip = std::exchange(bitMovieClip, nullptr)) clip->dispose();
  // Set only if skin() caught the frames from the clip itself.
  if (auto own = std::exchange(frameCollector, nullptr)) own->dispose();
  UIComponent::dispose();
}
