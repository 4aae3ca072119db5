#pragma once
// The interface between screens and the tutorial. The main steps are rows in tutorial_steps.cpp. A screen that has such
// rows makes this call at the end of init(), and whenever one of its steps may have become current:
//   Tutorial::guide(*this);
// The pointer can't lock the game. It shows only while a tap on the middle of its target would reach the target, and it
// follows the target. It is removed when the target has been tapped or has disappeared, or when the screen closes.
#include <optional>

#include "game/centers/keeper_center.h"
#include "game/model/guide_ids.h"
#include "runtime/core/callback.h"
#include "runtime/core/geometry.h"

class BasePanel;
class Node;

struct TutorialStep {
  enum End {
    SAVED,  // the step is finished when it is shown, and the server saves that
    LOCAL,  // the step is finished when it is shown, but not saved: it is repeated after the next login
    OPEN    // the step stays current: this screen only shows the way to the screen that finishes it
  };
  const char* step;
  const char* screen;  // the class name of the screen
  End end;
  const char* target = "";  // path of node names below the screen, see NodeFinder; empty: no pointer
  const char* hint = "";    // an art class that is shown beside the pointer
  bool glide = true;        // the pointer moves there from its previous position
  const char* story = "";   // a story that plays instead of a pointer

  static const TutorialStep* find(std::string_view step, std::string_view screen);  // null: the screen has no such step
};

class Tutorial : public KeeperCenter {
 public:
  // Carries out the current step if it belongs to this screen, and returns the name of the step, otherwise an empty
  // string. When the story of a step has ended, `again` is called. If `again` is empty, the screen's next step follows.
  static std::string guide(BasePanel& screen, const Callback<>& again = {});
  // For tutorials outside the main steps. The screen itself checks their conditions.
  static void point(BasePanel& screen, const Ref<Node>& target, const std::string& hint = "", bool glide = false);
  static bool pointing();  // true if the pointer shows; it blocks all taps except those on its target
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
