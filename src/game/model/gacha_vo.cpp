/*
 * Reads a machine's table row; the chances may come from the row that chanceTarget names.
 */
#include "game/model/gacha_vo.h"

#include "game/tables/table.h"

const GachaRow& GachaVo::table() const { return Table::gacha_machine[id]; }
const Value& GachaVo::chance() const {
  auto& other = table().chanceTarget;
  return other.empty() ? table().chance : Table::gacha_machine[other].chance;
}
