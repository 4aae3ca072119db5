#include "game/centers/adventure/pve_center.h"

#include "game/model/pve_info_vo.h"
#include "game/tables/table.h"

Ref<PveCenter> PveCenter::getIns() { return getInstanceOrCreate<PveCenter>(); }

Ref<PveRankVo> PveCenter::getRankByScore(int score) const {
  Value best;
  if (auto ranks = Table::pve_info["rankInfo"].map())
    for (auto& [id, rank] : ranks->rows())
      if (int from = rank["score"].whole(); from <= score && (best.none() || from > best["score"].whole())) best = rank;
  return make<PveRankVo>(best["type"].text());
}
