// Casts, selection and the player's orders.
#include "battle/field/battle_ground.h"
#include "battle/field/cast_show.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/battle_mon_info_ui.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "game/centers/session/game.h"
#include "game/model/qel_event.h"
#include "runtime/time/tween.h"
#include "ui/io/saver.h"

// With a cast show, the skill waits in castShow_, otherwise it starts at once. Either way the flag
// blocks the pause button until a step has run to its end.
void BattleGround::someOneUseSkill(BaseSkill& skill) {
  if (stop) return;
  someSkillUsedInTheStep = true;
  if (skill.startShow)
    castShow_->add(refTo(&skill));
  else
    skill.start();
  if (skill.mon->team() == BattleTeamVo::PLAYER) notifyHud(&BattleHud::updateApInfo);
}

bool BattleGround::useSkill(BaseSkill& skill) {
  InnerLoop::EnterLoop inside(loop);
  auto& caster = *skill.mon;
  if (!battleIsStart || stop || !caster.canActNow() || !skill.cder.cooldown()) return false;
  // Points are taken only if they cover the whole cost: with 2 points and a cost of 3, nothing
  // changes, and the HUD is told that the request failed.
  bool paid = caster.teamVo->ap >= skill.cost();
  if (paid) {
    caster.teamVo->ap -= skill.cost();
    skill.activity();
  }
  if (caster.team() == BattleTeamVo::PLAYER) {
    notifyHud(&BattleHud::updateApInfo);
    notifyHud(&BattleHud::apRequested, paid);
  }
  return paid;
}

void BattleGround::setAutoSkill(bool on, bool save) {
  autoSkill_ = on;
  notifyHud(&BattleHud::showAutoSkill, on);
  for (auto mon : monsters) mon->setAutoSkill(on);  // waiting units get the setting when they join
  if (save) Saver::saveAuto("autoSkill", Value::object({{"autoSkill", on}}));
}

void BattleGround::selectMonster(BattleMon* mon) {
  if (mon->dead()) return;
  InnerLoop::EnterLoop inside(loop);
  // The old unit lets go of its display before the new one takes it, which also works if both are
  // the same unit.
  if (curSelectMon && curSelectMon->ui) curSelectMon->ui->keepShow(false);
  curSelectMon = mon;
  mon->ui->keepShow(true);

  // There is one mark for the whole battle. It is made at the first selection, then moves from
  // shadow to shadow, and its frame is chosen by the team number.
  if (!selectMark_) selectMark_ = FF::getBMC("mov.ui_BattleSelect");
  selectMark_->gotoAndStop(mon->team());
  mon->shadow->addChild(selectMark_);
  if (Game::HQ()) {
    selectMark_->alpha = 0;
    selectMark_->setScale(0.4);
    tween(selectMark_, 0.2, {To::alpha(1), To::scaleX(1), To::scaleY(1)}, {.ease = Ease::backOut});
  }
  notifyHud(&BattleHud::showSelected, mon);
}

void BattleGround::lostSelect() {
  // Cleared before the HUD is told, so showSelected receives null.
  auto mon = std::exchange(curSelectMon, nullptr);
  if (!mon) return;
  InnerLoop::EnterLoop inside(loop);
  if (mon->ui) mon->ui->keepShow(false);
  selectMark_->removeFromStage();
  notifyHud(&BattleHud::showSelected, curSelectMon);
}

bool BattleGround::beginOrder(BattleMon* mon) {
  if (!battleIsStart || stop || curControlMon || !mon->canActNow() || mon->monVo->moveImmune) return false;
  mon->dispatchEvent(BattleEvent(BattleEvent::MONSTER_CONTROL));
  selectMonster(mon);
  // Checked only after the selection, so a unit that the player can't afford to order is still
  // selected. The points are taken later, in payOrder().
  if (mon->monVo->apCost > side(BattleTeamVo::PLAYER).vo->ap) {
    notifyHud(&BattleHud::apRequested, false);
    return false;
  }
  curControlMon = mon;
  updatePaused();
  return true;
}

void BattleGround::orderAttack(BattleMon* target) {
  if (!curControlMon) return;
  curControlMon->targetMon = target;
  curControlMon->lockTarget = true;
  // A unit has either a target or a point to go to. Each order clears what the other one sets.
  curControlMon->targetPoint.reset();
  payOrder();
}

void BattleGround::orderMove(Point to) {
  if (!curControlMon) return;
  Rect field = vo->battlefield();
  // A point outside the battlefield moves to its nearest edge: on a field from 0 to 800, an x of
  // 900 becomes 800.
  curControlMon->targetPoint = {std::clamp(to.x, field.x, field.right()), std::clamp(to.y, field.y, field.bottom())};
  curControlMon->targetMon = nullptr;
  curControlMon->lockTarget = false;
  payOrder();
}

void BattleGround::payOrder() {
  // The order must be cleared before updatePaused(), because curControlMon alone would keep the
  // field paused.
  auto mon = std::exchange(curControlMon, nullptr);
  side(BattleTeamVo::PLAYER).vo->ap -= mon->monVo->apCost;
  notifyHud(&BattleHud::updateApInfo);
  if (Game::HQ()) notifyHud(&BattleHud::apRequested, true);
  updatePaused();
}

void BattleGround::cancelOrder() {
  curControlMon = nullptr;
  updatePaused();
}

void BattleGround::darken(bool dark, double seconds) {
  InnerLoop::EnterLoop inside(loop);
  // Without HQ the time is 0, so the background changes without a transition.
  tween(mc_bg, Game::HQ() ? seconds : 0, {dark ? To::tint(0x000000, 0.5) : To::noColour()});
}
