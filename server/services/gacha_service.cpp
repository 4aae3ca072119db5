// The egg machines, and the egg sets of events: the keeper can draw several sets before choosing one to buy.
#include "framework/maths/random.h"
#include "game/model/gacha_vo.h"
#include "game/rules/trade.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"
#include "server/rules/goods.h"
#include "server/service.h"
#include "ui/texts/paster.h"

namespace {
// Draws by the weights in the machine's list and returns the item type of the egg, not its
// position in the list.
int drawEgg(const GachaVo& machine) { return Random::elementWithChance(machine.eggs().list())["type"].whole(); }

Value gachaGetEggs(Keeper& keeper, const Request& request) {
  auto machine = make<GachaVo>(request.row("id", Table::gacha_machine).id);
  int num = request.number("num", 1, machine->max());
  // At most one voucher can be used for each egg, hence the upper limit `num`. This step must
  // succeed before anything is drawn or given.
  keeper.perform(DrawEggs{*machine, num, request.number("voucherNum", 0, num)});
  gainMoney(keeper, num * machine->getMoney());
  // Groups equal eggs, so that each type is given once with its number. The draws 3, 3, 7, 3, 7
  // become three of type 3 and two of type 7, in ascending order of type.
  std::map<int, int> drawn;
  for (int i = 0; i < num; ++i) ++drawn[drawEgg(*machine)];
  // A machine with a positive ke() counts as "gachaKe" whatever its type is; the type matters only
  // for the rest. The count rises by the number of eggs, not by one for each request.
  countForWeek(keeper, machine->ke() > 0 ? "gachaKe" : machine->type() == 1 ? "gachaMarket" : "gachaBar", num);
  return Value::object({{"eggs", listOf(drawn, [&](auto& egg) { return giveItem(keeper, egg.first, egg.second); })},
                        {"getMoney", num * machine->getMoney()},
                        {"getItem", machine->freegift() > 0 ? giveItem(keeper, machine->freegift(), num) : Value()}});
}

Value gachaTimeEgg(Keeper& keeper, const Request&) {
  require(eggSetsOpen(), "活动已经结束了。");
  auto& sets = keeper->history->timeEggItems;
  // Sets that were bought stay in this list, so they count towards the limit too.
  require(int(sets.size()) < Table::game_setting.timeEggNum, "已经达到上限了。");
  auto& rules = houseRule("timeEgg");
  auto machine = make<GachaVo>(rules["machine"].text());
  std::string eggs;
  // The eggs are only noted as text such as "12,7,30". The keeper gets none of them until
  // gachaBuyTimeEgg() splits this text again.
  for (int i = 0; i < rules["eggs"].whole(); ++i) eggs += (i ? "," : "") + std::to_string(drawEgg(*machine));
  sets.push_back(Value::object(
      {{"id", keeper.newId()}, {"result", eggs}, {"selected", false}, {"end", Table::activity_info.timeeggEndTime}}));
  return Value::object({{"timeGacha", sets.back()}});
}

Value gachaBuyTimeEgg(Keeper& keeper, const Request& request) {
  require(eggSetsOpen(), "活动已经结束了。");
  auto chosen =
      firstWith(keeper->history->timeEggItems, request.id("timeEggId"), [](auto& one) { return one["id"].big(); });
  require(!chosen.none(), Request::MALFORMED);
  takeItems(keeper, Table::game_setting.timeEggItem, 1);
  chosen.set("selected", true);
  // Each egg is given singly, so equal types appear as separate entries in the reply, unlike in
  // gachaGetEggs().
  auto eggs =
      listOf(Paster::split(chosen["result"].text()), [&](auto& type) { return giveItem(keeper, type.whole(), 1); });
  return Value::object({{"reward", Value::object({{"items", eggs}})}});
}

const Service gachaService("gachaService", {{"gachaGetEggs", gachaGetEggs},
                                            {"gachaTimeEgg", gachaTimeEgg},
                                            {"gachaBuyTimeEgg", gachaBuyTimeEgg}});
}  // namespace
