/*
 * Shows a monster's potential against its caps and handles two actions: raising one attribute and
 * breaking through to higher caps. Prices and conditions come from RaisePotential and
 * BreakThrough, and PotentialCenter carries out the requests. Both successful answers call
 * update(true), which redraws everything from mon, and set hasChange_, so that closing refreshes
 * the monster view only after a change. busy_ blocks further raises from the request until shortly
 * after its answer. The opener must set mon before init() runs, because update() reads it at once.
 */
#include "screens/growth/potential_panel.h"

#include "framework/drivers/scope.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/farm/potential_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/cp.h"
#include "game/model/game_sound.h"
#include "game/model/growth_attributes.h"
#include "game/model/img_center.h"
#include "game/model/item_vo.h"
#include "game/rules/growth.h"
#include "game/tables/table.h"
#include "runtime/text/text_field.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "screens/shared/things/thing.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct PotentialPanelUI : UIComponent {
  PotentialPanelUI() : UIComponent("ui.PotentialPanelUI") {}
  Ref<MonCardBigUI> ui_mon;
  Ref<VuImgContainer> container_invokeCost;
  Ref<VuLightButton> btn_close, btn_levelUp;
  Ref<Node> mc_maxLevel;
  Ref<TextField> text_potentialLevel, text_maxLevel;
  Ref<VuBar> bar_hp, bar_atk, bar_def, bar_dex;
  Ref<TextField> text_hpMax, text_atkMax, text_defMax, text_dexMax;
  Ref<VuLightButton> btn_hp, btn_atk, btn_def, btn_dex;
  Ref<VuImgContainer> container_item1, container_item2, container_item3, container_item4, container_item5,
      container_costItem1, container_costItem2;
  Ref<TextField> text_item1Num, text_item2Num, text_item3Num, text_item4Num, text_item5Num, text_costItem1Num,
      text_costItem2Num;
  FIELDS(UIComponent, ui_mon, container_invokeCost, btn_close, btn_levelUp, mc_maxLevel, text_potentialLevel,
         text_maxLevel, bar_hp, bar_atk, bar_def, bar_dex, text_hpMax, text_atkMax, text_defMax, text_dexMax, btn_hp,
         btn_atk, btn_def, btn_dex, container_item1, container_item2, container_item3, container_item4, container_item5,
         container_costItem1, container_costItem2, text_item1Num, text_item2Num, text_item3Num, text_item4Num,
         text_item5Num, text_costItem1Num, text_costItem2Num)

  struct Row {
    Ref<VuBar> bar;
    Ref<TextField> value;
    Ref<VuLightButton> add;
  };
  struct Slot {
    Ref<VuImgContainer> picture;
    Ref<TextField> count;

    void show(int type, const std::string& text) {  // type 0: hides the slot
      // The assignment inside the condition sets both visibilities and then tests the result. For
      // type 0 it returns before a picture is requested; the old picture and text stay in place,
      // hidden.
      if (!(picture->visible = count->visible = type != 0)) return;
      picture->loadNetBitImg(ImgCenter::getItemImg(type, true));
      count->htmlText(text);
    }
  };
  std::vector<Row> rows;  // in the order of GROWTH_ATTRIBUTES
  std::vector<Slot> materials, costs;

  void onSkinComplete() override {
    // raise(), raised() and update() use one index for these rows and for GROWTH_ATTRIBUTES, so
    // the two orders must agree.
    rows = {{bar_hp, text_hpMax, btn_hp},
            {bar_atk, text_atkMax, btn_atk},
            {bar_def, text_defMax, btn_def},
            {bar_dex, text_dexMax, btn_dex}};
    // The position stands for the grade: showMaterials() puts the table's "lv1" in the first slot
    // and "lv5" in the last.
    materials = {{container_item1, text_item1Num},
                 {container_item2, text_item2Num},
                 {container_item3, text_item3Num},
                 {container_item4, text_item4Num},
                 {container_item5, text_item5Num}};
    costs = {{container_costItem1, text_costItem1Num}, {container_costItem2, text_costItem2Num}};
    container_invokeCost->setSize(42, 42);
    for (auto& slot : materials) slot.picture->setSize(38, 38);
    for (auto& slot : costs) slot.picture->setSize(42, 42);
  }
};

void PotentialPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<PotentialPanelUI>());
  // The postfix ++ binds each button to the index of its own row, from 0 to 3. The rows must exist
  // by now, so addSkin() comes first.
  for (size_t attribute = 0; auto& row : ui_->rows) row.add->onClick(on<&PotentialPanel::raise>(this, attribute++));
  ui_->btn_levelUp->onClick(on<&PotentialPanel::breakThrough>(this));
}

void PotentialPanel::init() {
  // The instance is shared by all showings. A lock left over from the last one would make raise()
  // ignore every click.
  busy_ = false;
  asPopup();
  update();
}

void PotentialPanel::closeHandler() {
  showOut();
  // Reads and clears the flag in one step, so the next showing starts without a change. A visit in
  // which nothing was raised causes no refresh.
  if (std::exchange(hasChange_, false)) MonsterViewPanel::getIns()->update(false, true);
}

void PotentialPanel::update(bool show) {
  ui_->container_invokeCost->loadNetBitImg(ImgCenter::getItemImg(RaisePotential::stone(mon->element()), true));
  for (size_t i = 0; i < GROWTH_ATTRIBUTES.size(); ++i) {
    auto& row = ui_->rows[i];
    // Both the value and its cap are looked up through the same entry of GROWTH_ATTRIBUTES. An
    // attribute at its cap loses its add button below, which leaves raise() without a trigger for
    // it.
    double now = (*mon).*GROWTH_ATTRIBUTES[i].potential, cap = potentialCap(*mon, GROWTH_ATTRIBUTES[i]);
    row.bar->setValue(now, cap, 0, show);
    row.value->text(Value(now).text() + "/" + Value(cap).text());
    row.add->visible = now < cap;
  }
  showMaterials();
  showCosts();
  // whyNot() gives the reason against a breakthrough, so an empty result means that it is
  // possible. The flash also needs show, which init() leaves false.
  bool allowed = !whyNot(BreakThrough{*mon});
  ui_->btn_levelUp->usable(allowed);
  if (allowed && show) make<FlashEffect>(900)->startEffect(ui_->btn_levelUp);
  ui_->text_potentialLevel->text(std::to_string(mon->potentialLevel));
  ui_->text_maxLevel->text(std::to_string(mon->maxLevel()));
  ui_->ui_mon->onData(mon);
}

void PotentialPanel::showMaterials() {
  auto& grades = Table::potential_info.elementItem[mon->element()];
  for (int grade = 0; auto& slot : ui_->materials) {
    // The increment comes before the key is built, so the keys run from "lv1" to "lv5". Where the
    // table gives type 0, show() hides the slot.
    int type = grades["lv" + std::to_string(++grade)].whole();
    slot.show(type, std::to_string(BagCenter::getIns()->getNum(type)));
  }
}

void PotentialPanel::showCosts() {
  // An empty list of needs is taken as the highest level: the sign replaces the button, and both
  // cost slots stay hidden.
  auto needs = BreakThrough{*mon}.price().items;
  ui_->mc_maxLevel->visible = needs.empty();
  ui_->btn_levelUp->visible = !needs.empty();
  // Hides both slots first, because the next breakthrough may need fewer items than the last one
  // drawn. With one item needed, the second slot stays hidden.
  for (auto& slot : ui_->costs) slot.show(0, {});
  for (size_t i = 0; i < std::min(needs.size(), ui_->costs.size()); ++i) {
    auto text = "×" + std::to_string(needs[i].num);
    // Each item is checked as a price of its own, so only the one that is short turns red, not
    // both.
    ui_->costs[i].show(needs[i].typeId, lackOf({.items = {needs[i]}}) ? Paster::font(text, "#ff6666") : text);
  }
}

void PotentialPanel::raise(size_t attribute) {
  if (busy_) return;
  // This return comes before busy_ is set; otherwise a missing stone would lock the buttons with
  // no answer to unlock them.
  if (auto price = RaisePotential{*mon, GROWTH_ATTRIBUTES[attribute]}.price(); lackOf(price))
    return Alert::showMsg(lang("没有足够的 ") + CP::item(ItemVo::getName(price.items[0].typeId)));
  // Set before the request, so a second click finds the lock. A failure releases it at once
  // through notBusy(), a success only after the rest in raised().
  busy_ = true;
  PotentialCenter::getIns()->addPotential(mon->id, GROWTH_ATTRIBUTES[attribute].name,
                                          on<&PotentialPanel::raised>(this, attribute),
                                          on<&PotentialPanel::notBusy>(this));
}

void PotentialPanel::raised(size_t attribute) {
  constexpr int REST = 50;  // ms without input, so that an accidental second tap doesn't use another stone
  update(true);
  hasChange_ = true;
  // The lock outlasts the answer by this delay. Calling notBusy() directly here would let the
  // second half of a double tap through.
  scope().after(REST, on<&PotentialPanel::notBusy>(this));
  make<FlashEffect>(800, 0xFFFF00)->startEffect(ui_->rows[attribute].bar);
  make<FlashEffect>(800, 0xFFFF00)->startEffect(ui_->rows[attribute].value);
}

// The condition for this request is tested in update(), which makes btn_levelUp usable only if
// whyNot() has no objection.
void PotentialPanel::breakThrough() {
  PotentialCenter::getIns()->potentialLevelUp(mon->id, on<&PotentialPanel::brokeThrough>(this));
}

void PotentialPanel::brokeThrough() {
  // Redraws with the new caps: add buttons that were hidden at the old caps return, and the costs
  // become those of the next breakthrough.
  update(true);
  hasChange_ = true;
  GameSound::playMonVoice(mon->type, "upgrade");
  make<FlashEffect>(900)->startEffect(ui_->ui_mon);
}
