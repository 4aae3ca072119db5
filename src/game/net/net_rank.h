#pragma once
// The rankings: "rank_level" and others.
#include "game/net/net_requests.h"

class NetRank : public NetService<NetRank> {
 public:
  static constexpr const char* GET_RANK = "rankService/queryRank";

  void getRank(const std::string& type, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(GET_RANK, {{"rankName", type}}, give(onComplete), onFail);
  }
};
