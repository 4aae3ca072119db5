#pragma once
// The forging stations: what goes in, and time saved. What comes out is drawn by the server.
#include "game/model/alchemy_stack_vo.h"
#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/rules/rule.h"

struct Forge {
  static constexpr size_t MOST_PIECES = 4;
  AlchemyStackVo& station;
  std::vector<Ref<ItemVo>> pieces;  // the bag's entry of each
  std::vector<int> types() const;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};

struct HastenForge {
  static constexpr int SAVES = 1800;  // seconds, each ticket
  AlchemyStackVo& station;
  int num;
  const char* refusal() const { return station.starting ? nullptr : "这个炼金槽是空的。"; }
  Cost price() const { return {.items = {{GameMath::alchemySpeedItemId(), num}}}; }
  void apply() const { station.endTime -= num * SAVES; }
};
