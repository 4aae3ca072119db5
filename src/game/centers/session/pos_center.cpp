/*
 * Finds out who can be talked to at the current place and passes them on through hooks. activity()
 * stores the place and runs update(), which collects quests, farm events and characters in this
 * order and hands the list to showTalkers. A tap comes back through talkHandler(), which picks the
 * hook by the type of the entry.
 */
#include "game/centers/session/pos_center.h"

#include "framework/vu_event.h"
#include "game/centers/farm/random_event_center.h"
#include "game/model/condition_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/npc_vo.h"
#include "game/model/random_event_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/table.h"
#include "runtime/core/random_source.h"

Ref<PosCenter> PosCenter::getIns() { return getInstanceOrCreate<PosCenter>(); }

void PosCenter::activity(const std::string& pos) {
  auto self = getIns();
  // Reporting the same place again keeps begun_, so a step that has already begun here isn't
  // started a second time.
  if (std::exchange(self->curPos, pos) != pos) self->begun_.clear();
  self->update();
}

void PosCenter::update() {
  Value::List talkers;
  listTasks(talkers);
  listEvents(talkers);
  listPeople(talkers);
  showTalkers(talkers);
}

void PosCenter::listTasks(Value::List& talkers) {
  for (auto task : Master->tasks) {
    auto step = task->stepVo;
    if (task->canFinish() || !step || !step->hasTalk(curPos) || !step->canShow()) continue;
    if (step->auto_()) {
      // Both returns end only the list of quests: those already collected stay, and events and
      // characters are still added. The step is put into begun_ before it starts, so an update()
      // during the start can't start it again. Later updates list it as an ordinary entry.
      if (taskStepShowing && taskStepShowing()) return;
      if (begun_.insert(step).second) return startTaskStep(task);
    }
    talkers.push_back(task);
  }
}

void PosCenter::listEvents(Value::List& talkers) const {
  if (!RandomEventCenter::getIns()->atLeastRefreshOnce) return;
  if (!Master->history->openRandomEvent()) return;
  for (auto& [timer, typeId] : Master->randomEvent)
    if (auto event = make<RandomEventVo>(typeId); !typeId.empty() && event->hasTalk(curPos)) talkers.push_back(event);
}

void PosCenter::listPeople(Value::List& talkers) const {
  // The chance is drawn again at each update, so a character may appear or vanish while the player
  // stays.
  for (auto& npc : Table::npc_position)
    if (npc->position == curPos && (!npc->condition || npc->condition->check()) && npc->random >= uniform())
      talkers.push_back(npc);
}

void PosCenter::talkHandler(VuEvent& event) {
  if (auto task = event.data.as<TaskVo>()) startTaskStep(task);
  if (auto farmEvent = event.data.as<RandomEventVo>()) startFarmEvent(farmEvent);
  if (auto npc = event.data.as<PositionNPC>()) startNpcStory(npc->getStory());
}
