/*
 * Paints the parts of the alchemy workshop and keeps the placed materials. The panel calls the
 * mode methods of the controls and the cauldron in pairs, so both show the same state.
 * EquipMakerLeftUI holds the items in its places, and it alone here touches the usingNum counts of
 * the bag. What can be started or collected is decided by the caller.
 */
#include "screens/workshop/equip_maker_panel_ui.h"

#include "framework/device/mobi_event.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/item_vo.h"
#include "runtime/core/lists.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(AlchemyMaterialItemUI, UIComponent, container_bg, container_item, mc_none)
FIELDS_OF(EquipMakerLeftUI, UIComponent, text_cost)
FIELDS_OF(EquipMakerStackListUI, UIComponent, list_stack, btn_add)
FIELDS_OF(EquipMakerControllerUI, UIComponent, bar_process, btn_speed, btn_start, text_time)
FIELDS_OF(EquipMakerTipsUI, UIComponent, text_tips)
FIELDS_OF(EquipMakerPanelUI, UIComponent, btn_close, ui_left, ui_controller, ui_stackList, ui_tips, mc_npc, mc_mov)

namespace {
std::string white(const std::string& text) { return Paster::font(text, "#ffffff"); }

struct EquipMakerStackItem : VuListItem {
  Ref<TextField> text_time;
  Ref<VuBar> bar_bar;
  Ref<Node> mc_light;
  FIELDS(VuListItem, text_time, bar_bar, mc_light)

  void hackUiMap(FieldMap& map) override { map.makeAs<VuLightButton>("btn_select"); }

  // A tap anywhere on the cell selects the stove.
  void onSkinComplete() override { addEventListener(MobiEvent::CLICK(), on<&EquipMakerStackItem::sendSelect>(this)); }

  void onData(const Value& row) override {
    auto stack = row.as<AlchemyStackVo>();
    // The cell has three looks: finished with a light and yellow text, running with the time left,
    // and idle with an empty bar.
    bool finished = stack->starting && stack->finish();
    mc_light->visible = finished;
    bar_bar->value(stack->starting ? stack->process() : 0);
    text_time->htmlText(finished          ? Paster::font(lang("炼金完成"), "#ffff00")
                        : stack->starting ? white(Paster::secondFormat(stack->leftTime()))
                                          : white(lang("空闲")));
  }
};
}  // namespace

// ---- materials -------------------------------------------------------------------------------------------------

void AlchemyMaterialItemUI::onItem(const Ref<ItemVo>& placed) {
  item = placed;
  paint(describe(item));
  mc_none->visible = !item;
  // An emptied place has to drop its tip, or it would still describe the material that was
  // removed.
  item ? TipCenter::registTextTip(refTo(this), materialTip(*item), TipDirectionType::MOBI_UP)
       : TipCenter::remove(refTo(this));
}

void EquipMakerLeftUI::onSkinComplete() { places = bindNumbered<AlchemyMaterialItemUI>("ui_item"); }

// Empty places are skipped, so an index in the result isn't the number of a place: with only the
// first and third filled, the third's item has index 1. full() relies on this by comparing the
// counts.
std::vector<Ref<ItemVo>> EquipMakerLeftUI::getItems() const {
  std::vector<Ref<ItemVo>> items;
  for (auto& place : places)
    if (place->item) items.push_back(place->item);
  return items;
}

std::vector<int> EquipMakerLeftUI::getTypes() const { return each(getItems(), &ItemVo::type); }

void EquipMakerLeftUI::put(size_t place, const Ref<ItemVo>& item) {
  places[place]->onItem(item);
  // Counts again from zero, after the place has changed. That way a replaced item loses its mark,
  // and an item that lies in two places gets a usingNum of 2.
  BagCenter::getIns()->resetItemUsingNum();
  for (auto& placed : getItems()) ++placed->usingNum;
}

void EquipMakerLeftUI::onTypes(const std::vector<int>& types) {
  BagCenter::getIns()->resetItemUsingNum();
  // Places beyond the end of `types` become empty, so {} clears them all. Unlike put(), this marks
  // nothing as used, because these materials have already left the bag.
  for (size_t i = 0; i < places.size(); ++i) places[i]->onItem(i < types.size() ? itemOfType(types[i]) : nullptr);
}

// ---- stoves ----------------------------------------------------------------------------------------------------

void EquipMakerStackListUI::onSkinComplete() {
  list_stack->itemClass<EquipMakerStackItem>();
  // Saved before show() moves the button, which always calculates from this position.
  addX_ = btn_add->x;
}

void EquipMakerStackListUI::show(const std::vector<Ref<AlchemyStackVo>>& stacks, const Ref<AlchemyStackVo>& current) {
  constexpr double STOVES_APART = 155;
  int owned = int(stacks.size());
  list_stack->setDatas(listOf(stacks));
  for (int i = 0; i < list_stack->pageSize(); ++i) {
    // Goes through all cells of the page, also those without a stove. `i < owned` guards the
    // access to stacks[i]. The number labels in the skin count from 1.
    list_stack->itemArray()[i]->selected(i < owned && stacks[i] == current);
    childOfSkin("mc_num" + std::to_string(i + 1))->visible = i < owned;
  }
  btn_add->visible = owned < list_stack->pageSize();
  // The button stands behind the last stove: with 1 stove at addX_, with 3 at addX_ + 2 * 155 =
  // addX_ + 310. When the page is full it is hidden.
  btn_add->x = addX_ + (owned - 1) * STOVES_APART;
}

// ---- controls and cauldron -------------------------------------------------------------------------------------

void EquipMakerControllerUI::modeNormal(bool startable, int needTime) {
  constexpr double FLASH_MS = 800;
  bar_process->visible = btn_speed->visible = false;
  btn_start->visible = true;
  btn_start->usable(startable);
  // Draws the eye to the button once the last material is in place.
  if (startable) make<FlashEffect>(FLASH_MS)->startEffect(btn_start);
  text_time->htmlText(white(Paster::secondFormat(needTime)));
}

void EquipMakerControllerUI::modeing(const AlchemyStackVo& stack) {
  bar_process->visible = btn_speed->visible = true;
  btn_start->visible = false;
  // Called every second while the stove works, so it only sets values and starts no effect.
  bar_process->value(stack.process());
  text_time->htmlText(white(Paster::secondFormat(stack.leftTime())));
}

void EquipMakerControllerUI::modeComplete() {
  bar_process->visible = btn_speed->visible = btn_start->visible = false;
  text_time->htmlText(Paster::font(lang("点击完成炼金！"), "#fff479"));
}

void EquipMakerPanelUI::modeNormal() {
  mc_mov->gotoAndStop("normal");
  // Takes away the touch light that modeComplete() gave. Without this the cauldron would still
  // react like a button after the equipment has been collected.
  VuLightButton::btnTouchLight().removeDisplay(mc_mov);
}

void EquipMakerPanelUI::modeWaiting() {
  mc_mov->gotoAndPlay("loading");
  VuLightButton::btnTouchLight().removeDisplay(mc_mov);
}

void EquipMakerPanelUI::modeComplete() {
  mc_mov->gotoAndPlay("finish");
  // Only now does a tap on the cauldron do something, so only now does it get the light of a
  // button.
  VuLightButton::btnTouchLight().setDisplay(mc_mov);
}
