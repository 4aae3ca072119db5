#pragma once
// Has the publisher's shop take the payment of an order. Each channel has its own operation and arguments.
#include "game/bridge/qel_bridge.h"

struct PayRow;

std::string centsText(int hundredths);  // 499: "4.99"

// good: its row of the pay table. signature: of the order, where the pay server gave one.
void startPayment(const PayRow& good, const std::string& tradeId, const std::string& signature,
                  const BaseQelBridge::Paid& onSuccess, const Callback<>& onFail);
