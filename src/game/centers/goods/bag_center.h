#pragma once
// What acts on the bag. Screens ask `whyNot(rule)` before an action, centres `book(rule)` after its reply.
// ItemVo::ofRow chooses an item's class.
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

  Ref<ItemVo> getById(int64_t id) const;  // null when there is none
  Ref<ItemVo> getByType(int type) const;  // the first; the same
  std::vector<Ref<ItemVo>> getAllItemvo(int type) const;
  int getNum(int type, bool exceptEquipOn = false) const;      // pieces held; worn ones count unless excepted
  std::vector<int64_t> getIdsByType(int type, int num) const;  // as many entries as hold that many pieces
  // EquipVo::kindAmong
  int equipTypeByTypes(std::string_view valueName, std::string_view type, const std::vector<int>& typeIds) const;

  // These show nothing. `needs`: [{type, num}]
  bool checkNeed(const Value& needs, int money = 0, int ke = 0) const;
  bool checkCost(const Cost& cost, bool exceptEquipOn = false, bool exceptTiKeMoney = false) const;

  // The record follows what the server has done. With `show`, a toast.
  void addItem(const Ref<ItemVo>& item);  // the bag keeps a count of its own: the one given may go on to a screen
  void addItems(const std::vector<Ref<ItemVo>>& items);
  // Both return the entry, null when there is none. No count falls below 0; by type, what the first entry lacks comes
  // from the next.
  Ref<ItemVo> subNum(int64_t itemId, int num, bool show = false, const std::string& keyword = "消耗了");
  Ref<ItemVo> subNumByType(int itemTypeId, int num, bool show = false, const std::string& keyword = "消耗了",
                           bool sendEvent = false);
  void subLocalCost(const Cost& cost, bool show = false, int num = 1, bool sendEvent = false);
  void subLocalNeed(const Value& needs, bool show = false);
  // What the server has done by a rule of game/rules/.
  template <class R>
  auto book(const R& rule, bool show = true, bool sendEvent = false) {
    subLocalCost(priceOf(rule), show, 1, sendEvent);
    return apply(rule);
  }
  void removeItem(int64_t itemId);
  void resetItemUsingNum();  // what pickers had placed

  void sell(int64_t itemId, int num = 1, bool show = false, const Callback<>& done = {}, const Refused& refused = {});
  void useItem(int64_t id, int num, const Callback<>& done = {}, const Refused& refused = {});
  void giftCode(const std::string& code, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void sold(const Ref<ItemVo>& item, int num, bool show, const Callback<>& done, int money);
  void used(const Ref<ItemVo>& item, int num, const Callback<>& done, const Value& reward, const Value& param);
  void redeemed(const Callback<>& done, const Refused& refused, const Value& reply);
};
