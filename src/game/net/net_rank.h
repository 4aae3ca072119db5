/*
 * Offers a single shared object whose one method asks the server for a named ranking.
 */
#pragma once
// Request of a ranking.
#include "game/net/net_service.h"

class NetRank : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetRank>(); }
  void getRank(const std::string& type, const Reply& done, const Refused& refused = {}) {
    request("rankService/queryRank", {{"rankName", type}}, done, refused, {REPLY});
  }
};
