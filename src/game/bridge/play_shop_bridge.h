#pragma once
// A bridge whose shop sells for play money, for editions without a publisher. Like a real one it tells two parties of a
// payment, the pay server and the game; and like a real one it can do that badly.
#include "game/bridge/qel_bridge.h"

class PlayShopBridge : public BaseQelBridge {
 public:
  enum Manner {
    ASKS,  // the player says whether to pay
    AGREES,
    REFUSES,
    SLOW,  // the game hears of the payment seconds before the server does
    LOST,  // the server hears of it, the game never
  };
  static inline Manner manner = ASKS;

  void payVok(Text tradeNo, Text itemName, int itemPrice, int itemNum, int totalPrice, Text discountInfo,
              const Paid& onSuccess, Done onFail) override;

 private:
  void pay(Text tradeNo, const Paid& onSuccess);
  void tellServer(Text tradeNo);
};
