#pragma once
// Vector art with a timeline. Frames count from 1. A clip plays from its creation, one frame each display frame, and
// loops; off the stage only while somebody listens for its frame event. Its timeline can send events by any text, and
// can stop it.
#include <functional>

#include "runtime/display/node.h"

struct FrameLabel {
  std::string name;
  int frame;
};
struct ArtClass;  // art_class.h
struct ArtChild;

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
  // The children of the new frame are there when the call returns; its signals follow with the next display frame.
  // A number out of range is clamped; an unknown label changes nothing and is logged.
  void gotoAndStop(int frame);
  void gotoAndPlay(int frame);
  void gotoAndStop(const std::string& label);
  void gotoAndPlay(const std::string& label);

  // Writes into the text fields named "caption", on whatever frame they come: how a screen labels the kit's buttons.
  static constexpr const char* CAPTION = "caption";
  void caption(const std::string& text);

  // What stands for the texts that are written in the art; none: they show as written.
  static inline std::function<std::string(const std::string& written)> translate;

  const Ref<const ArtClass>& art() const { return art_; }

 protected:
  void created() override;

 private:
  friend struct ClipPlayer;
  struct Placed;       // what the timeline knows of a child
  bool moves() const;  // or sends events
  void go(int frame);
  void show(int frame);
  void advance();   // one display frame
  void announce();  // the signals and stops of this frame
  int frameOf(const std::string& label) const;
  int above(size_t child) const;
  Ref<Node> make(const ArtChild& child) const;
  void place(const ArtChild& child, Placed& placed, Node& node);

  Ref<const ArtClass> art_;
  std::string caption_;
  int frame_ = 1;
  bool playing_ = true, arrived_ = true;  // arrived: this frame's signals are still to be sent
  std::vector<Placed> placed_;            // by the timeline
};
