/*
 * Creates bag entries from server rows and answers questions about an item type from the tables. A
 * type that is in the monster table counts as an egg; otherwise the item table decides, and
 * ofRow() chooses the class by that answer. An entry keeps no copy of its table data, so its
 * methods look up the row by type on each call. Texts that join a description and its source leave
 * out the source if the table has none.
 */
#include "game/model/item_vo.h"

#include "game/model/cp.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

std::string ItemType::getName(int type) {
  constexpr const char* names[] = {"", "使用", "消耗", "材料", "其他", "装备", "蛋"};
  // The names are indexed by the TYPE_ constants. A type outside 1 to 6 gets the empty first
  // entry.
  return lang(names[type >= TYPE_USEABLE && type <= TYPE_EGG ? type : 0]);
}

ItemType::Quality ItemType::equipQuality(int quality) {
  constexpr const char* all[][2] = {
      {"普通", "#ffffff"}, {"精致", "#9cff00"}, {"极品", "#66ffff"}, {"史诗", "#ff66ff"}, {"传说", "#ffff00"}};
  // Qualities count from 1 and the array from 0: quality 4 reads index 3. Other values fall back
  // to the first entry.
  auto& one = all[quality >= 1 && quality <= 5 ? quality - 1 : 0];
  return {lang(one[0]), one[1]};
}

Ref<ItemVo> ItemVo::ofRow(const Value& row) {
  int type = row["typeId"].whole(), kind = ItemVo::getItemType(type);
  Ref<ItemVo> item = kind == ItemType::TYPE_EGG     ? make<EggVo>(type)
                     : kind == ItemType::TYPE_EQUIP ? make<EquipVo>(type)
                                                    : make<ItemVo>(type);
  item->read(row);
  // Equipment whose values can't be read is still returned; the player only sees a message with
  // its id.
  if (auto equip = std::dynamic_pointer_cast<EquipVo>(item); equip && !equip->readValues(row))
    Alert::yes(lang("错误"), "equip" + row["id"].text() + lang("数据异常，请将此错误报告给客服进行数据修复。"));
  return item;
}

const ItemRow& ItemVo::table() const { return Table::item_info.get(type); }  // an empty row for eggs

std::string ItemVo::from() const {
  return Table::item_info.has(type) ? lang("获取：") + table().from : lang("获取：未知");
}
std::string ItemVo::desWithFrom() const {
  return table().from.empty() ? des() : des() + "<br/><center>" + CP::item(from()) + "</center>";
}
int ItemVo::delayDay() const { return itemType() == ItemType::TYPE_EGG ? 0 : table().delayDay; }

std::string ItemVo::getOrnamentImgSrc(int type) { return "data/img/item/item_" + std::to_string(type) + "_o.png"; }
int ItemVo::getMaxNum(int type) { return Table::item_info[type].maxNum; }
std::string ItemVo::getName(int type) { return Table::item_info[type].name; }
int ItemVo::getQuality(int type) { return Table::item_info[type].quality; }
std::string ItemVo::getFrom(int type) { return Table::item_info[type].from; }
int ItemVo::getItemType(int type) {
  // The monster table is asked first, because an egg's type is the type of its monster.
  return Table::monster_info.has(type) ? ItemType::TYPE_EGG : Table::item_info[type].itemType;
}
std::string ItemVo::getTip(int type) {
  auto& row = Table::item_info[type];
  auto tip = "<b>" + row.name + "</b><br/><center>" + row.des;
  return row.from.empty() ? tip : tip + "<br/><center>" + CP::item(row.from) + "</center>";
}
