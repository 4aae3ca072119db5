#pragma once
// The keeper's progress in the tutorial. Screens control it: when a screen opens, it checks whether its step is
// current, finishes it, and points at the next target.
#include "game/centers/keeper_center.h"
#include "game/model/guide_ids.h"

class GuideCenter : public KeeperCenter {
 public:
  static Ref<GuideCenter> getIns();
  bool checkCur(const std::string& guideType) const;
  bool checkFin(const std::string& guideType) const;
  // Finishes the current step ("auto"), or records any other id. Without `update`, finished steps aren't sent to the
  // server, so that a returning keeper repeats them. Other ids are always sent, once.
  void fin(const std::string& guideType = "auto", bool update = true);
  // For hints that are shown once: records the hint, and returns false if it was already recorded.
  bool firstTime(const std::string& guideType);

  bool checkFreshGuideFinish() const;
  // If the game settings allow it, marks the whole tutorial as finished as soon as the first quests are completed.
  void checkOnceFirstGuideMode();
  // Moves the tutorial to the step that fits quests, team and first egg. Steps are finished when their pointer is
  // shown, so a keeper who left the game at that point is too far ahead. A move back requires `back`. Set it only on
  // certain occasions: a pointer that returns again and again would trap players who can't do what it requires. Sends
  // no request.
  void syncWithQuests(bool back = false);
  static bool firstSlotTaken();  // true if the slot that the tutorial points at is in use
  static void guideFix();        // completes the quest goal to rebuild a room if a room is already rebuilt

 private:
  bool guideFixed_ = false;
};
