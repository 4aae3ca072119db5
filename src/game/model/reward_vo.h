#pragma once
// A reward as the tables describe it: fixed amounts and random pieces. Rolled here for display only; what the keeper
// really gets comes from the server as a RewardResultVo.
#include "runtime/core/fields.h"

struct RewardType {
  static constexpr const char *MONEY = "money", *MONSTER = "monster", *ITEM = "item", *KE = "ke", *TI = "ti",
                              *EXP = "exp";
  static std::string name(const std::string& type);
  static int quality(const std::string& type);  // 5 for the four currencies, else 0
};

// One currency in a display list; the other records there are monsters, eggs, items and equipment.
class RewardShowVo : public Object {
 public:
  explicit RewardShowVo(std::string rewardType = {}, int number = 0)
      : rewardType(std::move(rewardType)), number(number) {}
  std::string rewardType;
  int number;

  std::string name() const { return RewardType::name(rewardType); }
  std::string imgsrc() const { return quality() ? "data/img/item/item_" + rewardType + ".png" : ""; }
  int quality() const { return RewardType::quality(rewardType); }
};

using RewardList = std::vector<Ref<Object>>;
RewardList currencyLines(int ke, int ti, int money, int exp);  // of those above 0
// One record for each type of plain items, with the whole count. Monsters and equipment stay apart.
RewardList mergeItems(const RewardList& all, bool eggsToo);

// One random piece: so many draws from weighted monsters and items.
class RewardPieceVo : public IFields {
 public:
  explicit RewardPieceVo(const Value& piece = {}) { readObject(piece); }
  void readObject(const Value& piece);
  RewardList makeRewards() const;
  RewardList getAllRewardList() const;

  int num = 0;
  Value::List monsters;  // {name, value}
  int monMode = 0;       // 0: eggs, else monsters of that stage
  double chance = 1;
  int item_num = 0;
  Value::List items;  // {name "type,min,max", value}
  double item_chance = 1;
  FIELDS(IFields, num, monsters, monMode, chance, item_num, items, item_chance)

 private:
  Ref<Object> makeMonster(int type, int eggs) const;
};

class RewardVo : public Object, public IFields {
 public:
  explicit RewardVo(const Value& definition = {}) { setByObjectAuto(definition); }
  void setByObject(const Value& definition);
  void setByObjectAuto(const Value& reward);    // either form
  void setByRewardMiniVo(const Value& reward);  // the short form of mails: mons, items
  const RewardList& buildRewards();             // rolls anew
  RewardList getRewardShowArray();              // the same roll each time
  std::string toDesString(const std::string& space = "  ");
  RewardList getAllRewardList() const;  // everything it may hold, one record a type, the best first

  int money = 0, ke = 0, ti = 0, exp = 0;
  RewardList resultRewards;
  bool builded = false;
  Value::List rewards;
  FIELDS(IFields, money, ke, ti, exp, rewards)
};
