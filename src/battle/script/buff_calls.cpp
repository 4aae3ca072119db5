/*
 * Translates operation names and positional arguments from records into calls on a unit's buffs.
 * Operations with the same signature share a table of member pointers, while those with other
 * parameters are handled one by one. The order of the arguments is thus a format that records
 * depend on.
 */
#include "battle/script/buff_calls.h"

#include "battle/unit/battle_mon_buff.h"

namespace {
using Buff = BattleMonBuff;
// The first argument is the amount and the second the duration. Another operation of this shape
// needs just a new entry.
constexpr std::pair<std::string_view, void (Buff::*)(double, double)> BY_AMOUNT[] = {
    {"buff_atk", &Buff::buff_atk},       {"buff_def", &Buff::buff_def},       {"buff_defdama", &Buff::buff_defdama},
    {"buff_powdef", &Buff::buff_powdef}, {"buff_atkspd", &Buff::buff_atkspd}, {"buff_movespd", &Buff::buff_movespd}};
constexpr std::pair<std::string_view, void (Buff::*)()> STOPS[] = {
    {"stop_atk", &Buff::stop_atk},       {"stop_def", &Buff::stop_def},       {"stop_defdama", &Buff::stop_defdama},
    {"stop_powdef", &Buff::stop_powdef}, {"stop_atkspd", &Buff::stop_atkspd}, {"stop_movespd", &Buff::stop_movespd},
    {"stop_hps", &Buff::stop_hps},       {"stop_stun", &Buff::stop_stun},     {"stop_bosou", &Buff::stop_bosou}};
}  // namespace

void callBuff(BattleMonBuff& buff, const std::string& operation, const Value& arguments) {
  double first = arguments[0].num(), second = arguments[1].num();
  // There is no early exit; the names differ across tables and tests, so at most one call happens.
  for (auto [name, call] : BY_AMOUNT)
    if (name == operation) (buff.*call)(first, second);
  for (auto [name, call] : STOPS)
    if (name == operation) (buff.*call)();
  if (operation == "buff_stun") buff.buff_stun(first);
  if (operation == "buff_bosou") buff.buff_bosou(first);
  // Supplies the defaults, so that a short list behaves like a direct call without options.
  HpsOptions usual;
  if (operation == "buff_hps")
    buff.buff_hps(first, second,
                  {.loopTime = arguments[2].whole(usual.loopTime),
                   .color = uint32_t(arguments[3].whole(usual.color)),
                   .realAtk = arguments[4].flag(true),
                   .no2 = arguments[5].flag()});
}

void callAddBuffMov(BattleMonBuff& buff, const Value& arguments) {
  BuffMovie usual;
  // The fields follow the struct's order, as designated initializers must, not the list's: the
  // place is argument 5, but scale is 3 and fps 4. Keep the indexes when rearranging.
  buff.addBuffMov(arguments[0].text(), arguments[1].text(), arguments[2].num(),
                  {.at = Movie::Place(arguments[5].whole()),
                   .scale = arguments[3].num(usual.scale),
                   .fps = arguments[4].whole(usual.fps),
                   .offset = {arguments[6].num(), arguments[7].num()},
                   .layer = arguments[8].flag(true) ? Movie::OVER : Movie::UNDER,
                   .stopMove = arguments[9].flag(),
                   .preCheck = arguments[10].flag(usual.preCheck)});
}
