#pragma once
// The price of an action, and the entries that display it.
#include "runtime/core/fields.h"

enum class Currency { MONEY, KE };

struct Cost {
  struct Item {
    int typeId = 0, num = 0;
    int64_t entry = 0;  // bag entry to take first; needed for equipment, because pieces of the same type can differ
  };
  int money = 0, ke = 0, ti = 0;
  std::vector<Item> items = {};

  static Cost of(const Value& row);         // reads {money, ke, ti, items: [{typeId, num}]}
  static Cost ofNeeds(const Value& needs);  // reads [{type, num}]
  Cost times(int count) const;
};

struct CostType {
  static constexpr const char *MONEY = "money", *MONSTER = "monster", *ITEM = "item", *KE = "ke", *TI = "ti";
};

class CostShowVo : public Object {
 public:
  CostShowVo(std::string type, int typeId, int num) : type(std::move(type)), typeId(typeId), num(num) {}
  std::string type;  // a value of CostType
  int typeId;        // item type; only used for items
  int num;

  int quality() const;
  std::string imgSrc() const;
  std::string name() const;
  std::string tip() const;
};

class CostVo : public Object, public Cost, public IFields {
 public:
  explicit CostVo(const Value& cost = {}) { setByVo(cost); }
  void setByVo(const Value& cost);  // keeps members that `cost` doesn't contain
  FIELDS(IFields, money, ke, ti)    // `items` are read separately
  std::vector<Ref<CostShowVo>> getShowArray(bool showMoney = false, bool showKe = false, bool showTi = false,
                                            const std::string& exceptItemType = {}) const;
};
