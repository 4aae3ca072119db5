/*
 * Connects the battlefield with the two bars on screen. The field calls the BattleHud methods
 * through `ground_->hud`, and they read the current numbers from the field and write them into the
 * bars. In the other direction, taps on skill buttons and unit cells are checked here and then
 * passed to the field, while drags go to FieldTouch. The selection and the automatic mode live in
 * the field, not here. created() connects the field first and then fills each display once, so the
 * bars are right before the first report.
 */
#include "battle/screen/battle_ground_ui.h"

#include "battle/field/battle_ground.h"
#include "battle/screen/battle_ground_bottom_ui.h"
#include "battle/screen/battle_ground_top_ui.h"
#include "battle/screen/battle_skill_ui.h"
#include "battle/screen/field_touch.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/device/mobi_event.h"
#include "framework/display/stage_locator.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/effect_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "runtime/core/lists.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hints/tip_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/paster.h"

FIELDS_OF(BattleGroundUI, UIComponent, ui_bottom, ui_top)

namespace {
constexpr uint32_t WHITE = 0xFFFFFF, RED = 0xFF0000, GOLD = 0xFFCC00, LIGHT_CYAN = 0xCCFFFF;
constexpr Point RECOVERED_AT{41, 35};  // where the effect for recovered action points plays on the bar

// Duration in milliseconds; `amount` is the strength of the colour, 1 unless the caller passes
// less.
void flash(const Ref<Node>& node, int ms, uint32_t colour, double amount = 1) {
  make<FlashEffect>(ms, colour, amount)->startEffect(node);
}
}  // namespace

BattleGroundUI::BattleGroundUI(Ref<BattleGround> built) : UIComponent("ui.BattleGroundUI"), ground_(std::move(built)) {}

void BattleGroundUI::created() {
  UIComponent::created();
  ground_->hud = this;
  touch_ = make<FieldTouch>(ground_);
  place();
  listen();
  ui_top->text_name1->text(ground_->side(BattleTeamVo::PLAYER).vo->name);
  ui_top->text_name2->text(ground_->side(BattleTeamVo::ENEMY).vo->name);
  updateApInfo();
  updateWaitMonNum();
  updateTime();
  updateStageMonList();
  showSelected(nullptr);
  showAutoSkill(ground_->getAutoSkill());
}

void BattleGroundUI::place() {
  // Entry 0 is the y of the upper bar, entry 2 that of the lower bar.
  auto& fix = StageLocator::area(StageLocator::SubFixVos()[AREA]).fix;
  ui_top->y = fix[0];
  ui_bottom->y = fix[2];
  // The upper bar lets touches through to the field, so its only button moves out of the bar.
  btn_pause = ui_top->btn_pause;
  // The button's y was relative to the bar and must now be relative to this component. With the
  // bar at 20, a button at 10 moves to 30.
  btn_pause->y += ui_top->y;
  btn_pause->sound_click = GameSound::effect_click1;
  addChild(btn_pause);
}

void BattleGroundUI::listen() {
  for (auto& button : {ui_bottom->ui_skill1, ui_bottom->ui_skill2})
    button->addEventListener(MobiEvent::CLICK(), on<&BattleGroundUI::cast>(this, button.get()));
  // Flips the field's own setting. No copy is kept here, so the two can't disagree.
  ui_bottom->btn_autoSkill->onClick(on(this, [this] { ground_->setAutoSkill(!ground_->getAutoSkill(), true); }));
  // The callbacks belong to the cells and receive the unit as an argument, so they needn't be set
  // again when the list changes.
  for (auto cell : ui_bottom->cells()) {
    cell->onTap = on<&BattleGroundUI::cellTapped>(this);
    cell->onDrag = on<&BattleGroundUI::cellDragged>(this);
  }
}

// ---- callbacks from the field ---------------------------------------------------------------------------------------

void BattleGroundUI::updateApInfo() {
  auto& own = *ground_->side(BattleTeamVo::PLAYER).vo;
  ui_bottom->text_ap->text(fraction(own.ap, own.apMax));
  ui_bottom->bar_ap->setValue(own.ap, own.apMax);
}

void BattleGroundUI::apRecovered() {
  auto& bar = ui_bottom->bar_ap;
  flash(bar, 600, LIGHT_CYAN);
  Point at = bar->toStage(RECOVERED_AT);
  EffectCenter::open_effect(at.x, at.y, 1);
}

void BattleGroundUI::apRequested(bool paid) { flash(ui_bottom->text_ap, 500, paid ? WHITE : RED); }

void BattleGroundUI::updateWaitMonNum() {
  ui_top->text_wait1->text(std::to_string(ground_->waitingNum(BattleTeamVo::PLAYER)));
  ui_top->text_wait2->text(std::to_string(ground_->waitingNum(BattleTeamVo::ENEMY)));
}

void BattleGroundUI::updateStageMonList() {
  // Leaves out summoned units and units immune to control, so these have no cell to tap or drag.
  auto listed = only(ground_->findMonsByTeam(BattleTeamVo::PLAYER),
                     [](BattleMon* mon) { return !mon->monVo->summonUnit && !mon->monVo->controlImmune; });
  // A stable sort: units with an equal teamPos keep the order in which the field returned them.
  std::ranges::stable_sort(listed, {}, [](BattleMon* mon) { return mon->monVo->teamPos; });
  ui_bottom->list_team1->setDatas(listOf(listed, refTo<BattleMon>));
  // Must follow setDatas(), because a cell may now hold another unit than the one it was
  // highlighted for.
  markSelected();
}

void BattleGroundUI::markSelected() {
  // The first test matters when nothing is selected: an empty cell's null would equal the null
  // selection, and the cell would light up.
  for (auto cell : ui_bottom->cells()) cell->selected(cell->curmon && cell->curmon == ground_->curSelectMon);
}

void BattleGroundUI::updateTime() {
  // leftTime() is in milliseconds: 83000 becomes 83 seconds, shown as 01:23.
  ui_top->text_time->text(Paster::secondFormat(ground_->battleTime.leftTime() / 1000, "mm:ss"));
}

void BattleGroundUI::countBossPoints(const std::string& pointName) {
  ui_top->ui_bossPoint->visible = true;
  ui_top->ui_bossPoint->text_pointName->text(pointName);
  ui_top->ui_bossPoint->text_bossPoint->text("0");
}

void BattleGroundUI::updateBossDamage() {
  auto& points = ui_top->ui_bossPoint->text_bossPoint;
  // The cast drops a fraction, so 1234.8 points appear as 1234.
  points->text(std::to_string(int64_t(ground_->battleRecords.bossPoint)));
  flash(points, 1000, GOLD);
}

void BattleGroundUI::showProtectKill() { ui_top->showProtectKill(); }
void BattleGroundUI::showDestroyKill() { ui_top->showDestroyKill(); }

// Null means that nothing is selected: the upper panels disappear and both skill buttons are
// emptied. A unit that doesn't take orders still appears above, but its skills aren't offered.
void BattleGroundUI::showSelected(BattleMon* mon) {
  ui_top->updateByMon(mon);
  markSelected();
  bool takesOrders = mon && mon->takesOrders();
  ui_bottom->ui_skill1->onSkill(takesOrders ? mon->skill_1 : nullptr);
  ui_bottom->ui_skill2->onSkill(takesOrders ? mon->skill_2 : nullptr);
}

void BattleGroundUI::updateSelected(BattleMon& mon) { ui_top->updateHpByMon(mon); }
void BattleGroundUI::showAutoSkill(bool on) { ui_bottom->autoSkillMode(on); }
// Locks the lower bar from the report with true until the one with false. The upper bar and the
// pause button aren't affected.
void BattleGroundUI::castShowing(bool begins) { ui_bottom->childrenTakeTaps = !begins; }

// Drops a dragged order, shows the final time, and then blocks taps on all children, including the
// pause button.
void BattleGroundUI::battleStopped() {
  dropTouch();
  updateTime();
  childrenTakeTaps = false;
}

// ---- the player's actions -------------------------------------------------------------------------------------------

bool BattleGroundUI::takesCommands() const { return ground_->battleIsStart && !ground_->curControlMon; }

void BattleGroundUI::cast(BattleSkillUI* button) {
  TipCenter::hide(refTo(button));
  auto skill = button->curSkill;
  if (!skill || !takesCommands()) return;
  // useSkill() runs only if cooldown() returns true. A refusal by the field flashes red. The other
  // two outcomes, cooldown() being false or the skill being used, share the white flash below.
  if (skill->cder.cooldown() && !ground_->useSkill(*skill))
    flash(refTo(button), 500, RED, 0.7);
  else if (!Game::LQ())
    flash(refTo(button), 600, WHITE);
}

void BattleGroundUI::cellTapped(BattleMon* mon) {
  if (takesCommands()) ground_->selectMonster(mon);
}

void BattleGroundUI::cellDragged(BattleMon* mon, PointerEvent& touch) {
  // Refuses a drag while the field is paused, and for objects and units that can't move.
  // FieldTouch handles the rest of the gesture.
  if (!ground_->paused && !mon->monVo->isObject && mon->moveable) touch_->order(mon, touch);
}

void BattleGroundUI::dropTouch() { touch_->drop(); }
void BattleGroundUI::fadeOut() { tween(refTo(this), 0.5, {To::alpha(0)}); }

void BattleGroundUI::dispose() {
  // The field is shared with BattlePanel and may outlive this component, so it must not keep a
  // pointer to it.
  ground_->hud = nullptr;
  touch_ = nullptr;
  UIComponent::dispose();
}
