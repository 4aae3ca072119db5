#pragma once
// The two shops, whose lists the server draws anew each day, and the exchange. Whether the keeper can pay, and may buy
// any more, the screens check.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "game/rules/trade.h"
#include "runtime/core/value.h"

class ItemVo;
class RewardResultVo;

class ShopCenter : public KeeperCenter {
 public:
  static Ref<ShopCenter> getIns();
  static constexpr int MONEY_SHOP = 1, KE_SHOP = 2;

  void refreshShopInfo(const Callback<>& done, const Refused& refused = {});  // inside the call when today's are there
  bool stocked() const { return lastUpdateDay_ != -1; }                       // else nobody knows what is sold out
  Value getByShopId(int id, int shopType) const;                              // none when it isn't on that list
  // costType: "ke", "money" or "all", those for ke first.
  Value::List getItemsByTeamAndCostType(const std::string& team = "shop", const std::string& costType = "all") const;
  void buyShopItem(int id, int shopType, int count = 1, const Callback<>& done = {}, const Refused& refused = {});
  void fixShopNum();  // nothing of today's lists has been bought

  static constexpr int MOST_EXCHANGES = 1000;              // in one request
  using Exchanged = Callback<const Ref<RewardResultVo>&>;  // already granted
  // piece: the entry of the bag that is to go, where its type alone doesn't tell. Not every server lets the game
  // choose: the others take the type's first that nobody wears.
  void exchangeItem(const std::string& id, int count, const Exchanged& done = {}, bool showReward = false,
                    const Refused& refused = {}, int64_t piece = 0);
  bool choosesPiece = false;                                         // this server does
  Ref<ItemVo> pieceFor(const Ref<ItemVo>& chosen) const;             // that goes if this one is chosen
  std::vector<int> getExchangeDatas(const std::string& team) const;  // ids of those that are open
  int getExchangeLeftNum(const std::string& id) const;               // the largest int: no limit
  int getExchangeMaxNum(const std::string& id) const;  // what can be paid for and asked at once, within the limit

  // {id, itemTypeId, itemNum, money, ke, discount, buyNum, name, condition} each
  Value::List moneyShopInfo, keShopInfo;

 private:
  void listsCame(int day, const Callback<>& done, const Value& moneyList, const Value& keList, const Value& bought);
  void buyAsSeen(const Value& seen, int shopType, int count, const Callback<>& done, const Refused& refused);
  void bought(int id, int count, const Callback<>& done, const Value& items, int costMoney, int costKe);
  void exchanged(const Exchange& exchange, bool showReward, const Exchanged& done, const Value& reward);

  int lastUpdateDay_ = -1;
};
