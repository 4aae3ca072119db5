/*
 * Combines the tables with the player's save to tell what a hero has and what the next step costs.
 * Purchases change the save in memory only; the caller has to store it with keep().
 */
#include "minigames/brick/brick_hero_vo.h"

#include <algorithm>

#include "minigames/brick/brick_data_center.h"

namespace {
// Returns a reference into the current save, so subtracting from it spends the coins. It is
// fetched anew each time, because loading replaces the save object.
int& coins() { return BrickDataCenter::master().money; }

// Uses the last entry if a save contains a level beyond the end of the table.
double entryOf(const Value& list, int index) { return list[std::min(index, int(list.list().size()) - 1)].num(); }
}  // namespace

const Value& BrickHeroVo::data() const { return BrickDataCenter::data["hero"][type]; }
BrickMasterVo::Hero& BrickHeroVo::saved() const { return BrickDataCenter::master().heroData[type]; }

std::string BrickHeroVo::typeName() const {
  constexpr const char* NAMES[] = {"勇者", "弓箭手", "战士", "魔法师"};
  return NAMES[std::clamp(type, 1, int(std::size(NAMES))) - 1];
}

double BrickHeroVo::bonus(BrickStat stat) const {
  // Levels count from 1 and entries from 0, so level 1 reads entry 0.
  return entryOf(BrickDataCenter::data["level"][BRICK_STAT_KEYS[stat]], level(stat) - 1);
}

bool BrickHeroVo::canBuy() const { return !unlock() && money() <= coins(); }

bool BrickHeroVo::buy() {
  if (!canBuy()) return false;
  coins() -= money();
  return saved().unlock = true;
}

int BrickHeroVo::levelCost(BrickStat stat) const {
  // Entry 1 is the price of going from level 1 to 2.
  return int(entryOf(BrickDataCenter::data["levelCost"], level(stat)));
}

bool BrickHeroVo::canRaise(BrickStat stat) const {
  return unlock() && level(stat) < TOP_LEVEL && levelCost(stat) <= coins();
}

bool BrickHeroVo::raise(BrickStat stat) {
  if (!canRaise(stat)) return false;
  // The coins must be taken before the level rises, because levelCost() depends on the current
  // level.
  coins() -= levelCost(stat);
  ++saved().levels[stat];
  return true;
}
