#pragma once
// Requests that sell and use items, and redeem gift codes.
#include "game/net/net_service.h"

class NetItem : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetItem>(); }

  void sellItem(int64_t itemId, int num, const Callback<int>& done, const Refused& refused = {});
  // The reward, and the values that special items bring.
  void useItem(int64_t itemId, int num, const Callback<const Value&, const Value&>& done, const Refused& refused = {});
  // The reward, the result code, and the server's words.
  void giftCode(const std::string& giftCode, const Callback<const Value&, int, const std::string&>& done);
};
