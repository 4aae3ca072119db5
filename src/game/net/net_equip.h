#pragma once
// Requests to put on and take off equipment. Both call `done` with the monster's new bonuses.
#include "game/net/net_service.h"

class NetEquip : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetEquip>(); }

  void equipOn(int64_t monsterId, int64_t itemId, const Reply& done, const Refused& refused = {}) {
    request("itemService/itemEquipUsed", {{"monsterId", monsterId}, {"itemId", itemId}}, done, refused, {"monAdd"});
  }
  void equipOff(int64_t monsterId, int part, const Reply& done, const Refused& refused = {}) {
    request("itemService/itemEquipUnfix", {{"monsterId", monsterId}, {"part", part}}, done, refused, {"monAdd"});
  }
};
