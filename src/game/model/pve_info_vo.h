#pragma once
// The keeper's data in the arena: five areas, each with its score, matches and weekly reward, and the ranks that depend
// on the score.
#include <array>

#include "game/model/server_record.h"

class PveRankVo : public Object {
 public:
  explicit PveRankVo(std::string rankType = {}) : rankType(std::move(rankType)) {}
  static Ref<PveRankVo> ofScore(int score);  // returns the highest rank for this score

  std::string rankType;  // a whole number as text; the next rank is one higher

  const Value& table() const;
  std::string name() const { return table()["name"].text(); }
  std::string img() const { return table()["img"].text(); }
  int score() const { return table()["score"].whole(); }
  std::string rankImgSrc() const { return "data/img/common/match_rank_" + img() + ".png"; }
  bool hasNextRank() const { return !next().none(); }
  std::string nextName() const { return next()["name"].text(); }
  std::string nextScore() const { return next()["score"].text(); }

 private:
  const Value& next() const;
};

class PveAreaInfoVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, score, victoryNum, defeatedNum, bit(pveStarting), num, preWeekScore, bit(weekRewardGet), pveData)

  std::string pveAreaType;  // also the name of the keeper's team for this area
  int score = 0, oldScore = 0;
  bool hasUpdate = false;  // the arena's screen hasn't shown the new score yet
  int victoryNum = 0, defeatedNum = 0;
  bool pveStarting = false;
  int num = 0;  // number of matches today
  int preWeekScore = 0;
  bool weekRewardGet = false;
  std::string pveData;

  void onData(const Value& record, const std::string& key);
  const Value& intoTable() const;
  bool canGetReward() const { return !weekRewardGet && preWeekScore > 0; }
  Ref<PveRankVo> getRankVo() const;
  std::string areaName() const { return intoTable()["areaName"].text(); }
  std::string teamName() const { return intoTable()["teamName"].text(); }
  std::string iconImg() const { return intoTable()["iconImg"].text(); }
  std::string botType() const { return intoTable()["botType"].text("normal"); }
  std::string areaXiandinDes() const;
  std::string areaStar() const;

 private:
  bool hasTypeRule() const;
};

class PveInfoVo : public Object {
 public:
  static Ref<PveInfoVo> of(const Value& areas);  // `areas` is a map with the rows of the areas
  Ref<PveAreaInfoVo> pve_lah, pve_bslm, pve_nslm, pve_lrj, pve_llts;

  int pveMaxNum() const;
  int pveLeftNum() const;
  bool canGetReward() const;
  Ref<PveAreaInfoVo> getTopArea() const;
  Ref<PveAreaInfoVo> area(const std::string& key) const;  // null if there is no such area
  std::array<Ref<PveAreaInfoVo>, 5> areas() const { return {pve_lah, pve_bslm, pve_nslm, pve_lrj, pve_llts}; }
};
