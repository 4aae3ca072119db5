// The mini-games of the game room, and their saved states.
#include "game/rules/trade.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
Value gameStart(Keeper& keeper, const Request& request) {
  keeper.perform(PlayRound{request.row("type", Table::mini_game)});
  keeper.serverData("playing").set("type", request.text("type"));  // the request at the end doesn't include the type
  return {};
}

// Returns the tickets for a round.
// The server can't verify scores. Therefore a round returns at most as many tickets as it cost coins. In addition,
// there are tickets for each step of the score that the keeper reaches for the first time. The first round returns at
// least its cost. Games with a `fixed` number always pay that number, because their score is a total of all rounds.
int ticketsFor(const std::string& type, int score, int best, bool firstRound) {
  constexpr int FOR_A_STEP = 2;
  auto& rules = houseRule("miniGames")[type];
  if (!rules["fixed"].none()) return rules["fixed"].whole();
  auto climbed = [&](int points) {
    return int(std::ranges::count_if(rules["steps"].list(), [&](auto& step) { return points >= step.whole(); }));
  };
  int coins = Table::mini_game[type].coin;
  int back = firstRound ? coins : std::min(coins, climbed(score));
  return back + FOR_A_STEP * std::max(0, climbed(score) - climbed(best));
}

Value gameOver(Keeper& keeper, const Request& request) {
  auto& playing = keeper.serverData("playing");
  require(!playing.blank(), "游戏还没有开始。");
  auto type = playing["type"].text();
  playing.clear();
  auto& game = Table::mini_game[type];
  auto& record = keeper.serverData("gameRecord", type);
  int score = request.number("score", 0, INT32_MAX), best = record["maxScore"].whole();
  record.set({{"type", type}, {"maxScore", std::max(score, best)}});
  record.add("num");
  keeper.postScore(game.rank, 0, record["maxScore"].big());
  countForWeek(keeper, "miniGame");
  int tickets = ticketsFor(type, score, best, record["num"].whole() == 1);
  return Value::object({{"newRecord", score > best},
                        {"itemId", tickets > 0 ? giveItem(keeper, game.ticketType, tickets)["id"] : Value(0)},
                        {"num", tickets}});
}

Value getRecord(Keeper& keeper, const Request&) {
  return Value::object(
      {{"gameRecords", listOf(keeper.allServerData("gameRecord"), [](ServerData* one) { return one->data(); })}});
}

Value saveInfo(Keeper& keeper, const Request& request) {
  constexpr size_t LONGEST_SAVE = 200'000, MOST_SAVES = 16;
  auto slot = request.text("typeId");
  keeper.serverData("save", slot)
      .set({{"typeId", slot},
            {"data", request.text("data", LONGEST_SAVE)},
            {"keyValue1", request.body["keyValue1"].text()},
            {"keyValue2", request.body["keyValue2"].text()},
            {"dataTime", ServerClock::seconds()}});
  require(keeper.allServerData("save").size() <= MOST_SAVES, "已经达到上限了。");
  return {};
}

Value getArchiveInfo(Keeper& keeper, const Request& request) {
  auto& save = keeper.serverData("save", request.text("typeId"));
  return save.blank() ? Value() : Value::object({{"archiveInfo", save.data()}});
}

const Service miniGameService("miniGameService",
                              {{"gameStart", gameStart}, {"gameOver", gameOver}, {"getRecord", getRecord}});
const Service archiveInfoService("archiveInfoService", {{"saveInfo", saveInfo}, {"getArchiveInfo", getArchiveInfo}});
}  // namespace
