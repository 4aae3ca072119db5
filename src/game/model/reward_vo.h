#pragma once
// A reward as described by the tables: fixed amounts and random pieces. Here, random pieces are only chosen for
// display. What the keeper really gets is in the server's reply, as a RewardResultVo.
#include "runtime/core/fields.h"

struct RewardType {
  static constexpr const char *MONEY = "money", *MONSTER = "monster", *ITEM = "item", *KE = "ke", *TI = "ti",
                              *EXP = "exp";
  static std::string name(const std::string& type);
  static int quality(const std::string& type);  // 5 for the four currencies, else 0
};

// A currency in a list of rewards. Such lists also contain monsters, eggs, items and equipment.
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
RewardList currencyLines(int ke, int ti, int money, int exp);  // one entry for each amount above 0
// Merges items of the same type into one record. Monsters and equipment stay separate, and eggs unless `eggsToo` is
// set.
RewardList mergeItems(const RewardList& all, bool eggsToo);

// A random part of a reward: a number of draws from weighted monsters and items.
class RewardPieceVo : public IFields {
 public:
  explicit RewardPieceVo(const Value& piece = {}) { readObject(piece); }
  void readObject(const Value& piece);
  RewardList makeRewards() const;
  RewardList getAllRewardList() const;

  int num = 0;
  Value::List monsters;  // entries are {name, value}: monster type and weight
  int monMode = 0;       // 0: eggs; otherwise the stage of the monsters
  double chance = 1;
  int item_num = 0;
  Value::List items;  // entries are {name, value}: "type,min,max" and weight
  double item_chance = 1;
  FIELDS(IFields, num, monsters, monMode, chance, item_num, items, item_chance)

 private:
  Ref<Object> makeMonster(int type, int eggs) const;
};

class RewardVo : public Object, public IFields {
 public:
  explicit RewardVo(const Value& definition = {}) { setByObjectAuto(definition); }
  void setByObject(const Value& definition);    // the form of the tables, with `rewards`
  void setByObjectAuto(const Value& reward);    // accepts the form of the tables and that of mails
  void setByRewardMiniVo(const Value& reward);  // the short form that mails use, with `mons` and `items`
  const RewardList& buildRewards();             // chooses new random pieces at each call
  RewardList getRewardShowArray();              // chooses random pieces only at the first call
  std::string toDesString(const std::string& space = "  ");
  // Everything that the reward may contain, one record per type, sorted by quality.
  RewardList getAllRewardList() const;

  int money = 0, ke = 0, ti = 0, exp = 0;
  RewardList resultRewards;
  bool builded = false;
  Value::List rewards;
  FIELDS(IFields, money, ke, ti, exp, rewards)
};
