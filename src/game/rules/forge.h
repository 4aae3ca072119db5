#pragma once
// Rules for the forging stations: starting to forge, and finishing sooner with tickets. The server chooses the result
// at random.
#include "game/model/alchemy_stack_vo.h"
#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/rules/rule.h"

struct Forge {
  static constexpr size_t MOST_PIECES = 4;
  AlchemyStackVo& station;
  std::vector<Ref<ItemVo>> pieces;  // bag entry of each piece
  std::vector<int> types() const;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};

struct SpeedUpForge {
  static constexpr int SAVES = 1800;  // seconds that each ticket saves
  AlchemyStackVo& station;
  int num;
  const char* refusal() const { return station.starting ? nullptr : "这个炼金槽是空的。"; }
  Cost price() const { return {.items = {{GameMath::alchemySpeedItemId(), num}}}; }
  void apply() const { station.endTime -= num * SAVES; }
};
