/*
 * Checks how a battle record becomes battle data and how a battle's outcome becomes a report. JSON
 * text is parsed and built into a BattleVo, whose sides and units are compared with values worked
 * out by hand. In the other direction, kills and damage are taken into a BattleData, and getObj()
 * turns that into a plain object.
 */
#include "game/model/battle/battle_data.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/boss_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/tables/adventure_rows.h"
#include "support/keeper_test.h"

namespace {
struct BattleRecord : KeeperTest {
  static Ref<BattleVo> read(const Value& record) {
    auto vo = make<BattleVo>();
    vo->buildByObject(record);
    return vo;
  }
};
}  // namespace

TEST_F(BattleRecord, IsScaledWithoutChangingItsSource) {
  auto record = Value::parse(R"({"time": -1, "winType": ["1", "3"], "scaleAbility": 2, "scaleHp": 1.5,
    "battleField": {"fieldMode": true, "fieldName": "default", "mapPoints": [{"id": "own"}], "mapAreas": [{"id": "mud"}]},
    "controller": [{"type": "monMaker", "para": {"atk": 3, "hp": 5}}],
    "teams": [{"ap": 30, "apMax": 100, "mons": [null,
      {"type": 1001010, "hp": 1000, "hpMax": 2000, "atk": 7, "crit": 5, "dead": true, "protectTarget": true,
       "destroyTarget": true, "controller": [{"type": "hp", "para": {"hp": -4}}]},
      {"type": 1001010, "autoValue": true, "level": 3, "mode": 2, "crit": 5, "mid": 7, "nicname": ""},
      {"type": 1001010, "hp": 10, "abilityScaled": true}]}]})");
  // Comparing the JSON text before and after building reveals any scaling done in place on the
  // parsed record.
  auto before = record.json();
  Master->monsters.at(0)->id = 102;  // generated unit ids must skip the ids of the keeper's monsters
  auto vo = read(record);
  EXPECT_EQ(record.json(), before);
  EXPECT_EQ(vo->time, Table::game_setting.normalBattleTime);
  EXPECT_EQ(vo->winType, (std::vector{1, 3}));
  EXPECT_TRUE(vo->mapPoints["own"].none());
  EXPECT_FALSE(vo->battlefield().empty());
  EXPECT_EQ(vo->battleFieldVo.mapAreas.back()["id"].text(), "mud");
  // atk follows scaleAbility, 3 * 2 = 6, and hp follows scaleHp, 5 * 1.5 = 7.5.
  EXPECT_EQ(vo->controller[0]["para"].json(), Value::object({{"atk", 6.0}, {"hp", 7.5}}).json());
  EXPECT_EQ(std::pair(vo->protectNum, vo->destroyNum), std::pair(1, 0));

  auto side = vo->getTeam(2);
  // The maximum is twice the ap of 30; the record's apMax of 100 has no effect.
  EXPECT_EQ(side->apMax, 60);
  // The null entry in mons is skipped, so four entries give three units.
  ASSERT_EQ(side->mons.size(), 3u);
  auto &given = *side->mons[0], &derived = *side->mons[1], &unscaled = *side->mons[2];
  // hp becomes 1000 * 1.5 = 1500 and also replaces hpMax, atk becomes 7 * 2 = 14, crit stays as
  // given, and the dead flag is dropped.
  EXPECT_EQ(std::tuple(given.hp, given.hpMax, given.atk, given.crit, given.dead), std::tuple(1500, 1500, 14, 5, false));
  // Unlike in the monMaker entry above, hp is scaled here by scaleAbility: -4 * 2 = -8.
  EXPECT_EQ(given.controller[0]["para"]["hp"].num(), -8);
  EXPECT_EQ(std::tuple(derived.crit, derived.level, derived.name), std::tuple(10, 6, derived.monsterVo->name()));
  // abilityScaled keeps this unit's numbers as they are. Its missing crit is NaN, which can't be
  // confused with a given 0.
  EXPECT_EQ(unscaled.hp, 10);
  EXPECT_TRUE(std::isnan(unscaled.crit));
  // Generated ids start at 101 and pass over 102, while a mid in the record is kept.
  EXPECT_EQ(std::tuple(given.mid, derived.mid, unscaled.mid), std::tuple(101, 7, 103));
}

TEST_F(BattleRecord, UnitsJoinTheSideOfTheirTeamNumber) {
  auto vo = read(Value::parse(R"({"teams": [{"ap": 4, "numMax": 3, "mons": [
    {"type": 1001010, "team": 3}, {"type": 1001010, "team": 3}, {"type": 1001010}]}]})"));
  vo->fixMonTeamBeforeBuild();
  EXPECT_EQ(vo->getTeam(2)->mons.size(), 1u);
  auto third = vo->getTeam(3);
  ASSERT_TRUE(third);
  EXPECT_EQ(std::tuple(third->mons.size(), third->apMax, third->numMax), std::tuple(2u, 8, 3));
  EXPECT_EQ(vo->getTeamWaitPointName(3), "");
}

TEST_F(BattleRecord, ReportedBossDamageIsLimited) {
  auto boss = make<BossVo>();
  boss->bossId = Table::boss_info.begin()->first;
  boss->currentHp = 5;
  // The damage is one and a half times the limit, so the report has to cut it down.
  BattleRecords records{{{1001010, 3}}, boss->maxDamage() * 1.5};
  auto report = make<BattleData>();
  report->takeRecords(records, boss.get());
  auto sent = report->getObj();
  EXPECT_EQ(sent["bossDamage"].num(), boss->maxDamage());
  EXPECT_TRUE(sent["win"].flag());
  EXPECT_EQ(sent["killMonster"].json(), R"({"1001010":3})");

  boss->currentHp = 0;
  // The same report is filled again, so the damage of the first call must be replaced. A boss
  // without hp takes none.
  report->takeRecords(records, boss.get());
  report->battlePosition = make<BattlePosition>();
  report->battlePosition->stageId = "0101";
  EXPECT_EQ(report->bossDamage, 0);
  EXPECT_EQ(report->getObj()["battlePosition"]["stageId"].text(), "0101");
}
