/*
 * Fills the plate from a unit's data and decides when it can be seen. showHpSomeTime() shows it
 * and schedules hideHp(). hideHp() and keepShow() both work out the visibility again from `kept_`
 * and `importantTarget_`, so a timer that runs out doesn't hide the plate of a kept unit or a
 * target.
 */
#include "battle/unit/battle_mon_info_ui.h"

#include "framework/drivers/caller.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "game/centers/session/game.h"
#include "game/model/battle/battle_team_vo.h"
#include "monsters/attacks/base_attack.h"
#include "runtime/display/clip.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_bit_text_field.h"

namespace {
constexpr int SHOW_TIME = 1500;
constexpr double ICON_X = -88;  // left of the level
}  // namespace

FIELDS_OF(BattleMonInfoUI, UIComponent, bar_hp, text_level, text_name, mc_shooter)

BattleMonInfoUI::BattleMonInfoUI(int team)
    : UIComponent(team == BattleTeamVo::PLAYER ? "ui.BattleMonInfoUIGreen" : "ui.BattleMonInfoUIRed") {}

void BattleMonInfoUI::describe(const BattleMonVo& unit) {
  tappable(false);
  setScale(0.75);
  bar_hp->buffTime = 0.15;
  text_name->scaleMode = true;
  showName(unit.name);
  text_level->text(std::to_string(unit.level));
  mc_shooter->gotoAndStop(unit.attack->shotter ? 1 : 2);
  visible = importantTarget_ = unit.protectTarget || unit.destroyTarget;
  if (importantTarget_) {
    // A unit with both flags gets the protect icon.
    auto icon = FF::getBMC(unit.protectTarget ? "ui.ProtectIcon" : "ui.DestroyIcon");
    icon->x = ICON_X;
    addChild(icon);
  }
}

void BattleMonInfoUI::showName(const std::string& unitName) { text_name->text(unitName); }
void BattleMonInfoUI::showLife(const BattleMonVo& unit) { bar_hp->setValue(unit.hp, unit.hpMax, 0, Game::HQ()); }

void BattleMonInfoUI::showHpSomeTime() {
  visible = true;
  // The pending hide is cancelled first, so a new change gets the full time: calls at 0 and 1000
  // ms hide the plate at 2500 ms, not at 1500.
  Caller::stopCall(on<&BattleMonInfoUI::hideHp>(this));
  Caller::delayCall(on<&BattleMonInfoUI::hideHp>(this), SHOW_TIME);
}

void BattleMonInfoUI::keepShow(bool keep) {
  kept_ = keep;
  // For an ordinary unit, false hides the plate at once, even while the delayed hideHp() is still
  // pending.
  visible = keep || importantTarget_;
}

void BattleMonInfoUI::hideHp() { visible = kept_ || importantTarget_; }
