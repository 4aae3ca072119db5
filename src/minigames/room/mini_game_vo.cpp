#include "minigames/room/mini_game_vo.h"

#include "game/centers/adventure/mini_game_center.h"
#include "game/model/condition_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"

MiniGameVo::MiniGameVo(int typeId) : typeId(typeId), type(MiniGameType::key(typeId)) {}

const MiniGameRow& MiniGameVo::table() const { return Table::mini_game[type]; }

bool MiniGameVo::isOpen() const {
  auto& setting = Table::setting;
  bool closed = (typeId == 4 && !setting.isOpenGame4) || (typeId == 5 && !setting.isOpenGame5) ||
                (typeId == 6 && !setting.isOpenGame6);
  return !type.empty() && !closed && make<ConditionVo>(table().condition)->check();
}

std::string MiniGameVo::gameHaibao() const { return "data/img/minigame/game" + std::to_string(typeId) + ".png"; }

int MiniGameVo::topPoint() const { return MiniGameCenter::getIns()->getRecordScore(typeId); }
