/*
 * Swaps the growth values of two monsters of the same type for money. pick() fills either card and
 * update() then decides whether the swap is offered. switchHandler() checks the money and sends
 * the request, and switched() plays the light while showNewValues() follows on a timer. A card has
 * no monster until one is picked.
 */
#include "screens/growth/growth_switch_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/session/game.h"
#include "game/model/growth_attributes.h"
#include "game/rules/growth.h"
#include "runtime/text/text_field.h"
#include "screens/growth/growth_mon_ui.h"
#include "screens/shared/monsters/monster_select_panel.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct GrowthSwitchPanelUI : GrowthPairUI {
  GrowthSwitchPanelUI() : GrowthPairUI("ui.GrowthSwitchPanelUI") {}
  Ref<TextField> text_cost;
  Ref<Node> mc_cost, mc_pass, mc_denile, mc_tips;
  FIELDS(GrowthPairUI, text_cost, mc_cost, mc_pass, mc_denile, mc_tips)

  void offer(bool shown) { btn_yes->visible = text_cost->visible = mc_cost->visible = mc_pass->visible = shown; }
};

void GrowthSwitchPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<GrowthSwitchPanelUI>());
  for (bool first : {true, false})
    card(first).ui_card->addEventListener(MobiEvent::CLICK(), on<&GrowthSwitchPanel::pick>(this, first));
  ui_->btn_yes->onClick(on<&GrowthSwitchPanel::switchHandler>(this));
}

void GrowthSwitchPanel::init() {
  asPopup();
  update();
}

GrowthMonUI& GrowthSwitchPanel::card(bool first) const { return first ? *ui_->ui_growth1 : *ui_->ui_growth2; }

// Both cards must have a monster, as both are dereferenced. update() calls this only for a
// matching pair, and the button that leads to switchHandler() is visible only then.
int GrowthSwitchPanel::price() const { return SwapGrowth{*card(true).mon, *card(false).mon}.price().money; }

void GrowthSwitchPanel::pick(bool first) {
  // The selection is given the monster on the opposite card, so picking for the first card passes
  // that of the second.
  MonsterSelectPanel::modeSwitch(card(!first).mon, false,
                                 on(this, [this, first](const Ref<MonsterVo>& mon) { card(first).ondata(mon); }),
                                 on<&GrowthSwitchPanel::update>(this));
}

void GrowthSwitchPanel::update() {
  auto &one = card(true).mon, &other = card(false).mon;
  // The types are compared only if both monsters exist. With one card filled, only the tips show;
  // with two different types, the tips and mc_denile show; with equal types, the price and the
  // button.
  bool both = one && other, alike = both && one->type == other->type;
  // Ends the light of an earlier swap. Its callback isn't called then, so it can't show
  // mc_complete over the new choice.
  ui_->stopSwitchShow();
  ui_->offer(alike);
  ui_->mc_complete->visible = false;
  ui_->mc_tips->visible = !alike;
  ui_->mc_denile->visible = both && !alike;
  if (alike) ui_->text_cost->text(std::to_string(price()));
}

void GrowthSwitchPanel::switchHandler() {
  // Having exactly the price is enough: 500 pays for 500.
  if (price() <= Master->money)
    return MonsterCenter::getIns()->switchGrowth(card(true).mon->id, card(false).mon->id,
                                                 on<&GrowthSwitchPanel::switched>(this));
  Alert::showMsg(lang("金币不足！"));
  make<FlashEffect>(900, 0xFF0000)->startEffect(ui_->text_cost);
}

void GrowthSwitchPanel::switched() {
  scope().after(1000, on<&GrowthSwitchPanel::showNewValues>(this));
  // Hiding the button prevents a second swap during the show. It comes back when update() runs
  // after the next pick.
  ui_->offer(false);
  // The last row is the size minus 1, because the light includes it. mc_complete appears only when
  // the light has run to the end.
  ui_->startSwitchShow(0, GROWTH_ATTRIBUTES.size() - 1, on(this, [this] { ui_->mc_complete->visible = true; }));
}

void GrowthSwitchPanel::showNewValues() {
  // The cards keep their monsters, but their texts still show the old numbers until this reads the
  // values again and lets them count to the new ones.
  for (bool first : {true, false}) card(first).ondata(card(first).mon, true);
}
