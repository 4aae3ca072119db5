/*
 * Answers questions about a mini-game from its table row, the rules and the record center; only
 * the row's key is kept here.
 */
#include "minigames/room/mini_game_vo.h"

#include "game/centers/adventure/mini_game_center.h"
#include "game/rules/trade.h"
#include "game/tables/table.h"

MiniGameVo::MiniGameVo(int typeId) : typeId(typeId), type(MiniGameType::key(typeId)) {}

const MiniGameRow& MiniGameVo::table() const { return Table::mini_game[type]; }

// Open means that the rules for playing a round give no reason to refuse it.
bool MiniGameVo::isOpen() const { return !PlayRound{table()}.refusal(); }

std::string MiniGameVo::gameHaibao() const { return "data/img/minigame/game" + std::to_string(typeId) + ".png"; }

int MiniGameVo::topPoint() const { return MiniGameCenter::getIns()->getRecordScore(typeId); }
