#pragma once
// Equipment on and off a monster; both answer with the monster's bonuses now.
#include "game/net/net_requests.h"

class NetEquip : public NetService<NetEquip> {
 public:
  static constexpr const char *EQUIP_ON = "itemService/itemEquipUsed", *EQUIP_OFF = "itemService/itemEquipUnfix";

  void equipOn(int64_t monsterId, int64_t itemId, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(EQUIP_ON, {{"monsterId", monsterId}, {"itemId", itemId}}, give(onComplete, "monAdd"), onFail);
  }
  void equipOff(int64_t monsterId, int part, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(EQUIP_OFF, {{"monsterId", monsterId}, {"part", part}}, give(onComplete, "monAdd"), onFail);
  }
};
