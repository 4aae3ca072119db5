/*
 * Handles the server's side of a mini-game round: paying at the start, then the score and the
 * tickets at the end. Callers and gameRecords use the numeric type id, while the table is keyed by
 * text, so MiniGameType::key() translates by searching the rows. Scores come from gameRecords once
 * getRecord() has succeeded, and from the device before that.
 */
#include "game/centers/adventure/mini_game_center.h"

#include "game/bridge/analytics.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/model/item_vo.h"
#include "game/model/master.h"
#include "game/model/qel_event.h"
#include "game/net/net_mini_game.h"
#include "game/rules/trade.h"
#include "game/tables/table.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
const MiniGameRow& rowOf(int type) { return Table::mini_game[MiniGameType::key(type)]; }
// Contains the keeper's id, so that keepers on the same device have separate scores: keeper 7 and
// game 3 give "7_game3".
std::string scoreKey(int type) { return std::to_string(Master->id) + "_game" + std::to_string(type); }
}  // namespace

std::string MiniGameType::name(int type) {
  constexpr const char* names[] = {"无", "逃离追捕", "打地鼠", "史莱姆合成", "搬运工", "开心套大鹅", "砖块勇者"};
  // The names must stay in the order of the type ids 1 to 6. Any other type falls back to index 0.
  return lang(names[type >= GAME_RUNNER && type <= GAME_BRICK ? type : 0]);
}

std::string MiniGameType::key(int type) {
  for (auto& [key, row] : Table::mini_game)
    if (row.typeId == type) return key;
  return {};
}

Ref<MiniGameCenter> MiniGameCenter::getIns() { return getInstanceOrCreate<MiniGameCenter>(); }

void MiniGameCenter::getRecord(const Callback<const Value&>& done, const Refused& refused) {
  NetMiniGame::getIns()->getRecord(on<&MiniGameCenter::recordsCame>(this, done), refused);
}

void MiniGameCenter::recordsCame(const Callback<const Value&>& done, const Value& reply) {
  // Replaces the old records with an empty map. Even if the reply lists no games, the records
  // count as loaded from here on.
  auto& records = gameRecords.emplace();
  for (auto& record : reply["gameRecords"].list())
    if (auto row = Table::mini_game.find(record["type"]))
      records[row->typeId] = {record["maxScore"].whole(), record["num"].whole()};
  done(reply);
}

void MiniGameCenter::miniGameStart(int id, const Callback<>& done, const Refused& refused) {
  NetMiniGame::getIns()->miniGameStart(MiniGameType::key(id), on<&MiniGameCenter::started>(this, id, done), refused);
}

void MiniGameCenter::started(int id, const Callback<>& done) {
  auto& row = rowOf(id);
  BagCenter::getIns()->book(PlayRound{row}, true, true);
  Analytics::trace("mini_game", {{"game_id", id}, {"game_name", row.name}});
  done();
}

void MiniGameCenter::miniGameOver(int id, int point, const Callback<const Value&>& done, const Refused& refused) {
  NetMiniGame::getIns()->miniGameOver(point, on<&MiniGameCenter::over>(this, id, point, done), refused);
}

void MiniGameCenter::over(int id, int point, const Callback<const Value&>& done, const Value& reply) {
  bool best = reply["newRecord"].flag();
  if (best) Alert::showMsg(lang("创造了新的个人记录！"));
  if (gameRecords) {
    // A game without a record gets {point, 0}, and the increment below makes it one round. An
    // existing {50, 3} becomes {80, 4} after a new best of 80, or {50, 4} otherwise.
    auto& record = gameRecords->try_emplace(id, Record{point, 0}).first->second;
    if (best) record.maxScore = point;
    ++record.num;
  }
  int type = rowOf(id).ticketType, won = reply["num"].whole();
  if (won > 0) {
    auto tickets = make<ItemVo>(type, won);
    tickets->id = reply["itemId"].big();
    BagCenter::getIns()->addItem(tickets);
    announce(QELEvent::ITEM_NUM_CHANGE, nullptr);  // updates the count in the game room
  }
  showRewards({make<ItemVo>(type, won)}, true);  // shows the reward panel even if the player has won no tickets
  done(reply);
}

int MiniGameCenter::getRecordScore(int gameType) const {
  if (!gameRecords) return getLocalRecordScore(gameType);
  auto record = gameRecords->find(gameType);
  // Once the records are loaded, a game missing from them scores 0, whatever the device has
  // stored.
  return record == gameRecords->end() ? 0 : record->second.maxScore;
}

void MiniGameCenter::saveLocalRecordScore(int gameType, int score) const { Saver::saveAuto(scoreKey(gameType), score); }
int MiniGameCenter::getLocalRecordScore(int gameType) const { return Saver::getAuto(scoreKey(gameType)).whole(); }
