// The tutorial on the ranch, and the checks after a login.
#include "framework/drivers/scope.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/bag_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/named_rows.h"
#include "monsters/farm/farm_hooks.h"
#include "screens/farm/farm_grounds.h"
#include "screens/farm/store_ground.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/farm/store_ground_panel_ui.h"
#include "screens/shared/places/task_start_panel.h"
#include "screens/shared/tutorial/new_function_guide_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr int FIRST_MONSTER = 1001010_monster, FIRST_TICKET = 20006_item, GOLD_BADGE = 10013_item;

bool done(const char* record) { return GuideCenter::getIns()->checkFin(record); }
void finish(const char* record) { GuideCenter::getIns()->fin(record); }
bool current(const char* step) { return GuideCenter::getIns()->checkCur(step); }
Ref<TaskVo> quest(const char* type) { return TaskCenter::getIns()->getProcessTask(type); }
}  // namespace

void StoreGroundPanel::guide() {
  if (closed_) return;
  auto grounds = FarmGrounds::getIns();
  if (grounds->firstIn) GuideCenter::getIns()->checkOnceFirstGuideMode();
  auto& waiting = Master->history->guide_main;
  auto before = waiting;
  // Moves the tutorial to the step that fits the keeper's progress. The tutorial may go back to an earlier step only on
  // the first visit after a login, and after the first egg has hatched, because the keeper may only then have a monster
  // for the team.
  GuideCenter::getIns()->syncWithQuests(grounds->firstIn || current(GMain::goCity0));
  if (current(GMain::addMonToTeam4)) finish(GMain::addMonToTeam4);
  auto step = Tutorial::guide(*this, on<&StoreGroundPanel::guide>(this));
  ground()->tappable(step != GMain::goCity1);
  // Updates the list of NPCs who want to talk, because the first of them appears with this step.
  if (step == GMain::getFirstTask) PosCenter::getIns()->update();
  bool hatching = current(GMain::stackMon3) || current(GMain::stackMon7) || current(GMain::stackMon85);
  if (current(GMain::stackMon4) || (hatching && !Master->bag->getEggArr().empty()))
    Tutorial::point(*this, ui_->ui_bottom->btn_stackGround);
  // Points the way to the town if the current step belongs there. It does so only after a login and when the step has
  // just become current, because a pointer blocks all other taps.
  if (step.empty() && (grounds->firstIn || waiting != before) && TutorialStep::find(waiting, "CityPanel"))
    Tutorial::point(*this, ui_->ui_bottom->btn_outSide, "ui.guideicon_mx1");

  // A quest's step closes the ranch. The remaining tutorials start when the ranch opens again.
  auto free = [this] { return !closed_ && !TaskStartPanel::getIns()->running(); };
  for (auto lesson :
       {&StoreGroundPanel::teachSelling, &StoreGroundPanel::teachAfterDefeat, &StoreGroundPanel::teachBuilding})
    if (free()) (this->*lesson)();
  // Calls firstRun() a moment later, because a story that starts after the login may still close the ranch.
  if (free() && grounds->firstIn) scope().after(1, on<&StoreGroundPanel::firstRun>(this));
}

void StoreGroundPanel::teachSelling() {
  auto task = quest(GQuest::BUY_AND_SELL);
  if (done(GSub::SELL_MON3) || done(GSub::TASK_SELL_MON) || !task || task->step != GQuest::SELLING_STEP) return;
  if (!done(GSub::SELL_MON)) {
    finish(GSub::SELL_MON);
    TaskStartPanel::getIns()->start(task, refTo(this));
  } else if (auto mon = MonsterCenter::getIns()->getMonByType(FIRST_MONSTER, 1, 2, MonsterProcess::IN_ROOM, true)) {
    showFarmMonster(mon);
  }
}

void StoreGroundPanel::teachAfterDefeat() {
  auto task = quest(GQuest::FIRST_LOSS);
  if (!done(GSub::FIRST_FAIL2) || done(GSub::FIRST_FAIL3) || !task) return;
  finish(GSub::FIRST_FAIL3);
  TaskStartPanel::getIns()->start(task, refTo(this), true);
}

void StoreGroundPanel::teachBuilding() {
  if (GameMath::ModeTrace || !Master->history->openFarmBuild() || done(GSub::OPEN_BUILD)) return;
  if (done(GSub::BUILD_READY)) {
    NewFunctionGuidePanel::showOnce(GSub::OPEN_BUILD, "build");
    return;
  }
  finish(GSub::BUILD_READY);
  if (auto task = quest(GQuest::BUILD)) TaskStartPanel::getIns()->start(task, refTo(this));
}

void StoreGroundPanel::firstRun() {
  if (!std::exchange(FarmGrounds::getIns()->firstIn, false)) return;
  GuideCenter::guideFix();
  TaskCenter::getIns()->autoCheckNewTask();
  auto bag = BagCenter::getIns();
  if (bag->getNum(FIRST_TICKET) > 0)
    showGacha("task1"_machine);
  else
    ActiCenter::getIns()->autoPopActivity();
  if (bag->getNum(GOLD_BADGE) > 0)
    Alert::showMsg(Paster::font(lang("背包里有尚未使用的【金色徽章(30天)】"), {}, 23, true), 2000);
  BossCenter::getIns()->firstGetBossList();
}
