#include "game/net/net_equip.h"

void NetEquip::equipOn(int64_t monsterId, int64_t itemId, const Callback<const Value&>& done, const Refused& refused) {
  ask("itemService/itemEquipUsed", {{"monsterId", monsterId}, {"itemId", itemId}}, done, refused, {"monAdd"});
}

void NetEquip::equipOff(int64_t monsterId, int part, const Callback<const Value&>& done, const Refused& refused) {
  ask("itemService/itemEquipUnfix", {{"monsterId", monsterId}, {"part", part}}, done, refused, {"monAdd"});
}
