#include "game/net/net_skin.h"

void NetSkin::setSkin(int64_t monsterId, const std::string& skinTypeId, const Callback<const Value&>& done,
                      const Refused& refused) {
  ask("monsterService/monsterSetSkin", {{"monsterId", monsterId}, {"skinType", skinTypeId}}, done, refused, {REPLY});
}
