#include "screens/shared/tutorial/monster_tutorial.h"

#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "runtime/core/lists.h"
#include "screens/farm/stack_ground.h"
#include "screens/farm/stack_ground_panel.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/monster/monster_view_panel_ui.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/popups/yes_no_panel.h"

namespace {
// The steps about the first egg, in their order.
constexpr auto SPEED_UP = GMain::stackMon5, USE_POTIONS = GMain::stackMon6, HATCHLING_SPEAKS = GMain::stackMon7,
               TAKE_HOME = GMain::stackMon8, CHOOSE_ROOM = GMain::stackMon85, BACK_TO_RANCH = GMain::stackMon9;

bool isCurrent(const char* step) { return GuideCenter::getIns()->checkCur(step); }
void skipStep(const char* step) { GuideCenter::getIns()->fin(step, false); }
}  // namespace

bool MonsterTutorial::guide(MonsterViewPanel& card, bool closed) {
  // If the player left the game after speeding up the first egg, the egg has become a grown monster since. The steps
  // about speeding up are skipped.
  auto& mon = *card.curvo;
  if (mon.process != MonsterProcess::IN_ROOM && mon.mode == MonsterVo::GROWN)
    for (auto step : {SPEED_UP, USE_POTIONS})
      if (isCurrent(step)) skipStep(step);
  if (isCurrent(HATCHLING_SPEAKS) && (closed || card.vo()->mode < MonsterVo::GROWN)) return false;
  auto step = Tutorial::guide(card, on<&MonsterViewPanel::guide>(&card));
  if (step == TAKE_HOME) StackGroundPanel::ground()->draglock(false);
  guideSelling(card, closed);
  return true;
}

void MonsterTutorial::guideSelling(MonsterViewPanel& card, bool closed) {
  auto lessons = GuideCenter::getIns();
  auto quest = TaskCenter::getIns()->getTaskByType(GQuest::BUY_AND_SELL);
  if (closed || !lessons->checkFin(GSub::SELL_MON) || lessons->checkFin(GSub::SELL_MON3) ||
      lessons->checkFin(GSub::TASK_SELL_MON) || !quest || quest->step != GQuest::SELLING_STEP ||
      !card.curvo->countsForQuest(GQuest::SOLD_SPECIES))  // excludes monsters that the player has trained
    return;
  auto& ui = *card.ui;
  if (auto dialog = TRELYesNoPanel::getInstance(); dialog->showing() && lessons->checkFin(GSub::SELL_MON2)) {
    Tutorial::point(*dialog, dialog->ui->lbtn_yes, "ui.guideicon_sellMon", true);
    lessons->fin(GSub::SELL_MON3);
  } else if (ui.btn_control->visible) {  // hidden for a monster in a nest, which has no menu
    if (ui.ui_cmenu->visible) lessons->fin(GSub::SELL_MON2);
    // While rewards show above the card, the pointer waits automatically.
    Tutorial::point(card, ui.ui_cmenu->visible ? ui.ui_cmenu->btn_sell : ui.btn_control);
  }
}

bool MonsterTutorial::hatchlingStoryPending() {
  return holds(std::array{SPEED_UP, USE_POTIONS, HATCHLING_SPEAKS}, Master->history->guide_main);
}

void MonsterTutorial::skipPotionStep() {
  if (isCurrent(USE_POTIONS)) skipStep(USE_POTIONS);
}

void MonsterTutorial::cardClosed(const MonsterVo& mon) {
  // If the monster still needs time to grow, the steps about the grown monster are skipped, so that the player needn't
  // wait for them.
  if (mon.timeToComplete() > 0)
    for (auto step : {HATCHLING_SPEAKS, TAKE_HOME, CHOOSE_ROOM})
      if (isCurrent(step)) skipStep(step);
  // If the first hatchling hasn't spoken yet, the tutorial points at the hatchling's nest in the hatchery. A tap on the
  // nest opens the hatchling's card again.
  if (isCurrent(HATCHLING_SPEAKS) || isCurrent(BACK_TO_RANCH)) StackGroundPanel::getIns()->guide();
}
