#pragma once
// An entry of the bag: an item type and a number of pieces. Everything else comes from the item table. Eggs (EggVo) and
// equipment (EquipVo) are subclasses; ofRow() creates the right class.
#include <limits>

#include "game/model/server_record.h"
#include "game/tables/item_row.h"

struct ItemType {
  static constexpr int TYPE_USEABLE = 1, TYPE_TOOL = 2, TYPE_MATERIAL = 3, TYPE_OTHER = 4, TYPE_EQUIP = 5, TYPE_EGG = 6;
  struct Quality {
    std::string name, color;
  };
  static std::string getName(int type);
  static Quality equipQuality(int quality);  // 1 to 5
};

class ItemVo : public ServerRecord {
 public:
  explicit ItemVo(int type = 0, int num = 0) : type(type), num(num) {}

  static Ref<ItemVo> ofRow(const Value& row);  // creates the class for the type of item
  FIELDS(ServerRecord, id, as("typeId", type), num)

  int64_t id = 0;
  int type;
  int usingNum = 0;  // number of pieces that the player has placed on the forging screen; never sent
  int num;

  int showNum() const { return num - usingNum; }
  virtual bool worn() const { return false; }  // true if a monster wears it
  virtual std::string name() const { return getName(type); }
  std::string des() const { return table().des; }
  std::string from() const;
  std::string desWithFrom() const;
  int itemType() const { return getItemType(type); }
  virtual int quality() const { return table().quality; }
  bool sellable() const { return table().sellable; }
  bool useable() const { return table().useable; }
  int sellMoney() const { return table().sellMoney; }
  int delayDay() const;                                       // the item can be used from this day of play on
  const Value& para() const { return table().para; }          // what happens when the item is used
  const Value& material() const { return table().material; }  // materials that the item gives to the forge
  int popular() const { return table().popular; }
  int maxNum() const { return itemType() == ItemType::TYPE_EQUIP ? 1 : std::numeric_limits<int>::max(); }
  virtual std::string imgsrc() const { return getImgSrc(type); }
  const ItemRow& table() const;

  static std::string getImgSrc(int type) { return "data/img/item/item_" + std::to_string(type) + ".png"; }
  static std::string getOrnamentImgSrc(int type);  // the item's picture on a monster that wears it
  static int getMaxNum(int type);                  // largest stack, from the table
  static std::string getName(int type);
  static int getQuality(int type);
  static std::string getFrom(int type);
  static int getItemType(int type);
  static std::string getTip(int type);
};
