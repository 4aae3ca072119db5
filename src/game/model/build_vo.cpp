/*
 * Decides from the building's row, indexed by its current level, whether Master has the level and
 * the means to build.
 */
#include "game/model/build_vo.h"

#include "game/model/cost_vo.h"
#include "game/model/master.h"
#include "game/tables/table.h"

const Value& BuildVo::table() const { return Table::build_info[typeId]; }

Ref<CostVo> BuildVo::buildCost() const { return make<CostVo>(table()["buildCost"][level]); }

bool BuildVo::canBuild() const { return !isMaxLevel() && needLevel() <= Master->level && Master->canPay(*buildCost()); }
