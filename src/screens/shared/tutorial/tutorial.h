#pragma once
// The screens' side of the tutorial. The main steps are rows of tutorial_steps.cpp; a screen that has some says at the
// end of its init(), and wherever else one may have become current:
//   Tutorial::guide(*this);
// The pointer never locks the game: it waits until its screen stands and is on top, follows its target, and goes when
// the screen closes or the target isn't there.
#include <optional>
#include <set>

#include "game/centers/keeper_center.h"
#include "game/model/guide_ids.h"
#include "runtime/core/callback.h"
#include "runtime/core/geometry.h"

class BasePanel;
class Event;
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

  // Null when there is none. The middle three come before a step that lacks something.
  static const TutorialStep* find(std::string_view step, std::string_view screen);
  static const TutorialStep* fillTeam(std::string_view step, std::string_view screen);  // without a team
  static const TutorialStep* takeHome(std::string_view step, std::string_view screen);  // with a monster in its nest
  static const TutorialStep* handIn(std::string_view screen);                           // with a reward that waits
  static const TutorialStep* wayBack(std::string_view step, std::string_view screen);   // for who left in the middle
};

class Tutorial : public KeeperCenter {
 public:
  // Does the current step if it is this screen's, and returns it; else empty. After a story comes `again`, or without
  // one the screen's next step.
  static std::string guide(BasePanel& screen, const Callback<>& again = {});
  // For side lessons, whose conditions are the screen's own.
  static void point(BasePanel& screen, const Ref<Node>& target, const std::string& hint = "", bool glide = false);
  static void stopPointing();
  static bool pointsOn(const BasePanel& screen);  // at the one thing there that can be tapped
  static bool holdsTaps();  // beside the pointer, or soon: what opens there could be neither used nor closed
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
  void holdBackKey(Event& key);
  void hide();
  Pointer pointer_;
  std::set<const TutorialStep*> waysShown_;  // once a login: who goes elsewhere may have a reason
  std::optional<Rect> shownAt_;
  int framesWithoutTarget_ = 0;
};
