#pragma once
// The rankings. Each one is cached for three minutes. With a cached ranking, `done` is called before getRank() returns.
#include <map>

#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RankVo;

class RankCenter : public KeeperCenter {
 public:
  static Ref<RankCenter> getIns();
  static constexpr int buffTime = 180;  // seconds

  using Ranked = Callback<const Ref<RankVo>&>;
  void getRank(const std::string& type, const Ranked& done, const Refused& refused = {});

 private:
  void came(const std::string& type, const Ranked& done, const Value& reply);
  std::map<std::string, Ref<RankVo>> buffRanks_;
};
