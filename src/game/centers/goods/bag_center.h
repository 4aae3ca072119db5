#pragma once
// Operations on the keeper's bag. Screens call `whyNot(rule)` before an action, and centres call `book(rule)` after the
// reply. ItemVo::ofRow() chooses the class of an item.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "game/rules/rule.h"
#include "runtime/core/value.h"

class ItemVo;

class BagCenter : public KeeperCenter {
 public:
  static Ref<BagCenter> getIns();
  static Ref<ItemVo> getItemByItemData(const Value& itemData);
  static int eggSpeedItemNum();
  static int alchemySpeedItemNum();
  static std::string getName(int type);
  static bool isSingleItem(int type);
  static bool isEquipItem(int type);

  Ref<ItemVo> getById(int64_t id) const;  // null if there is no such entry
  Ref<ItemVo> getByType(int type) const;  // the first match, or null
  std::vector<Ref<ItemVo>> getAllItemvo(int type) const;
  int getNum(int type, bool exceptEquipOn = false) const;      // number of pieces; exceptEquipOn: without worn ones
  std::vector<int64_t> getIdsByType(int type, int num) const;  // ids of enough entries for `num` pieces
  // Returns the kind of the stun or poison effect that a set of equipment has: see EquipVo::kindAmong().
  int equipTypeByTypes(std::string_view valueName, std::string_view type, const std::vector<int>& typeIds) const;

  // Return true if the keeper can pay. They never show a message. `needs` is [{type, num}].
  bool checkNeed(const Value& needs, int money = 0, int ke = 0) const;
  bool checkCost(const Cost& cost, bool exceptEquipOn = false, bool exceptTiKeMoney = false) const;

  // These update the local data after a reply. With `show`, they show a toast.
  void addItem(const Ref<ItemVo>& item);  // stores a copy, because the caller may still show `item`
  void addItems(const std::vector<Ref<ItemVo>>& items);
  // Both return the first entry that they took pieces from, or null. Counts don't fall below 0; missing pieces are
  // taken from the next entry of the same type.
  Ref<ItemVo> subNum(int64_t itemId, int num, bool show = false, const std::string& keyword = "消耗了");
  Ref<ItemVo> subNumByType(int itemTypeId, int num, bool show = false, const std::string& keyword = "消耗了",
                           bool sendEvent = false);
  void subLocalCost(const Cost& cost, bool show = false, int num = 1, bool sendEvent = false);
  void subLocalNeed(const Value& needs, bool show = false);
  // Charges the price of a rule (game/rules/) and applies it, after the server has done the same.
  template <class R>
  auto book(const R& rule, bool show = true, bool sendEvent = false) {
    subLocalCost(priceOf(rule), show, 1, sendEvent);
    return apply(rule);
  }
  void removeItem(int64_t itemId);
  void resetItemUsingNum();  // resets ItemVo::usingNum of all entries

  void sell(int64_t itemId, int num = 1, bool show = false, const Callback<>& done = {}, const Refused& refused = {});
  void useItem(int64_t id, int num, const Callback<>& done = {}, const Refused& refused = {});
  void giftCode(const std::string& code, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void sold(const Ref<ItemVo>& item, int num, bool show, const Callback<>& done, int money);
  void used(const Ref<ItemVo>& item, int num, const Callback<>& done, const Value& reward, const Value& param);
  void redeemed(const Callback<>& done, const Refused& refused, const Value& reply);
};
