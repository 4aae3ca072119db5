#include "game/rules/growth.h"

#include "game/model/game_math.h"
#include "game/model/gifts.h"

const char* SwapGrowth::refusal() const {
  return first.id != second.id && first.type == second.type ? nullptr : "只有两只同种魔物才能交换成长。";
}
Cost SwapGrowth::price() const { return {.money = GameMath::getSwitchMoney(first.star())}; }
void SwapGrowth::apply() const {
  for (auto& gift : GIFTS) std::swap(first.*gift.growth, second.*gift.growth);
  first.buildQuality();
  second.buildQuality();
}
