#include "game/centers/adventure/stage_center.h"

#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/stage_vo.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
bool marked(const std::map<std::string, HistoryVo::Levels>& levels, const std::string& stage, int level) {
  auto at = levels.find(stage);
  return at != levels.end() && level >= 1 && level <= 3 && at->second[size_t(level)];
}
}  // namespace

Ref<StageCenter> StageCenter::getIns() { return getInstanceOrCreate<StageCenter>(); }

Ref<StageVo> StageCenter::getStage(const std::string& stageid) const {
  if (Table::stage_info.has(stageid)) return make<StageVo>(stageid);
  Alert::showMsg(lang("不存在关卡配置[{0}]", stageid));
  return nullptr;
}
const Value& StageCenter::getStageBattle(const std::string& stageid, const std::string& level) const {
  return Table::stage_info[stageid]["level"][level]["battle"];
}
const Value& StageCenter::getStageReward(const std::string& stageid, const std::string& level) const {
  return Table::stage_info[stageid]["level"][level]["reward"];
}

int StageCenter::countStars(int city) const {
  int stars = 0;
  for (auto& [id, levels] : Master->history->passStage) {
    auto row = Table::stage_info.find(id);
    if (!row || (*row)["special"].flag() || (city != -1 && (*row)["city"].whole() != city)) continue;
    stars += levels[1] + levels[2] + levels[3];
  }
  return stars;
}

bool StageCenter::isStageUnlock(const std::string& stageid, int level) const {
  return marked(Master->history->unlockStage, stageid, level);
}
bool StageCenter::isStagePass(const std::string& stageid, int level) const {
  return marked(Master->history->passStage, stageid, level);
}
