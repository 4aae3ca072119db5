// Hatching and growth. The client's clock determines when a request is sent; the reply contains the new stages.
#include <algorithm>
#include <set>

#include "framework/drivers/caller.h"
#include "framework/drivers/second_driver.h"
#include "game/centers/farm/lib_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/achi_vo.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_stack.h"

namespace {
constexpr int AFTER_REPLY = 100;  // ms from a reply until the checks for growth continue

// Lists each monster in a hatching slot whose clock-based stage is ahead of its stored one, such
// as "7:2 " for monster 7 due for stage 2. An empty string means nothing is due. The text also
// changes when a further monster or stage falls due, which is why tick() uses it as the key for
// shouldSend().
std::string dueStages() {
  std::string due;
  for (auto& mon : Master->monsters)
    if (mon->process == MonsterProcess::IN_STACK && mon->mode < mon->checkMode())
      due += std::to_string(mon->id) + ":" + std::to_string(mon->checkMode()) + " ";
  return due;
}
}  // namespace

// The monster joins Master->monsters first, so that listeners and task checks called below already
// find it there.
void MonsterCenter::getLocalMonster(const Ref<MonsterVo>& mon) {
  Master->monsters.push_back(mon);
  mon->recNewGet = true;
  if (mon->mode == MonsterVo::GROWN) noteAdult(mon->type);
  if (mon->process == MonsterProcess::IN_ROOM) announce(QELEvent::MONSTER_CHANGE_ROOM, mon);
  TaskCenter::getIns()->activityMonsterNum(mon->type);
}

void MonsterCenter::noteAdult(int type) {
  // Only the first adult of a type gets past this line, so later ones don't trigger the collection
  // check again.
  if (LibCenter::getIns()->checkUnlock(type)) return;
  LibCenter::getIns()->unlockLib(type);
  AchiCenter::getIns()->autoCheck(AchiType::COLLECTION);
}

void MonsterCenter::startSecondListener() { SecondDriver::getIns()->regist(on<&MonsterCenter::tick>(this)); }
void MonsterCenter::pauseSecondListener() { SecondDriver::getIns()->remove(on<&MonsterCenter::tick>(this)); }

void MonsterCenter::tick() {
  if (auto due = dueStages(); !due.empty() && growthRequest_.shouldSend(due)) checkGrowUp();
}

// The delayed call has to be stopped as well. If a reply has just arrived, it would otherwise
// register tick() again up to 100 ms after the reset.
void MonsterCenter::reset() {
  pauseSecondListener();
  Caller::stopCall(on<&MonsterCenter::startSecondListener>(this));
}

// Unlike tick(), this doesn't ask growthRequest_, and `done` runs at once if nothing is due.
void MonsterCenter::secondHandler(bool checkLevelUp, const Callback<>& done) {
  dueStages().empty() ? done() : checkGrowUp(checkLevelUp, done);
}

void MonsterCenter::checkGrowUp(bool checkLevelUp, const Callback<>& done) {
  // No ticks arrive while the request is under way. Both callbacks lead to listenAgain(), which
  // starts them again.
  pauseSecondListener();
  NetStack::getIns()->checkGrowth(on<&MonsterCenter::grown>(this, checkLevelUp, done),
                                  on<&MonsterCenter::listenAgain>(this, done));
}

void MonsterCenter::listenAgain(const Callback<>& done) {
  Caller::delayCall(on<&MonsterCenter::startSecondListener>(this), AFTER_REPLY);
  done();
}

void MonsterCenter::grown(bool checkLevelUp, const Callback<>& done, const Value& stages, const Value& growths,
                          int allExp) {
  // Called without `done`, which must wait until the stages below are applied.
  listenAgain();
  std::set<std::pair<int64_t, int>> handled;  // a reply may contain an entry twice, but the monster grows only once
  for (auto& stage : stages.list()) {
    auto mon = getMonById(stage["monsterId"].big());
    int mode = stage["mode"].whole();
    if (!mon || !handled.emplace(mon->id, mode).second) continue;
    // Needs the old mode, so it comes before the exchange. Going from mode 1 to 3 with nothing
    // unseen gives 0 + 3 - 1 = 2; a lower mode reduces the count, but not below 0.
    mon->unseen = std::max(mon->unseen + mode - mon->mode, 0);
    mon->preMode = std::exchange(mon->mode, mode);
    mon->recModeChange = true;
    bool grown = mon->mode == MonsterVo::GROWN;
    // The growth values are taken only by a monster that is now adult, and before the event, so
    // listeners see them.
    for (auto& growth : growths.list())
      if (grown && growth["monsterId"].big() == mon->id) mon->take(growth, {"gAtk", "gDef", "gHp", "gDex"});
    announce(QELEvent::MONSTER_MODE_CHANGE, mon);
    if (grown) noteAdult(mon->type), ++Master->history->numFeedMonsters[mon->type];
    TaskCenter::getIns()->activityMonsterNum(mon->type);
  }
  AchiCenter::getIns()->autoCheck(AchiType::FEED);
  MasterCenter::getIns()->addExp(allExp, true);
  // Experience is added once for the whole reply, and the level check runs only if there was some
  // and the caller wanted it.
  if (allExp > 0 && checkLevelUp) MasterCenter::getIns()->autoCheckLevelUp();
  done();
}
