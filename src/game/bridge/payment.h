#pragma once
// Starts the payment of an order in the publisher's shop. Each channel has its own function and arguments.
#include "game/bridge/qel_bridge.h"

struct PayRow;

std::string centsText(int hundredths);  // 499 becomes "4.99"

// `signature` belongs to the order; it is empty if the pay server doesn't provide one.
void startPayment(const PayRow& good, const std::string& tradeId, const std::string& signature,
                  const BaseQelBridge::Paid& onSuccess, const Callback<>& onFail);
