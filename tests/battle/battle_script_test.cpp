/*
 * Runs small battles whose JSON records hold controllers and triggers, and checks what these do to
 * the units. The battle tests start with begin(), move time on with run(), in milliseconds, and
 * then look at `ground` and unit(). The run times add up, so changing one shifts all later checks
 * of its battle.
 */
#include "battle/fight.h"
#include "battle/script/base_battle_controller.h"
#include "battle/script/base_mon_controller.h"
#include "battle/script/battle_area.h"

namespace {
using BattleScripts = Fight;
// Units without a team belong to team 2. Unit 5 waits for wave 2, so four units are on the field
// at first.
const char* const UNITS = R"([{"mid": 1, "team": 1, "x": 100}, {"mid": 2, "x": 300, "skill_1": 22, "skill_1_lv": 1},
                              {"mid": 3, "x": 420}, {"mid": 4, "x": 540}, {"mid": 5, "wave": 2}])";

std::string controller(const std::string& type, const std::string& para) {
  return R"({"controller": [{"id": "c", "type": ")" + type + R"(", "para": )" + para + "}]}";
}
}  // namespace

TEST_F(BattleScripts, ListExactlyTheKindsThatHaveAClass) {
  auto typesOf = [](const ScriptKinds& kinds) {
    // The set sorts the names and drops duplicates, so that only the names themselves are
    // compared. "block" is expected to have no class.
    std::set<std::string> types;
    for (auto& kind : kinds)
      if (kind.type != "block") types.insert(kind.type);
    return std::vector(types.begin(), types.end());
  };
  EXPECT_EQ(typesOf(MonControllerType::dic()), (Makers<BaseMonController, std::string>::ids()));
  EXPECT_EQ(typesOf(BattleControllerType::dic()), (Makers<BaseBattleController, std::string>::ids()));
  EXPECT_EQ(typesOf(BattleAreaType::dic()), (Makers<BaseBattleArea, std::string>::ids()));
}

TEST_F(BattleScripts, SpawnersWorkOnlyWithinTheirTimeWindow) {
  begin(UNITS, controller("monMaker", R"({"afterTime": 1, "beforeTime": 2500, "interval": 1000, "monType": 1001010,
      "level": 2, "mode": 2, "team": 3, "name": "x", "point": "point_team2_back1,point_team2_back2", "hp": 70,
      "canMove": false, "deadBoom": 9})"));
  // At 900 ms, the first interval of 1000 isn't over. By 4900 ms, two intervals have fitted in
  // before the limit of 2500, but not a third.
  run(900);
  EXPECT_TRUE(ground->findMonsByTeam(3).empty());
  run(4000);
  auto made = ground->findMonsByTeam(3);
  ASSERT_EQ(made.size(), 2u);
  EXPECT_TRUE(made[0]->hp() == 70 && made[0]->monVo->name == "x" && !made[0]->moveable && made[0]->buff->deadBoom);
  EXPECT_GT(made[0]->x, 320);
}

TEST_F(BattleScripts, BuffsAffectTheChosenUnitsOnTheField) {
  // Unit 5 isn't on the field, so "all" reaches 4 units, team 2 has 3, and a `randomTarget` of 9
  // is capped at 4. A chance of 1 is certain, whereas 1.5 or no chance at all gives no buff.
  const std::pair<std::string, int> cases[] = {{R"("targetMode": "all", "randomChance": 1)", 4},
                                               {R"("targetMode": "team", "target": "2", "randomChance": 1)", 3},
                                               {R"("targetMode": "mon", "target": "3", "randomChance": 1)", 1},
                                               {R"("targetMode": "all", "randomChance": 1, "randomTarget": 2)", 2},
                                               {R"("targetMode": "all", "randomChance": 1, "randomTarget": 9)", 4},
                                               {R"("targetMode": "all", "randomChance": 1.5)", 0},
                                               {R"("targetMode": "all")", 0}};
  for (auto type : {"buff", "monBuff"})
    for (auto& [choice, expected] : cases) {
      // One para describes the same buff for both types: as `buff`, `num` and `time`, and as
      // `buffFunction` and `buffPara`.
      begin(UNITS, controller(type, "{" + choice + R"(, "interval": 9000, "buff": "def", "num": 7, "time": 900,
                                                     "buffFunction": "buff_def", "buffPara": [7, 900]})"));
      run(100);
      int buffed = 0;
      for (int mid = 1; mid <= 5; ++mid) buffed += unit(mid)->all_def() == 7;
      EXPECT_EQ(buffed, expected) << type << choice;
    }
}

TEST_F(BattleScripts, TriggersFireOnceAndRemoveOthersWithTheirId) {
  // At 2 seconds, the first "a" sends event "e" and takes the second "a" with it, so unit 5
  // doesn't join and 4 monsters remain. Trigger "b" sends "e" itself, but doesn't fire again, and
  // the unknown unit 77 doesn't keep it from starting the controller.
  begin(UNITS, R"({"controller": [{"id": "c", "type": "none", "para": {"activited": false}}], "triggers": [
      {"id": "a", "type": "time", "para": {"time": 2}, "effects": [{"type": "event", "para": {"event": "e"}}]},
      {"id": "a", "type": "time", "para": {"time": 2}, "effects": [{"type": "monJoin", "para": {"mid": 5}}]},
      {"id": "b", "type": "event", "para": {"event": "e"}, "effects": [{"type": "event", "para": {"event": "e"}},
          {"type": "buff", "para": {"mid": 77}}, {"type": "startController", "para": {"id": "c"}}]},
      {"id": "d", "type": "monDead", "para": {"mid": "3"}, "effects": [{"type": "unlockWave", "para": {"team": 2, "wave": 2}}]},
      {"id": "e", "type": "monDead", "para": {"mid": 3}, "effects": [{"type": "stopController", "para": {"id": "c"}}]},
      {"id": "f", "type": "waveStart", "para": {"team": 2, "wave": 2},
       "effects": [{"type": "showFace", "para": {"target": "mon", "id": 1, "face": 15, "time": 5000}}]}]})");
  run(1500);
  EXPECT_FALSE(ground->controllers[0]->activited);
  run(3000);
  EXPECT_TRUE(ground->controllers[0]->activited);
  EXPECT_EQ(ground->monsters.size(), 4u);

  // This death fires both "d", whose mid is a text, and "e", whose mid is a number.
  kill(unit(3));
  run(1100);
  EXPECT_FALSE(ground->controllers[0]->activited);
  EXPECT_EQ(ground->findMonsByTeam(2).back(), unit(5));
  for (int mid : {2, 4}) kill(unit(mid));
  run(800);
  EXPECT_EQ(unit(1)->curface, 15);
  EXPECT_TRUE(ground->vo->triggers.empty());
}

TEST_F(BattleScripts, DelayedCastsRespectPausesAndEndWithTheirCaster) {
  for (bool dies : {false, true}) {
    begin(UNITS, R"({"triggers": [{"id": "a", "type": "time", "para": {"time": 0}, "effects": [
        {"type": "monSkill", "para": {"mid": 2, "skill": 1, "startShow": 0, "delay": 1000}}]}]})");
    // 500 + 300 ms of battle time are less than the delay of 1000, because the pause doesn't
    // count. The last 400 ms bring the sum to 1200, so the cast happens unless the caster has
    // died.
    run(500);
    pauseFor(2000);
    run(300);
    EXPECT_TRUE(unit(2)->buff->get_stun() && unit(3)->all_atk() == 100);
    if (dies) kill(unit(2));
    run(400);
    EXPECT_FALSE(ground->paused);
    EXPECT_EQ(unit(3)->all_atk() > 100, !dies);
    // The record turns the show off for this cast alone; afterwards the skill has its own setting
    // again.
    EXPECT_TRUE(dies || unit(2)->skill_1->startShow);
  }
}
