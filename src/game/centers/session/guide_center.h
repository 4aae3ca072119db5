#pragma once
// The keeper's way through the tutorial. Screens drive it: one that opens asks whether its step is current, finishes
// it, and points at what comes next.
#include "game/centers/keeper_center.h"
#include "game/model/guide_ids.h"

class GuideCenter : public KeeperCenter {
 public:
  static Ref<GuideCenter> getIns();
  bool checkCur(const std::string& guideType) const;
  bool checkFin(const std::string& guideType) const;
  // Finishes the current step ("auto"), or records any other id. Without `update` the server isn't told of a step, so
  // a keeper who comes back does it again; other ids are always told, once.
  void fin(const std::string& guideType = "auto", bool update = true);
  bool firstTime(const std::string& guideType);  // for hints that come once: finishes it; false when it was finished

  bool checkFreshGuideFinish() const;
  void checkOnceFirstGuideMode();  // where the settings say so, the first quests stand for the whole tutorial
  // To the step that quests, team and the first egg ask for, if that lies further on, or `back`. A step counts as done
  // once its pointer shows, so who left the game over one stands too far on. Back only now and then: a pointer that
  // came again and again would be a cage for whoever can't do what it asks. The server isn't told.
  void followQuests(bool back = false);
  static bool firstNestTaken();  // of the nest to which the lesson points
  static void guideFix();        // for keepers who rebuilt a room before the quest asked for it

 private:
  bool guideFixed_ = false;
};
