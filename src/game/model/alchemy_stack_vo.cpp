/*
 * Looks up the station's pieces in Formula on each call and measures endTime against ClockDriver,
 * so level, cost and progress follow the current pieces and clock without an update step.
 */
#include "game/model/alchemy_stack_vo.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "game/model/equip_build_vo.h"

int AlchemyStackVo::formulaLevel() const { return Formula::level(itemTypes); }
const Value& AlchemyStackVo::curFormulaLevelInfo() const { return Formula::terms(itemTypes); }
int AlchemyStackVo::leftTime() const { return int(std::max<int64_t>(0, endTime - ClockDriver::timestamp())); }
// With 30 of 120 seconds left, the result is 1 - 30 / 120 = 0.75. Pieces without a positive time
// count as done, which also avoids a division by zero.
double AlchemyStackVo::process() const {
  int time = curFormulaLevelInfo()["time"].whole();
  return time > 0 ? 1 - double(leftTime()) / time : 1;
}
bool AlchemyStackVo::checkFormula() const { return Formula::exists(itemTypes); }
