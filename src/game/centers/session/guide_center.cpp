#include "game/centers/session/guide_center.h"

#include "game/centers/session/game.h"
#include "game/model/history_vo.h"

Ref<GuideCenter> GuideCenter::getIns() { return getInstanceOrCreate<GuideCenter>(); }
bool GuideCenter::checkFin(const std::string& guideType) const {
  return Master->history->guide_record.contains(guideType);
}
