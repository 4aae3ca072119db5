#pragma once
// The screens' side of the tutorial. The main steps are rows of tutorial_steps.cpp; a screen that has some says at the
// end of its init(), and wherever else one may have become current:
//   Tutorial::guide(*this);
// The pointer never locks the game: it shows only while a tap on its target's middle reaches it, follows it, comes back
// with it, and ends when it has been tapped or is gone, or the screen closes.
#include <optional>

#include "game/centers/keeper_center.h"
#include "game/model/guide_ids.h"
#include "runtime/core/callback.h"
#include "runtime/core/geometry.h"

class BasePanel;
class Node;

struct TutorialStep {
  enum End {
    SAVED,  // the step is finished when it is shown, and the server hears of it
    LOCAL,  // the same without the server: a keeper who comes back does it again
    OPEN    // it stays current: this screen only shows the way to the one that finishes it
  };
  const char* step;
  const char* screen;  // its class
  End end;
  const char* target = "";  // names on the way to it (NodeFinder); empty: no pointer
  const char* hint = "";    // an art class beside the pointer
  bool glide = true;        // the pointer comes from where it was
  const char* story = "";   // plays in place of a pointer

  static const TutorialStep* find(std::string_view step, std::string_view screen);  // null: the screen has no such step
};

class Tutorial : public KeeperCenter {
 public:
  // Does the current step if it is this screen's, and returns it; else empty. After a story comes `again`, or without
  // one the screen's next step.
  static std::string guide(BasePanel& screen, const Callback<>& again = {});
  // For side lessons, whose conditions are the screen's own.
  static void point(BasePanel& screen, const Ref<Node>& target, const std::string& hint = "", bool glide = false);
  static bool pointing();  // the pointer shows, and takes every tap but the one on its target
  static void stopPointing();
  ~Tutorial() override;

 private:
  struct Pointer {
    Weak<BasePanel> screen;
    Weak<Node> target;
    std::string path, hint;
    bool glide = false;
  };
  static Ref<Tutorial> getIns() { return getInstanceOrCreate<Tutorial>(); }
  void storyEnded(const Weak<BasePanel>& screen);
  void begin(Pointer pointer);
  void follow();
  void hide();
  Pointer pointer_;
  std::optional<Rect> shownAt_;
  int framesWithoutTarget_ = 0;
};
