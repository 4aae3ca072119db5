/*
 * Requests one ranking by name and hands the whole reply to `done`.
 */
#include "game/net/net_rank.h"

Ref<NetRank> NetRank::getIns() { return getInstanceOrCreate<NetRank>(); }

void NetRank::getRank(const std::string& type, const Callback<const Value&>& done, const Refused& refused) {
  ask("rankService/queryRank", {{"rankName", type}}, done, refused, {REPLY});
}
