/*
 * Fills the parts of the stage screen from a StageVo and the keeper's progress. The path marks
 * stars, waiting quests and usable levels, and the bar lists the cost and rewards of one level.
 * Neither part stores the stage or the level, so the screen has to call show() again when
 * something changes.
 */
#include "screens/stages/stage_panel_ui.h"

#include "game/centers/farm/team_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/city_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/reward_vo.h"
#include "game/model/stage_vo.h"
#include "screens/shared/things/drop_list_item.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/controls/vu_slider_list.h"

FIELDS_OF(StagePanelBottomUI, UIComponent, btn_start, btn_zhanzheng, list_drop, text_ti, text_money, text_exp,
          mc_tipTeam)

static bool depthsKnown() { return Master->history->openHardMode() || GameMath::ModeTrace; }

// Asked for levels 2 and 3. A stage without a city needs just depthsKnown(). Otherwise level 2
// also depends on openHardModeOpen() and level 3 on openExtraModeOpen().
static bool depthOpen(const StageVo& stage, int level) {
  auto city = CityCenter::getIns()->getCity(stage.city());
  return depthsKnown() && (!city || (level == 2 ? city->openHardModeOpen() : city->openExtraModeOpen()));
}

void StagePanelCenterUI::onSkinComplete() {
  // Lets taps through all nodes but the buttons, which other nodes may cover.
  for (auto& node : skinAsContainer()->children()) node->tappable(node->name.starts_with("btn_"));
  levelButtons = bindNumbered<VuLightButton>("btn_level");
}

void StagePanelCenterUI::show(const StageVo& stage) {
  bool hardMode = depthsKnown();
  for (int level = 1; level <= LEVELS; ++level) {
    auto star = std::static_pointer_cast<Clip>(child("mc_star", level));
    // With getStar() at 2, levels 1 and 2 stop at frame 1 and level 3 at frame 2.
    star->gotoAndStop(stage.getStar() >= level ? 1 : 2);
    child("mc_task_lv", level)->visible = TaskCenter::getIns()->hasTaskByPosition(stage.place(level));
    if (level == 1) continue;
    bool open = depthOpen(stage, level) && stage.getUnlock(level);
    levelButtons[level - 1]->usable(open);
    // Bridges are numbered one lower than the level they belong to: level 2 has mc_bridge1.
    child("mc_bridge", level - 1)->visible = child("mc_level", level)->visible = open;
    // The lock depends on depthsKnown() alone. A level that is known but not open shows its star
    // and no lock, and its button can't be used.
    child("img_lock", level)->visible = !hardMode;
    star->visible = hardMode;
  }
}

void StagePanelCenterUI::select(int level) {
  for (int one = 1; one <= LEVELS; ++one) levelButtons[one - 1]->selected(one == level);
}

void StagePanelBottomUI::onSkinComplete() {
  constexpr double SPACE = 78;  // px per cell; five cells fit, and the edge of the sixth is visible
  list_drop->setList([] { return make<DropListItem>("map.DropCell"); }, 7, true, SPACE);
  text_money->scaleMode = text_exp->scaleMode = true;
}

void StagePanelBottomUI::open(bool on) {
  visible = btn_zhanzheng->visible = on;
  // Checked at each call, so the hint goes away once the team has no empty place.
  mc_tipTeam->visible = on && TeamCenter::getIns()->checkTeamHasEmpty();
}

void StagePanelBottomUI::show(const StageVo& stage, int level) {
  auto reward = stage.getRewardVo(level);
  text_ti->text("×" + std::to_string(stage.getCost(level)));
  text_money->text("×" + std::to_string(reward->money));
  text_exp->text("×" + std::to_string(reward->exp));
  list_drop->setDatas(listOf(reward->getAllRewardList()));
}
