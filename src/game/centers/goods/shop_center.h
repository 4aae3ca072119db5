#pragma once
// The two shops, whose goods the server chooses every day, and the exchange. The screens check whether the keeper can
// pay and whether the limit is reached.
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

  // If today's lists are already loaded, `done` is called before this returns.
  void refreshShopInfo(const Callback<>& done, const Refused& refused = {});
  bool goodsLoaded() const { return lastUpdateDay_ != -1; }  // true if the day's goods are loaded
  Value getByShopId(int id, int shopType) const;             // null if this shop has no such entry
  // costType: "ke", "money" or "all", which lists goods for gems first.
  Value::List getItemsByTeamAndCostType(const std::string& team = "shop", const std::string& costType = "all") const;
  void buyShopItem(int id, int shopType, int count = 1, const Callback<>& done = {}, const Refused& refused = {});
  void fixShopNum();  // resets the counts of today's purchases

  static constexpr int MOST_EXCHANGES = 1000;              // maximum number in one request
  using Exchanged = Callback<const Ref<RewardResultVo>&>;  // the reward is already applied
  // piece: id of the bag entry to exchange, for items that differ within their type. Some servers don't support the
  // choice; they take the first entry of the type that no monster wears.
  void exchangeItem(const std::string& id, int count, const Exchanged& done = {}, bool showReward = false,
                    const Refused& refused = {}, int64_t piece = 0);
  // True if the server supports exchangeItem() with `piece`.
  bool choosesPiece = false;
  // Returns the item that the server takes if the player exchanges `chosen`. If `choosesPiece` is false, this may be
  // another item of the same type.
  Ref<ItemVo> pieceFor(const Ref<ItemVo>& chosen) const;
  std::vector<int> getExchangeDatas(const std::string& team) const;  // ids of the open exchanges
  int getExchangeLeftNum(const std::string& id) const;               // the largest int if there is no limit
  // Limited by the keeper's balance, the exchange's limit and MOST_EXCHANGES.
  int getExchangeMaxNum(const std::string& id) const;

  // Entries are {id, itemTypeId, itemNum, money, ke, discount, buyNum, name, condition}.
  Value::List moneyShopInfo, keShopInfo;

 private:
  void listsCame(int day, const Callback<>& done, const Value& moneyList, const Value& keList, const Value& bought);
  void buyAsSeen(const Value& seen, int shopType, int count, const Callback<>& done, const Refused& refused);
  void bought(int id, int count, const Callback<>& done, const Value& items, int costMoney, int costKe);
  void exchanged(const Exchange& exchange, bool showReward, const Exchanged& done, const Value& reward);

  int lastUpdateDay_ = -1;
};
