#pragma once
// The price of an action, and the lines that show it.
#include "runtime/core/fields.h"

enum class Currency { MONEY, KE };

struct Cost {
  struct Item {
    int typeId = 0, num = 0;
    int64_t entry = 0;  // of the bag, that goes before others: no two pieces of equipment are alike
  };
  int money = 0, ke = 0, ti = 0;
  std::vector<Item> items = {};

  static Cost of(const Value& row);         // {money, ke, ti, items: [{typeId, num}]}
  static Cost ofNeeds(const Value& needs);  // [{type, num}]
  Cost times(int count) const;
};

struct CostType {
  static constexpr const char *MONEY = "money", *MONSTER = "monster", *ITEM = "item", *KE = "ke", *TI = "ti";
};

class CostShowVo : public Object {
 public:
  CostShowVo(std::string type, int typeId, int num) : type(std::move(type)), typeId(typeId), num(num) {}
  std::string type;  // CostType
  int typeId;        // of an item
  int num;

  int quality() const;
  std::string imgSrc() const;
  std::string name() const;
  std::string tip() const;
};

class CostVo : public Object, public Cost, public IFields {
 public:
  explicit CostVo(const Value& cost = {}) { setByVo(cost); }
  void setByVo(const Value& cost);  // what the object lacks stays
  FIELDS(IFields, money, ke, ti)    // and its items
  std::vector<Ref<CostShowVo>> getShowArray(bool showMoney = false, bool showKe = false, bool showTi = false,
                                            const std::string& exceptItemType = {}) const;
};
