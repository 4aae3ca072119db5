#include "screens/bag/bag_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/pos_center.h"
#include "game/model/achi_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/qel_event.h"
#include "screens/bag/sell_item_panel.h"
#include "screens/growth/cz_add_panel.h"
#include "screens/home/change_name_panel.h"
#include "screens/shared/sorted_list_ui.h"
#include "screens/shared/things/item_tips.h"
#include "screens/shared/things/thing_cells.h"
#include "screens/shared/things/use_item_panel.h"
#include "screens/shop/exchange_panel.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_slider_list.h"

struct EggSliderListItem : EggSelectSliderListItem {  // eggs can't be selected here
  void tapped() override {}
};

struct BagPanelUI : SortedListUI {
  BagPanelUI() : SortedListUI("ui.BagPanelUI") {}
  Ref<VuLightSwitch> switch_tab, switch_sort_egg, switch_sort_item, switch_sort_equip;
  Ref<VuSliderList> list_item, list_egg;
  Ref<Node> mc_empty;
  FIELDS(SortedListUI, switch_tab, switch_sort_egg, switch_sort_item, switch_sort_equip, list_item, list_egg, mc_empty)
  void hackUiMap(FieldMap& map) override {
    map.drop("switch_sort");
    map.drop("text_info");
  }

  std::vector<Ref<VuLightSwitch>> keySwitches() const override {  // in the order of the tabs
    return {switch_sort_egg, switch_sort_item, switch_sort_equip};
  }

  void onSkinComplete() override {
    constexpr int PAGE = 32, IN_A_ROW = 4;
    constexpr double CELL_WIDTH = 146, ITEM_HEIGHT = 132, EGG_HEIGHT = 165;
    SortedListUI::onSkinComplete();
    list_item->setList<ItemSliderListItemLarge>(PAGE, false, ITEM_HEIGHT, IN_A_ROW, CELL_WIDTH);
    list_egg->setList<EggSliderListItem>(PAGE, false, EGG_HEIGHT, IN_A_ROW, CELL_WIDTH);
    switch_sort_egg->setValues("star", "timeTotal");
    switch_sort_item->setValues("quality", "useable");
    switch_sort_equip->setValues("quality", "1", "2", "3", "zb");
  }

  Value::List byQuality(const Value& items) const {  // items of equal quality are sorted by id
    auto byId = sorted(items, [](const Value& row) { return double(row.as<ItemVo>()->id); });
    return sorted(byId, [](const Value& row) { return row.as<ItemVo>()->quality(); });
  }
};

void BagPanel::created() {
  PagePanel::created();
  addFullScreenSkin(ui_ = make<BagPanelUI>());
  ui_->switch_tab->setValues(int(EGGS), int(ITEMS), int(EQUIPMENT));
  ui_->switch_tab->selectByValue(int(ITEMS));
  ui_->switch_tab->onSelect(on<&BagPanel::gotoMode>(this));
  ui_->onSort(on<&BagPanel::sort>(this));
  ui_->list_item->onSelect(on<&BagPanel::showTip>(this));
  ui_->list_item->addEventListener(UIEvent::SLIDE, on<&BagPanel::hideTips>(this));
}

void BagPanel::init() {
  PagePanel::init();
  showEggList_ = false;
  PosCenter::activity("bag");
  for (auto& sell : {ItemTip::getIns()->btn_sell, EquipTip::getIns()->btn_sell})
    whileShown(sell, MobiEvent::CLICK(), on<&BagPanel::sellHandler>(this));
  whileShown(ItemTip::getIns()->btn_use, MobiEvent::CLICK(), on<&BagPanel::useHandler>(this));
  gotoMode();
  AchiCenter::getIns()->autoCheck(AchiType::ITEM);
  whileShown(QELEvent::ITEM_NUM_CHANGE, on<&BagPanel::bagChanged>(this));
}

void BagPanel::reset() {
  ui_->list_item->setDatas({});
  ui_->list_egg->setDatas({});
}

void BagPanel::closeHandler() {
  hideTips();
  PagePanel::closeHandler();
}

// ---- tabs and their order --------------------------------------------------------------------------------------

BagPanel::Mode BagPanel::curmode() const { return Mode(ui_->switch_tab->value().whole()); }

void BagPanel::gotoMode() {
  hideTips();
  Mode mode = curmode();
  auto switches = ui_->keySwitches();
  for (auto& keys : switches) {
    keys->releaseAll();
    keys->visible = keys == switches[mode];
  }
  ui_->list_egg->visible = mode == EGGS;
  ui_->list_item->visible = mode != EGGS;
  auto& bag = *Master->bag;
  if (mode != EGGS)
    ui_->list_item->setDatas(mode == ITEMS ? listOf(bag.getItemArr()) : listOf(bag.getEquipArr()));
  else if (!std::exchange(showEggList_, true))
    ui_->list_egg->setDatas(listOf(bag.getEggArr()));
  (mode == EGGS ? ui_->list_egg : ui_->list_item)->setMcEmpty(ui_->mc_empty);
}

void BagPanel::sort() { curmode() == EGGS ? sortEgg() : curmode() == ITEMS ? sortItem() : sortEquip(); }

void BagPanel::sortEgg() {
  auto key = ui_->switch_sort_egg->value().text();
  if (key.empty()) return;
  ui_->list_egg->refresh(ui_->sorted(ui_->list_egg->itemDatas, [&](const Value& row) {
    return key == "star" ? row.as<EggVo>()->star() : row.as<EggVo>()->timeTotal();
  }));
}

void BagPanel::sortItem() {
  auto key = ui_->switch_sort_item->value().text();
  Value items = listOf(key == "useable" ? Master->bag->getItemArrUseable() : Master->bag->getItemArr());
  ui_->list_item->refresh(key == "quality" ? ui_->byQuality(items) : items);
}

void BagPanel::sortEquip() {
  constexpr int FIRST_ORNAMENT = 4;
  auto key = ui_->switch_sort_equip->value().text();
  auto pieces = Master->bag->getEquipArr();
  if (!key.empty() && key != "quality")
    std::erase_if(pieces, [&](auto& piece) {
      return key != (piece->part() < FIRST_ORNAMENT ? std::to_string(piece->part()) : "zb");
    });
  ui_->list_item->refresh(ui_->byQuality(listOf(pieces)));
}

void BagPanel::bagChanged(const Ref<ItemVo>& item) {
  if (item && curmode() != EGGS) sort();
}

// ---- the tip and its buttons -----------------------------------------------------------------------------------

Ref<ItemVo> BagPanel::selected() const { return ui_->list_item->curSelectedItemData().as<ItemVo>(); }

void BagPanel::showTip() {
  hideTips();
  auto cell = ui_->list_item->curSelectedItem();
  if (auto equip = std::dynamic_pointer_cast<EquipVo>(selected())) {
    addChild(EquipTip::getIns());
    EquipTip::getIns()->onData(equip);
    EquipTip::getIns()->showOn(cell);
  } else {
    addChild(ItemTip::getIns());
    ItemTip::getIns()->onData(selected());
    ItemTip::getIns()->showOn(cell);
  }
}

void BagPanel::hideTips() {
  ItemTip::getIns()->showOut();
  EquipTip::getIns()->showOut();
}

void BagPanel::sellHandler() {
  if (auto item = selected()) SellItemPanel::sellItem(item);
}

void BagPanel::useHandler() {
  auto item = selected();
  if (!item) return;
  auto action = item->para()["action"].text();
  if (action == "changeName") return make<ChangeNamePanel>()->popIn();
  if (action == "exchange") return ExchangePanel::getIns()->popInExchange(item->para()["team"].text());
  if (action == "czAdd") return make<CzAddPanel>()->popIn();
  UseItemPanel::useItem(item);
}
