#pragma once
// A bridge whose shop accepts play money, for editions without a publisher. Like a real shop, it notifies the pay
// server and the game of a payment. `manner` simulates the problems of real shops.
#include "game/bridge/qel_bridge.h"

class PlayShopBridge : public BaseQelBridge {
 public:
  enum Manner {
    ASKS,  // the player is asked to confirm the payment
    AGREES,
    REFUSES,
    SLOW,  // the server is notified seconds after the game
    LOST,  // only the server is notified, never the game
  };
  static inline Manner manner = ASKS;

  void payVok(Text tradeNo, Text itemName, int itemPrice, int itemNum, int totalPrice, Text discountInfo,
              const Paid& onSuccess, Done onFail) override;

 private:
  void pay(Text tradeNo, const Paid& onSuccess);
  void notifyServer(Text tradeNo);
};
