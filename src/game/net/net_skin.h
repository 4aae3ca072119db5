#pragma once
// Request to put a costume on a monster.
#include "game/net/net_service.h"

class NetSkin : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetSkin>(); }

  void setSkin(int64_t monsterId, const std::string& skinTypeId, const Reply& done, const Refused& refused = {}) {
    request("monsterService/monsterSetSkin", {{"monsterId", monsterId}, {"skinType", skinTypeId}}, done, refused,
            {REPLY});
  }
};
