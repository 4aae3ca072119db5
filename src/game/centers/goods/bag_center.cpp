#include "game/centers/goods/bag_center.h"

#include <algorithm>

#include "game/centers/session/game.h"
#include "game/model/bag_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
Ref<EquipVo> equipOf(const Value& data, int type) {
  auto equip = make<EquipVo>(type);
  equip->isUsed = data["isUsed"].num() > 0;
  auto text = data["equipParams"].text();
  auto values = !text.empty() && data["itemClass"].whole() == 3 ? Value::parse(text, "equipParams") : Value();
  if (values.none()) {
    Alert::yes(lang("错误"), "equip" + data["id"].text() + lang("数据异常，请将此错误报告给客服进行数据修复。"));
  }
  for (auto& one : Abilities::EQUIP_PARAS) (*equip).*one.value = values[std::string(one.name)].num();
  equip->atkPoiType = values["atkPoiType"].whole(equip->atkPoiType);
  equip->atkStunTime = equip->defStunTime = 2;
  equip->atkStunType = equip->table().atkStunType;
  equip->defStunType = equip->table().defStunType;
  return equip;
}
}  // namespace

Ref<BagCenter> BagCenter::getIns() { return getInstanceOrCreate<BagCenter>(); }

Ref<ItemVo> BagCenter::getItemByItemData(const Value& itemData) {
  int type = itemData["typeId"].whole(), kind = ItemVo::getItemType(type);
  Ref<ItemVo> item = kind == ItemType::TYPE_EGG     ? make<EggVo>(type)
                     : kind == ItemType::TYPE_EQUIP ? equipOf(itemData, type)
                                                    : make<ItemVo>(type);
  item->id = itemData["id"].big();
  item->num = itemData["num"].whole();
  return item;
}

Ref<ItemVo> BagCenter::getById(int64_t id) const {
  auto& items = Master->bag->items;
  auto at = std::ranges::find_if(items, [&](auto& item) { return item->id == id; });
  return at == items.end() ? nullptr : *at;
}

int BagCenter::getNum(int type, bool exceptEquipOn) const {
  int count = 0;
  for (auto& item : Master->bag->items) {
    if (item->type != type) continue;
    auto equip = exceptEquipOn ? std::dynamic_pointer_cast<EquipVo>(item) : nullptr;
    count += equip ? !equip->isUsed : item->num;
  }
  return count;
}

int BagCenter::equipTypeByTypes(std::string_view valueName, std::string_view type,
                                const std::vector<int>& typeIds) const {
  for (int id : typeIds) {
    auto equip = make<EquipVo>(id);
    equip->buildAuto();
    if (equip->get(valueName) > 0) return equip->kind(type);
  }
  return 1;
}
