#pragma once
// Vector art with a timeline. Frames count from 1. A clip plays from its creation, advances one frame per display
// frame, and loops. Off the stage it only plays while something listens for its frame event. The timeline can stop the
// clip, and can send events of any name.
#include <functional>

#include "runtime/display/node.h"

struct FrameLabel {
  std::string name;
  int frame;
};
struct ArtClass;  // defined in art_class.h
struct ArtChild;

class Clip : public Container {
 public:
  explicit Clip(Ref<const ArtClass> art = nullptr);  // null: an empty clip with one frame
  ~Clip() override;

  int currentFrame() const { return frame_; }
  int totalFrames() const;
  std::string currentFrameLabel() const;  // the label of exactly this frame, or empty
  const std::vector<FrameLabel>& labels() const;
  bool isPlaying() const { return playing_; }
  void play();
  void stop();
  void nextFrame();  // shows the next frame, if there is one, and stops the clip
  // The children of the new frame exist when the call returns; the frame's events are sent in the next display frame. A
  // number out of range is clamped. An unknown label is logged and changes nothing.
  void gotoAndStop(int frame);
  void gotoAndPlay(int frame);
  void gotoAndStop(const std::string& label);
  void gotoAndPlay(const std::string& label);

  // Sets the text of all text fields named "caption", in every frame. Several screens use the same button art, and set
  // its label this way.
  static constexpr const char* CAPTION = "caption";
  void caption(const std::string& text);

  // Translates the texts that are written in the art. If unset, they are shown as written.
  static inline std::function<std::string(const std::string& written)> translate;

  const Ref<const ArtClass>& art() const { return art_; }

 protected:
  void created() override;

 private:
  friend struct ClipPlayer;
  struct Placed;       // what the timeline stores for a child
  bool moves() const;  // true if the clip has several frames or sends events
  void go(int frame);
  void show(int frame);
  void advance();   // called once per display frame
  void announce();  // sends the events of this frame, or stops
  int frameOf(const std::string& label) const;
  int above(size_t child) const;
  Ref<Node> make(const ArtChild& child) const;
  void place(const ArtChild& child, Placed& placed, Node& node);

  Ref<const ArtClass> art_;
  std::string caption_;
  int frame_ = 1;
  bool playing_ = true, arrived_ = true;  // arrived_: the events of this frame haven't been sent yet
  std::vector<Placed> placed_;            // one for each child of the art class
};
