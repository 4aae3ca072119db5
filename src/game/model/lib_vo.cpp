/*
 * Answers for library entries, looked up by type on each call in the tables, the keeper's history
 * and the list of new species.
 */
#include "game/model/lib_vo.h"

#include <algorithm>

#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

namespace {
bool ornament(int part) { return part > 3; }
}  // namespace

// Without a keeper, nothing is known.
bool LibTypeVo::isKnown(int monType) { return Master && Master->history->knowsMonster(monType); }
bool LibTypeVo::recNew() const { return holds(Master->newSpecies, monType); }
void LibTypeVo::recNew(bool isNew) {
  if (!isNew) std::erase(Master->newSpecies, monType);
}
int LibTypeVo::sort() const { return Table::monster_info[monType].sort; }

int LibEquipVo::quality() const { return Table::item_info[equipType].quality; }
int LibEquipVo::part() const { return Table::item_info[equipType].part; }
bool LibEquipVo::unlock() const { return Master->history->knowsEquip(equipType); }
// Quality outweighs the number: quality 3 with number 12 gives 300012. The larger factor puts an
// ornament of quality 1 (1000000 and up) behind other equipment of quality 5 (500000 and up).
int LibEquipVo::sort() const { return quality() * (ornament(part()) ? 1000000 : 100000) + no; }
std::string LibEquipVo::noName() const {
  constexpr const char* grades[] = {"0", "C", "B", "A", "S", "SS"};
  // Quality 3 with number 12 gives "A12"; an ornament gives "Z12" whatever its quality.
  return (ornament(part()) ? "Z" : grades[std::clamp(quality(), 0, 5)]) + std::to_string(no);
}
