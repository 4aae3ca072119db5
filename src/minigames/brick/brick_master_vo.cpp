/*
 * Changes the coins and stage records in memory and converts them, with the heroes, to JSON text
 * and back. getData() and loadData() must agree on the keys, so a key renamed in one has to be
 * renamed in the other. Numbers from a save are clamped on the way in. Storing the text is left to
 * the caller.
 */
#include "minigames/brick/brick_master_vo.h"

#include "game/centers/session/guide_center.h"
#include "runtime/core/clamp.h"

namespace {
constexpr int MARKED_EVERY = 6;  // reports the player's progress to the server after every sixth stage
constexpr int MOST_LEVELS = 99;
}  // namespace

// Adds as double, so that a sum too large for int is clamped instead of overflowing.
void BrickMasterVo::earn(int coins) { money = clampedInt(double(money) + coins, 0); }

int BrickMasterVo::getStagePoint(int stage) const {
  auto record = stageData.find(stage);
  return record == stageData.end() ? 0 : record->second;
}

int BrickMasterVo::getPoint() const {
  double sum = 0;
  for (auto& [stage, pt] : stageData) sum += pt;
  return clampedInt(sum);
}

// try_emplace() inserts only if the stage has no record yet. A new player's map already holds
// stage 1 with 0, so a first win there with 50 coins returns BETTER, while a first win of stage 2
// returns FIRST.
BrickMasterVo::Passed BrickMasterVo::passStage(int stage, int pt) {
  auto [record, first] = stageData.try_emplace(stage, pt);
  if (first) {
    if (stage % MARKED_EVERY == 0) GuideCenter::getIns()->fin("brick" + std::to_string(stage), true);
    return FIRST;
  }
  if (record->second >= pt) return NO_BETTER;
  record->second = pt;
  return BETTER;
}

std::string BrickMasterVo::getData() const {
  auto heroes = Value::object({}), stages = Value::object({});
  for (auto& [type, hero] : heroData) {
    auto row = Value::object({});
    for (auto stat : BRICK_STATS) row.set(BRICK_STAT_KEYS[stat], hero.levels[stat]);
    row.set("unlock", hero.unlock);
    heroes.set(std::to_string(type), row);
  }
  for (auto& [stage, pt] : stageData) stages.set(std::to_string(stage), Value::object({{"pt", pt}}));
  return Value::object({{"heroData", heroes}, {"stageData", stages}, {"money", money}}).json();
}

BrickMasterVo::Loaded BrickMasterVo::loadData(const Value& data) {
  bool isText = data.kind() == Value::TEXT;
  if (data.none() || (isText && data.text().empty())) return CREATED;
  const Value save = isText ? Value::parse(data.text(), "the brick game's save") : data;
  if (!save.map()) return UNREADABLE;
  auto &heroes = save["heroData"], &stages = save["stageData"];
  if (heroes.none()) return CREATED;
  // This is the last check before the first change, so a rejected save leaves the progress as it
  // was.
  if (!heroes.map() || (!stages.none() && !stages.map())) return UNREADABLE;

  for (auto& [type, row] : heroes.map()->rows()) {
    auto& hero = heroData[clampedInt(Value(type).num())];
    for (auto stat : BRICK_STATS) hero.levels[stat] = clampedInt(row[BRICK_STAT_KEYS[stat]].num(), 1, MOST_LEVELS);
    // `|=` keeps hero 1, who is unlocked from the start, even if the save says otherwise.
    hero.unlock |= row["unlock"].flag();
  }
  if (stages.map())
    for (auto& [stage, row] : stages.map()->rows())
      stageData[clampedInt(Value(stage).num())] = clampedInt(row["pt"].num(), 0);
  money = clampedInt(save["money"].num(), 0);
  return LOADED;
}
