#pragma once
// What an operation needs, costs and does to the keeper's record, written once for all who ask. The screen asks the
// rule whether its button is usable and what to show; the server refuses, charges and applies it in its transaction;
// the centre books it when the reply has come (`BagCenter::book`), and tells the player and everybody else.
//
//   struct SwapGrowth {
//     MonsterVo &first, &second;
//     const char* refusal() const { return first.type == second.type ? nullptr : "只有两只同种魔物才能交换成长。"; }
//     Cost price() const { return {.money = GameMath::getSwitchMoney(first.star())}; }
//     void apply() const;
//   };
//
// A rule has those of the three members that it needs. It judges and changes the keeper who is `Master`, and knows no
// screen, request or row. What the server alone can know, an id or something drawn by lot, comes as an argument.
#include "game/model/cost_vo.h"

const char* lackOf(const Cost& cost);  // what the keeper has too little of, besides what is worn; null: it can be paid
void charge(const Cost& cost);
inline int discounted(int price, double share) { return int(price * share); }  // as the shops show and ask it

template <class R>
Cost priceOf(const R& rule) {
  if constexpr (requires { rule.price(); }) return rule.price();
  return {};
}

// Why not, in the words that the player reads; null: it may be done now.
template <class R>
const char* whyNot(const R& rule) {
  if constexpr (requires { rule.refusal(); })
    if (auto refusal = rule.refusal()) return refusal;
  return lackOf(priceOf(rule));
}

template <class R>
auto apply(const R& rule) {
  if constexpr (requires { rule.apply(); }) return rule.apply();
}
