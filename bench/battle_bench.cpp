// Ten monsters per side fight with their own skills. They have too many hit points to die. Measures a minute without
// drawing, and one frame on a tall phone.
#include "battle/field/battle_ground.h"
#include "battle/screen/battle_panel.h"
#include "bench/bench.h"
#include "game/model/monster_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/time/loop.h"

namespace {
constexpr int A_SIDE = 10, MINUTE = 60'000;

Ref<BattleVo> brawl() {
  Value::List teams;
  size_t species = 0;
  for (int team : {BattleTeamVo::ENEMY, BattleTeamVo::PLAYER}) {
    Value::List mons;
    for (int place = 0; place < A_SIDE; ++place, species += 2)
      mons.push_back(Value::object({{"type", Table::monster_infoArr[species % Table::monster_infoArr.size()]->type},
                                    {"team", team},
                                    {"teamPos", place},
                                    {"autoValue", true},
                                    {"level", 30},
                                    {"mode", 2},
                                    {"crit", 5}}));
    teams.push_back(Value::object({{"team", team}, {"numMax", A_SIDE}, {"ap", 20}, {"mons", mons}}));
  }
  auto battle = make<BattleVo>();
  battle->buildByObject(Value::object(
      {{"time", 600}, {"scaleHp", 100}, {"battleField", Value::object({{"fieldMode", true}})}, {"teams", teams}}));
  return battle;
}
}  // namespace

BENCH(battle_simulated) {
  startOnTallPhone();
  return [] {
    auto ground = make<BattleGround>(1);
    ground->init(brawl());
    ground->battleStart({});
    while (!ground->stop && ground->battleTime.passTime() < MINUTE) ground->loop->step();
    ground->dispose();
  };
}

BENCH(battle_frame) {
  startOnTallPhone();
  showBattle({.battle = brawl(), .battlePosition = {}, .boss = {}, .onComplete = {}, .onBattleShowResult = {}});
  BattlePanel::getIns()->ground->battleStart({});
  Loop::stepFor(5000);  // until all monsters have reached their opponents
  return [] {
    Loop::step();
    showFrame();
  };
}
