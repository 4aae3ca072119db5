/*
 * Goes through the battles defined in the game's tables and checks first their data, then their
 * course. The data checks assemble a battle and look up its script types, skills, boss hit points
 * and backgrounds without playing it. The other tests let Trial play assembled battles and judge
 * the outcome and the log.
 */
#include "autoplay/table_battles.h"

#include "balancing/trial.h"
#include "battle/fight.h"
#include "battle/script/base_battle_controller.h"
#include "battle/script/base_mon_controller.h"
#include "battle/script/battle_area.h"
#include "battle/script/battle_trigger.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

using TableBattles = Fight;

TEST_F(TableBattles, UseOnlyExistingScriptsAndSkillsThatGetCast) {
  const std::set LEFT_TO_SCRIPTS{42, 43, 45, 47, 48, 91};  // units never cast these automatically
  auto expectKnown = [](const Value::List& records, const ScriptKinds& kinds) {
    for (auto& record : records)
      EXPECT_TRUE(std::ranges::count(kinds, record["type"].text(), &ScriptKind::type)) << record.json();
  };
  for (auto& one : TableBattle::all()) {
    SCOPED_TRACE(one.name);
    auto battle = one.assemble(1);
    expectKnown(battle->controller, BattleControllerType::dic());
    expectKnown(battle->battleFieldVo.mapAreas, BattleAreaType::dic());
    expectKnown(battle->triggers, BattleTriggerType::dic());
    // Ids of units that a trigger orders to cast. They are collected from all triggers before the
    // units are checked, because a trigger may name a unit of either side.
    std::set<int64_t> toldToCast;
    for (auto& trigger : battle->triggers)
      for (auto& effect : trigger["effects"].list()) {
        EXPECT_TRUE(BattleTrigger::hasEffect(effect["type"].text()));
        if (effect["type"] == "monSkill") toldToCast.insert(effect["para"]["mid"].big());
      }
    for (auto& side : battle->teams)
      for (auto& unit : side->mons) {
        expectKnown(unit->controller.list(), MonControllerType::dic());
        bool scripted = toldToCast.contains(unit->mid) || std::ranges::any_of(unit->controller.list(), [](auto& one) {
                          return one["type"].text() == "skill";
                        });
        for (int skill : {unit->skill_1, unit->skill_2}) {
          // Zero or a negative number means that this slot holds no skill.
          if (skill <= 0) continue;
          EXPECT_TRUE(SkillType::getSkill(skill)) << skill;
          // A skill needs someone to cast it: a trigger or a "skill" controller, or else the
          // unit's own ai, which doesn't cast the skills in LEFT_TO_SCRIPTS.
          EXPECT_TRUE(scripted || (unit->ai != 0 && !LEFT_TO_SCRIPTS.contains(skill))) << "nobody casts " << skill;
        }
      }
  }
}

TEST_F(TableBattles, WorldBossesHaveMoreHitPointsThanHuntsTake) {
  for (auto& one : TableBattle::all()) {
    if (!one.isBoss) continue;
    auto fight = one.assemble(1);
    // Units with a bossPoint other than -1 are exempt. The others need strictly more than
    // maxDamage, because a hunt that deals exactly that much would kill a boss with equal hit
    // points.
    for (auto& unit : fight->getTeam(BattleTeamVo::ENEMY)->mons)
      EXPECT_TRUE(unit->bossPoint != -1 || unit->hp > Table::boss_info[one.id].maxDamage) << one.name;
  }
}

// If a picture were narrower than the field, the field would be moved aside, and fights would be out of sight.
TEST_F(TableBattles, HaveBackgroundsAtLeastAsWideAsTheField) {
  for (auto& [id, row] : Table::setting.groundType.map()->rows()) {
    SCOPED_TRACE(row["battleImg"].text());
    begin(R"([{"mid": 1}])", R"({"groundType": ")" + id + R"("})");
    EXPECT_GE(ground->page().width, ground->vo->battlefield().right());
  }
}

TEST_F(TableBattles, TheMillIsWonOnlyWithAnOrder) {
  auto mill = firstWith(TableBattle::all(), "0103/1", &TableBattle::name);
  EXPECT_FALSE(Trial{}.fight(mill.assemble(1)).won);
  EXPECT_TRUE(Trial{.eachFrame = mill.order()}.fight(mill.assemble(1)).won);
}

// Also checks the log, because exceptions in handlers are only logged.
TEST_F(TableBattles, AllEndWithoutStalling) {
  uint64_t seed = 0;
  for (auto& one : TableBattle::all()) {
    SCOPED_TRACE(one.name);
    // Only one capture of stderr can be open at a time, so it is closed below before the next
    // battle starts.
    testing::internal::CaptureStderr();
    // The seed is the battle's place in the list, so the third battle gets 3 on each run and a
    // failure can be repeated.
    ++seed;
    auto outcome = Trial{seed}.fight(one.assemble(seed));
    auto log = testing::internal::GetCapturedStderr();
    EXPECT_EQ(log.find("【handler】"), log.npos) << log;
    EXPECT_TRUE(outcome.ended);
    EXPECT_LT(outcome.lull, Trial::STALL);
  }
}
