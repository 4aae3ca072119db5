/*
 * Answers requests for a ranking from a cache with one entry per type, and asks the server once
 * the entry is buffTime old.
 */
#include "game/centers/adventure/rank_center.h"

#include "game/centers/session/time_center.h"
#include "game/model/rank_vo.h"
#include "game/net/net_rank.h"

Ref<RankCenter> RankCenter::getIns() { return getInstanceOrCreate<RankCenter>(); }

void RankCenter::getRank(const std::string& type, const Ranked& done, const Refused& refused) {
  // The lookup inserts null for a new type, hence the test before rankTime is read.
  if (auto rank = buffRanks_[type]; rank && TimeCenter::timestamp() - rank->rankTime < buffTime) return done(rank);
  NetRank::getIns()->getRank(type, on<&RankCenter::came>(this, type, done), refused);
}

void RankCenter::came(const std::string& type, const Ranked& done, const Value& reply) {
  auto rank = buffRanks_[type] = make<RankVo>();
  rank->rankTime = TimeCenter::timestamp();
  rank->rankType = type;
  rank->onData(reply);
  done(rank);
}
