#pragma once
// A rule defines what an operation requires, costs and changes in the keeper's record. Client and server share the same
// rules:
// - The screen uses a rule to enable its button and to show the price.
// - The server refuses the request, or charges the price and applies the rule in its transaction.
// - When the reply has arrived, the centre does the same to the client's record (`BagCenter::book`), and notifies the
//   player and the other parts of the game.
//
//   struct SwapGrowth {
//     MonsterVo &first, &second;
//     const char* refusal() const { return first.type == second.type ? nullptr : "只有两只同种魔物才能交换成长。"; }
//     Cost price() const { return {.money = GameMath::getSwitchMoney(first.star())}; }
//     void apply() const;
//   };
//
// All three members are optional. Rules read and change the current `Master`, and don't depend on screens, requests or
// rows. Values that only the server knows, such as new ids and random results, are passed as arguments.
#include "game/model/cost_vo.h"

// Returns a text for the player that says what is missing, or null if the keeper can pay. Worn equipment doesn't count.
const char* lackOf(const Cost& cost);
void charge(const Cost& cost);
// Call this for both display and payment, so that both prices are rounded in the same way.
inline int discounted(int price, double share) { return int(price * share); }

template <class R>
Cost priceOf(const R& rule) {
  if constexpr (requires { rule.price(); }) return rule.price();
  return {};
}

// Returns the reason for a refusal as a text for the player, or null if the operation is allowed now.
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
