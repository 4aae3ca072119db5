#pragma once
// Vector art with a timeline. Frames count from 1. A clip plays from its creation, one frame each display frame, and
// loops. Its timeline can send events by any text, and can stop it.
#include "runtime/node.h"

struct FrameLabel {
  std::string name;
  int frame;
};
struct ArtClass;  // art.h

class Clip : public Container {
 public:
  explicit Clip(Ref<const ArtClass> art = nullptr);  // none: an empty clip of one frame

  int currentFrame() const { return frame_; }
  int totalFrames() const;
  std::string currentFrameLabel() const;  // the label on this very frame, or empty
  const std::vector<FrameLabel>& labels() const;
  bool isPlaying() const { return playing_; }
  void play();
  void stop();
  void nextFrame();  // and stops; stays on the last
  void prevFrame();
  // The children of the new frame are there when the call returns. A number out of range is clamped; an unknown label
  // changes nothing and is logged.
  void gotoAndStop(int frame);
  void gotoAndPlay(int frame);
  void gotoAndStop(const std::string& label);
  void gotoAndPlay(const std::string& label);

  const Ref<const ArtClass>& art() const { return art_; }

 protected:
  void created() override;

 private:
  friend struct ClipPlayer;
  void show(int frame);
  void advance();
  Ref<const ArtClass> art_;
  int frame_ = 1;
  bool playing_ = true;
  std::vector<Weak<Node>> placed_;  // by the timeline; what code moved or removed is left alone
};
