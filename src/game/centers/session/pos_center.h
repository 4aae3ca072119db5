#pragma once
// The place that the player looks at ("farm", "city1_bar", "boss_2"), and who wants to talk there: quests, farm events
// and the people of the tables. Every full screen reports its place when it opens; the main menu lists who is there.
#include <set>

#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "runtime/core/value.h"

class RandomEventVo;
class TaskStepVo;
class TaskVo;
class VuEvent;

// Each entry is a TaskVo, a RandomEventVo or a PositionNPC. A tap on one goes to PosCenter::talkHandler.
inline Hook<const Value::List&> showTalkers{"who talks here"};
inline Hook<const Ref<TaskVo>&> startTaskStep{"a quest's step"};
inline Hook<const Ref<RandomEventVo>&> startFarmEvent{"a farm event"};
inline Hook<const std::string&> startNpcStory{"a short story"};

class PosCenter : public KeeperCenter {
 public:
  static Ref<PosCenter> getIns();
  static void activity(const std::string& pos);
  void update();  // after quests or farm events changed; may start a step that begins by itself
  void talkHandler(VuEvent& event);

  std::string curPos;
  // Whether a quest's step is being played; its screen sets this. No other begins by itself meanwhile.
  static inline bool (*taskStepShowing)() = nullptr;

 private:
  void listTasks(Value::List& talkers);
  void listEvents(Value::List& talkers) const;
  void listPeople(Value::List& talkers) const;

  // By themselves, since the player came here. What isn't done after that waits to be asked, or nobody could leave.
  std::set<Ref<TaskStepVo>> begun_;
};
