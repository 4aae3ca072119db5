#include "game/model/alchemy_stack_vo.h"

#include <algorithm>

#include "game/centers/goods/alchemy_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/game_math.h"

int AlchemyStackVo::formulaLevel() const { return AlchemyCenter::getIns()->getFormulaLevel(itemTypes); }
const Value& AlchemyStackVo::curFormulaLevelInfo() const { return GameMath::alchemyFormulaCost()[formulaLevel()]; }
int AlchemyStackVo::leftTime() const { return int(std::max<int64_t>(0, endTime - TimeCenter::timestamp())); }
double AlchemyStackVo::process() const {
  int time = curFormulaLevelInfo()["time"].whole();
  return time > 0 ? 1 - double(leftTime()) / time : 1;
}
bool AlchemyStackVo::checkFormula() const { return AlchemyCenter::getIns()->checkAlchemyFormula(itemTypes); }
