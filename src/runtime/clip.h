#pragma once
// Vector art with a timeline. Frames count from 1. A clip plays from its creation, one frame each display frame, and
// loops; off the stage only while somebody listens for its frame event. Its timeline can send events by any text, and
// can stop it.
#include "runtime/node.h"

struct FrameLabel {
  std::string name;
  int frame;
};
struct ArtClass;  // art_class.h

class Clip : public Container {
 public:
  explicit Clip(Ref<const ArtClass> art = nullptr);  // none: an empty clip of one frame
  ~Clip() override;

  int currentFrame() const { return frame_; }
  int totalFrames() const;
  std::string currentFrameLabel() const;  // the label on this very frame, or empty
  const std::vector<FrameLabel>& labels() const;
  bool isPlaying() const { return playing_; }
  void play();
  void stop();
  void nextFrame();  // and stops; stays on the last
  void prevFrame();
  // The children of the new frame are there when the call returns; its signals follow with the next display frame.
  // A number out of range is clamped; an unknown label changes nothing and is logged.
  void gotoAndStop(int frame);
  void gotoAndPlay(int frame);
  void gotoAndStop(const std::string& label);
  void gotoAndPlay(const std::string& label);

  const Ref<const ArtClass>& art() const { return art_; }

 protected:
  void created() override;

 private:
  friend struct ClipPlayer;
  struct Placed;  // what the timeline knows of a child
  void show(int frame);
  void advance();  // one display frame
  int frameOf(const std::string& label) const;
  Ref<const ArtClass> art_;
  int frame_ = 1;
  bool playing_ = true, arrived_ = true;  // arrived: the signals of this frame are still to be sent
  std::vector<Placed> placed_;
};
