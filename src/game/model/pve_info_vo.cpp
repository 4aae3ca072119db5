/*
 * Answers questions about the keeper's arena areas by combining server rows with the arena and
 * team tables. PveInfoVo::of() creates the five areas and gives each its key, which later finds
 * its table row. Ranks aren't stored but derived from an area's score on request.
 */
#include "game/model/pve_info_vo.h"

#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/texts/lang.h"

Ref<PveRankVo> PveRankVo::ofScore(int score) {
  Value best;
  // Picks the rank with the highest threshold that the score reaches, whatever the order of the
  // rows: with thresholds 0, 100 and 200, a score of 150 gets the rank at 100. If none is reached,
  // the rank's type stays empty.
  if (auto ranks = Table::pve_info.rankInfo.map())
    for (auto& [id, rank] : ranks->rows())
      if (int from = rank["score"].whole(); from <= score && (best.none() || from > best["score"].whole())) best = rank;
  return make<PveRankVo>(best["type"].text());
}

const Value& PveRankVo::table() const { return Table::pve_info.rankInfo[rankType]; }
const Value& PveRankVo::next() const { return Table::pve_info.rankInfo[Value(rankType).whole() + 1]; }

void PveAreaInfoVo::onData(const Value& record, const std::string& key) {
  pveAreaType = key;
  read(record);
}

const Value& PveAreaInfoVo::intoTable() const { return Table::pve_info.pveArea[pveAreaType]; }
Ref<PveRankVo> PveAreaInfoVo::getRankVo() const { return PveRankVo::ofScore(score); }
bool PveAreaInfoVo::hasTypeRule() const { return !Table::team_info.teamMonTypes[teamName()].none(); }
std::string PveAreaInfoVo::areaXiandinDes() const {
  return hasTypeRule() ? Table::team_info.teamMonTypesDes[teamName()]["name"].text() : lang("星级限定");
}
std::string PveAreaInfoVo::areaStar() const { return hasTypeRule() ? lang("限") : intoTable()["maxStar"].text(); }

Ref<PveInfoVo> PveInfoVo::of(const Value& areas) {
  auto info = make<PveInfoVo>();
  auto load = [&](Ref<PveAreaInfoVo>& area, const char* key) {
    (area = make<PveAreaInfoVo>())->onData(areas[key], key);
  };
  load(info->pve_lah, "pve_lah");
  load(info->pve_bslm, "pve_bslm");
  load(info->pve_nslm, "pve_nslm");
  load(info->pve_lrj, "pve_lrj");
  load(info->pve_llts, "pve_llts");
  return info;
}

Ref<PveAreaInfoVo> PveInfoVo::area(const std::string& key) const {
  return firstWith(areas(), key, &PveAreaInfoVo::pveAreaType);
}

int PveInfoVo::pveMaxNum() const { return Table::pve_info.pveDayNum; }

// All areas draw on one daily allowance: with 10 matches a day, 3 played in one area and 2 in
// another leave 5.
int PveInfoVo::pveLeftNum() const {
  int left = pveMaxNum();
  for (auto& area : areas())
    if (area) left -= area->num;
  return left;
}

bool PveInfoVo::canGetReward() const {
  bool scored = false;
  for (auto& area : areas()) {
    // One claimed reward in any area rules out the others, whatever their scores.
    if (area && area->weekRewardGet) return false;
    scored = scored || (area && area->preWeekScore > 0);
  }
  return scored;
}

// On equal scores the earlier area in areas() wins; the result is null if no area is loaded.
Ref<PveAreaInfoVo> PveInfoVo::getTopArea() const {
  Ref<PveAreaInfoVo> top;
  for (auto& area : areas())
    if (area && (!top || area->preWeekScore > top->preWeekScore)) top = area;
  return top;
}
