/*
 * Moves a clip through its frames on the ticks of EnterFrameDriver. play() registers the handler,
 * which collects elapsed time until a frame is due and then calls nextFrame(). nextFrame() and the
 * goto methods end in gotoFrame(), which changes the picture and checks stopFrame. Clips with
 * fewer than two frames never register.
 */
#include "framework/frames/bit_movie_clip.h"

#include "framework/drivers/enter_frame_driver.h"
#include "framework/frames/art_frames.h"
#include "framework/vu_event.h"
#include "runtime/core/log.h"

BitMovieClip::BitMovieClip(Ref<FrameCollector> frames, int fps)
    : BitSprite(make<MovieView>()), fps(fps), bitFrameCollector(std::move(frames)) {
  maxIndex_ = bitFrameCollector ? bitFrameCollector->length() - 1 : 0;
}

void BitMovieClip::created() {
  BitSprite::created();
  if (maxIndex_ > 0) addEventListener(Event::REMOVED_FROM_STAGE, on<&BitMovieClip::leaveLoop>(this));
  play();
  gotoFrameFlag(1);
}

void BitMovieClip::init() {
  x = y = rotation = 0;
  alpha = scaleX = scaleY = 1;
  visible = true;
  curIndex_ = 0;
}

void BitMovieClip::play() {
  if (maxIndex_ < 1) return;
  EnterFrameDriver::getIns()->regist(on<&BitMovieClip::enterFrameHandler>(this));
  isPlaying_ = true;
}

void BitMovieClip::stop() {
  if (maxIndex_ < 1) return;
  leaveLoop();
  isPlaying_ = false;
}

// isPlaying_ stays as it is; only play() and stop() change it.
void BitMovieClip::leaveLoop() { EnterFrameDriver::getIns()->remove(on<&BitMovieClip::enterFrameHandler>(this)); }

void BitMovieClip::enterFrameHandler() {
  if (fps > 0) {
    auto frameTime = uint32_t(1000 / fps);
    cacheTime_ += EnterFrameDriver::frameSpaceTime;
    // With fps 30, frameTime is 33: a total of 34 shows the next frame and keeps 1. A total of 100
    // also moves just one frame, because the remainder drops whole frame times. Above 1000 fps
    // frameTime is 0, which must not reach the division.
    if (cacheTime_ <= frameTime) return;
    cacheTime_ = frameTime > 0 ? cacheTime_ % frameTime : 0;
  }
  nextFrame();
}

void BitMovieClip::nextFrame() { gotoFrame(curIndex_ < maxIndex_ ? curIndex_ + 1 : 0); }

void BitMovieClip::gotoAndStop(int frame) {
  gotoFrame(frame - 1);
  stop();
}

void BitMovieClip::gotoAndPlay(int frame) {
  gotoFrame(frame - 1);
  play();
}

void BitMovieClip::gotoFrameFlag(int frame) { gotoFrame(frame - 1); }

void BitMovieClip::gotoFrame(int index) {
  // An empty sequence has maxIndex_ −1, and std::clamp needs an upper bound that isn't below the
  // lower one.
  curIndex_ = std::clamp(index, 0, std::max(maxIndex_, 0));
  if (auto frame = bitFrameCollector ? bitFrameCollector->get(curIndex_) : nullptr) {
    show(*frame);
    bitmap->smoothing = smoothing_;
  }
  // Stops before sending the event, so that a listener can call play() and the clip keeps running.
  if (curIndex_ + 1 != stopFrame) return;
  stop();
  dispatchEvent(VuEvent(VuEvent::STOP));
}

std::string BitMovieClip::currentFrameLabel() const {
  auto frame = bitFrameCollector ? bitFrameCollector->get(curIndex_) : nullptr;
  return frame ? frame->label : "";
}

void BitMovieClip::smoothing(bool on) {
  smoothing_ = on;
  if (bitmap) bitmap->smoothing = on;
}

double BitMovieClip::process() const { return double(currentFrame()) / totalFrames(); }
// Rounds to the nearest frame: with 11 frames, 0.5 gives floor(5.5) = 5, so frame 6.
void BitMovieClip::process(double share) { gotoFrameFlag(1 + int(std::floor((totalFrames() - 1) * share + 0.5))); }

void BitMovieClip::removeFromStage() {
  BitSprite::removeFromStage();
  stop();
}

void BitMovieClip::dispose() {
  stop();
  bitFrameCollector = nullptr;
  if (auto shown = std::exchange(bitmap, nullptr)) removeChild(shown);
  BitSprite::dispose();
}

void BitMovieClip::openRotationCacheMode(const std::string& cacheName, int num) {
  if (maxIndex_ > 0)
    logLine("不能在多帧的BitMovieClip中使用该方法");
  else
    BitSprite::openRotationCacheMode(cacheName, num);
}
