// Searches for goods that can be bought or exchanged and then sold for more. Also searches for easy stages with better
// rewards than harder ones.
#include <cmath>

#include "autoplay/table_battles.h"
#include "balancing/checks.h"
#include "balancing/yields.h"
#include "game/model/monster_element.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "server/house_rules.h"

namespace {
constexpr double POCKET_MONEY = 500;  // gold per day that players may earn with a limited offer

double goldOf(const Value& reward);

double goldOf(int type) {
  if (Table::monster_info.has(type)) return Table::monster_info[type].sell_money;
  auto& item = Table::item_info[type];
  return std::max<double>(item.sellable ? item.sellMoney : 0, goldOf(item.para["reward"]));
}

double goldOf(const Value& reward) {
  double gold = reward["money"].num();
  for (auto [type, count] : itemsOf(reward)) gold += goldOf(type) * count;
  return gold;
}

double shopPrice(const Value& good) {  // the price of one lot on its cheapest day
  return good["money"].num() * houseRule("shop")["discount"].num();
}

void judge(Finding& finding, const std::string& offer, double price, double worth, double timesADay) {
  finding.print("%-20s costs %5.0f gold, sells for %5.0f", offer.c_str(), price, worth);
  if (worth > price && (worth - price) * timesADay > POCKET_MONEY) finding.fault("players can earn gold with this");
}

void checkShop(Finding& finding) {
  for (auto& [id, good] : houseRule("shop")["goods"].map()->rows())
    if (good["money"].flag())
      judge(finding, "shop " + id, shopPrice(good), goldOf(Value(id).whole()) * good["itemNum"].num(),
            good["buyNum"].num());
}

void checkMachines(Finding& finding) {
  for (auto& [id, machine] : Table::gacha_machine) {
    double weights = 0, gold = 0;
    for (auto& egg : machine.eggs.list())
      weights += egg["value"].num(), gold += egg["value"].num() * goldOf(egg["type"].whole());
    if (machine.money) judge(finding, "machine " + id, machine.money, gold / weights, INFINITY);
  }
}

// Only checks exchanges for which players can buy all required items in the shop. The others can't be repeated at will,
// because players must first find the items.
void checkExchanges(Finding& finding) {
  for (auto& [id, offer] : Table::exchange_info) {
    double price = offer.need["money"].num(), times = offer.exchangeCondition["exchangeNum"].num(INFINITY);
    for (auto& need : offer.need["items"].list()) {
      auto& good = houseRule("shop")["goods"][need["typeId"].text()];
      double lots = need["num"].num() / good["itemNum"].num(1);
      price += good["money"].flag() ? lots * shopPrice(good) : INFINITY;
      times = std::min(times, good["buyNum"].num() / lots);
    }
    if (std::isfinite(price)) judge(finding, "exchange " + id, price, goldOf(offer.reward), times);
  }
}

// Compares the two uses of an egg ticket: a draw at an egg machine, or a set of timed eggs.
void checkTicket(Finding& finding) {
  auto& basket = houseRule("timeEgg");
  double drawn = 0, least = INFINITY, most = 0;
  for (auto& [id, machine] : Table::gacha_machine) {
    double price = machine.money;
    if (id == basket["machine"].text()) drawn = price * basket["eggs"].num();
    if (machine.item != Table::game_setting.timeEggItem) continue;
    least = std::min(least, price);
    most = std::max(most, price);
  }
  finding.print("an egg ticket saves %.0f to %.0f gold at a machine, and takes a basket worth %.0f", least, most,
                drawn);
  if (drawn < least || drawn > most) finding.fault("the ticket's two uses aren't worth the same");
}

double crystalsIn(const Value& reward) {
  auto items = itemsOf(reward);
  double count = 0;
  for (int element = 1; element <= MonsterElement::NONE; ++element)
    count += items[Table::potential_info.elementItem[element]["lv1"].whole()];
  return count;
}

void checkStages(Finding& finding) {
  constexpr double ROUNDING = 0.93;
  struct Yield {
    std::string stage;
    int level;
    double amounts[3];  // in the order of NAMES, per point of stamina
  };
  constexpr const char* NAMES[] = {"keeper's experience", "monsters' experience", "crystals"};
  std::vector<Yield> yields;
  for (auto& [id, stage] : Table::stage_info)
    for (auto& [depth, row] : stage.level)
      if (auto& reward = row.reward; row.cost && !reward.none()) {
        double cost = row.cost;
        yields.push_back({id + "/" + depth,
                          TableBattle{.record = row.battle}.level(),
                          {reward["exp"].num() / cost, row.monExp / cost, crystalsIn(reward) / cost}});
      }
  std::ranges::stable_sort(yields, {}, &Yield::level);
  for (int kind = 0; kind < 3; ++kind) {
    auto amount = [&](const Yield& one) { return one.amounts[kind]; };
    for (auto from = yields.begin(), best = from; from != yields.end();) {
      auto next = std::find_if(from, yields.end(), [&](auto& one) { return one.level > from->level; });
      for (auto one = from; one != next; ++one)
        if (amount(*one) < amount(*best) * ROUNDING)
          finding.fault(one->stage + " pays less " + NAMES[kind] + " than the easier " + best->stage);
      for (; from != next; ++from)
        if (amount(*from) > amount(*best)) best = from;
    }
  }
}
}  // namespace

Jobs checkPrices(const Options&) {
  return {[] {
    Finding finding;
    for (auto check : {checkShop, checkMachines, checkExchanges, checkTicket, checkStages}) check(finding);
    return finding;
  }};
}
