#pragma once
// Plays a cached frame sequence, driven by EnterFrameDriver: hit effects, skills, projectiles, animated icons. Frames
// count from 1. A clip plays from its creation, also off the stage. If it is removed from the stage, it pauses until
// play().
#include "framework/frames/bit_sprite.h"

class BitMovieClip : public BitSprite {
 public:
  explicit BitMovieClip(Ref<FrameCollector> frames, int fps = 0);

  virtual void init();  // resets position, appearance and frame index; the picture stays until the next frame
  virtual void play();
  virtual void stop();
  virtual void nextFrame();  // after the last frame, shows the first one
  virtual void gotoAndStop(int frame);
  virtual void gotoAndPlay(int frame);
  virtual void gotoFrameFlag(int frame);  // doesn't change whether the clip is playing

  int currentFrame() const { return curIndex_ + 1; }
  int totalFrames() const { return maxIndex_ + 1; }
  std::string currentFrameLabel() const;
  bool isPlaying() const { return isPlaying_; }
  int fps = 0;        // 0: one frame per display frame
  int stopFrame = 0;  // when this frame is shown, the clip stops and sends VuEvent::STOP; 0: none
  bool smoothing() const { return smoothing_; }
  void smoothing(bool on);
  double process() const;
  void process(double share);  // shows the frame at this share of the clip; 0: the first, 1: the last

  Ref<FrameCollector> bitFrameCollector;  // the frames, which the cache in BitFactory also refers to

  void removeFromStage() override;
  void dispose() override;
  // Can be used only for clips with one frame.
  void openRotationCacheMode(const std::string& cacheName, int num = 18) override;

 protected:
  void created() override;
  virtual void enterFrameHandler();
  virtual void gotoFrame(int index);  // `index` counts from 0

 private:
  void leaveLoop();
  int curIndex_ = 0, maxIndex_ = 0;
  bool isPlaying_ = false, smoothing_ = true;
  uint32_t cacheTime_ = 0;
};
