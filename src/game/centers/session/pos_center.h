#pragma once
// The place that the player is looking at ("farm", "city1_bar", "boss_2"), and those who can be talked to there:
// quests, farm events and characters from the tables. Every full screen reports its place when it opens. The main menu
// then lists the quests, events and characters of this place.
#include <set>

#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "runtime/core/value.h"

class RandomEventVo;
class TaskStepVo;
class TaskVo;
class VuEvent;

// Entries are of type TaskVo, RandomEventVo or PositionNPC. A tap on an entry calls PosCenter::talkHandler.
inline Hook<const Value::List&> showTalkers{"who talks here"};
inline Hook<const Ref<TaskVo>&> startTaskStep{"a quest's step"};
inline Hook<const Ref<RandomEventVo>&> startFarmEvent{"a farm event"};
inline Hook<const std::string&> startNpcStory{"a short story"};

class PosCenter : public KeeperCenter {
 public:
  static Ref<PosCenter> getIns();
  static void activity(const std::string& pos);
  void update();  // call after changes of quests or farm events; may start a step that begins automatically
  void talkHandler(VuEvent& event);

  std::string curPos;
  // Returns true while a quest's step is being played. During that time, no other step begins automatically. The screen
  // that plays the steps sets this function.
  static inline bool (*taskStepShowing)() = nullptr;

 private:
  void listTasks(Value::List& talkers);
  void listEvents(Value::List& talkers) const;
  void listPeople(Value::List& talkers) const;

  // Steps that have begun automatically since the player came here. They don't begin automatically again, because the
  // player could never leave the place otherwise.
  std::set<Ref<TaskStepVo>> begun_;
};
