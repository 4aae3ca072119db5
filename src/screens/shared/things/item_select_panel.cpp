/*
 * Opens one shared panel with things from the bag and reports the player's choice. Each mode
 * function packs its mode and callbacks into a Request, and open() sets the title, tips, buttons
 * and rows from it. A tap leads straight to selectHandler() or, for equipment to wear, to the
 * EquipTip, whose use button then calls the same method. Choosing, taking off and closing all end
 * in complete().
 */
#include "screens/shared/things/item_select_panel.h"

#include "game/centers/session/game.h"
#include "game/model/bag_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "runtime/text/text_field.h"
#include "screens/shared/sorted_list_ui.h"
#include "screens/shared/things/item_tips.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct ItemSelectPanelUI : SortedListUI {
  using SortedListUI::SortedListUI;
  Ref<VuSliderList> list_item;
  // Takes the worn equipment off by completing the request with null. It is visible only in
  // MODE_EQUIP_INSTALL.
  Ref<VuLightButton> btn_cancel;
  FIELDS(SortedListUI, list_item, btn_cancel)
};

void ItemSelectPanel::modeMonsterGift(const Picked& picked, const Callback<>& ended) {
  getIns()->open({MODE_MON_GIFT, picked, ended}, lang("选择赠送的礼物"), Master->bag->sellableItems());
}

void ItemSelectPanel::modeEquipMakeMaterial(const Picked& picked) {
  getIns()->open({MODE_ALCHEMY_MATERIAL, picked}, lang("选择材料"), Master->bag->alchemyMaterialItems());
}

void ItemSelectPanel::modeEquipInstall(int part, const Picked& picked) {
  // A vector of equipment doesn't convert to a vector of items, so the elements are copied one by
  // one below.
  auto pieces = Master->bag->getEquipArr(part);
  getIns()->open({MODE_EQUIP_INSTALL, picked}, lang("选择装备"), {pieces.begin(), pieces.end()});
}

void ItemSelectPanel::modeArray(const Items& items, bool alertUseEquip, const Picked& picked) {
  getIns()->open({MODE_ARRAY, picked, {}, alertUseEquip}, lang("选择被打造的物品"), items);
}

void ItemSelectPanel::created() {
  constexpr int PAGE = 32, IN_A_ROW = 4;
  constexpr double CELL_WIDTH = 146, CELL_HEIGHT = 132;
  PagePanel::created();
  addFullScreenSkin(ui_ = make<ItemSelectPanelUI>("ui.ItemSelectPanelUI"));
  ui_->list_item->setList<ItemSliderListItemLarge>(PAGE, false, CELL_HEIGHT, IN_A_ROW, CELL_WIDTH);
  ui_->list_item->onSelect(on<&ItemSelectPanel::cellTapped>(this));
  ui_->list_item->addEventListener(UIEvent::SLIDE, on<&ItemSelectPanel::hideEquipTip>(this));
  ui_->onSort(on<&ItemSelectPanel::updateSort>(this));
  ui_->btn_cancel->onClick(on<&ItemSelectPanel::complete>(this, Ref<ItemVo>()));
  ui_->btn_cancel->sound_click = GameSound::effect_click_close1;
}

void ItemSelectPanel::open(Request request, const std::string& title, const Items& items) {
  request_ = std::move(request);
  ui_->text_info->text(title);
  ui_->btn_cancel->visible = request_.mode == MODE_EQUIP_INSTALL;
  // The function is static and thus shared by all cells of this class, so it is set before the
  // rows are filled. It captures the mode by value, because complete() empties request_. Equipment
  // to wear gets no text tip, since a tap opens the EquipTip.
  ItemSliderListItemLarge::itemTipGetFunction = [mode = request_.mode](const ItemVo& item) {
    return mode == MODE_EQUIP_INSTALL ? "" : mode == MODE_ALCHEMY_MATERIAL ? materialTip(item) : item.name();
  };
  ui_->switch_sort->releaseAll();
  ui_->list_item->setDatas(listOf(items));
  if (!showing()) popIn();
}

void ItemSelectPanel::init() {
  PagePanel::init();
  // The use button carries no item: selectHandler() reads the cell that is still selected in the
  // list.
  whileShown(EquipTip::getIns(), EquipTip::USE, on<&ItemSelectPanel::selectHandler>(this));
}

void ItemSelectPanel::reset() { ui_->list_item->setDatas({}); }

void ItemSelectPanel::cellTapped() {
  request_.mode == MODE_EQUIP_INSTALL ? equipInstallSelectHandler() : selectHandler();
}

void ItemSelectPanel::equipInstallSelectHandler() {
  auto tip = EquipTip::getIns();
  // There is only one EquipTip, and it may still be open on another cell or screen. Closing it
  // also cancels a wait for the next tap.
  tip->showOut();
  addChild(tip);
  tip->onData(ui_->list_item->curSelectedItemData().as<EquipVo>());
  tip->showOn(ui_->list_item->curSelectedItem(), true, false, true);
}

void ItemSelectPanel::hideEquipTip() {
  // Another screen may have taken the tip over, so it is closed only if it is still a child of
  // this panel.
  if (auto tip = EquipTip::getIns(); tip->parent() == this) tip->showOut();
}

void ItemSelectPanel::selectHandler() {
  auto item = ui_->list_item->curSelectedItemData().as<ItemVo>();
  auto equip = std::dynamic_pointer_cast<EquipVo>(item);
  if (!item) return;
  // A refusal only shows a message. The panel stays open with its request, so the player can
  // choose something else.
  if (request_.alertUseEquip && equip && equip->isUsed)
    Alert::showMsg(lang("装备【{0}】正在使用中。", item->name()));
  else if (request_.mode == MODE_MON_GIFT)
    Alert::yesno(lang("确认"), lang("是否将【{0}】作为礼物赠送？", item->name()),
                 on<&ItemSelectPanel::complete>(this, item));
  else
    complete(item);
}

void ItemSelectPanel::updateSort() {
  auto& list = *ui_->list_item;
  // Sorts the rows as they stand now, so those of equal quality keep their current order.
  list.setDatas(ui_->sorted(list.itemDatas, [](const Value& row) { return row.as<ItemVo>()->quality(); }));
}

void ItemSelectPanel::complete(const Ref<ItemVo>& item) {
  // The request is taken out and the panel closed before the callbacks run. A callback may open
  // this panel again, and its new request must not be cleared or its panel closed here.
  auto request = std::exchange(request_, {});
  hideEquipTip();
  showOut();
  request.picked(item);
  // Most modes leave `ended` empty, and closing empties `picked`, so calling an empty Callback has
  // to do nothing.
  request.ended();
}

void ItemSelectPanel::closeHandler() {
  // Without this, closing would call `picked` with null, which means taking the equipment off.
  request_.picked = {};
  complete(nullptr);
}
