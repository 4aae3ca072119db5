/*
 * Runs the controllers that a unit's JSON can name and checks what they do to units, targets and
 * damage. beginWith() starts a fight in which unit 1 carries the controller under test; timed ones
 * are then checked shortly before and after they are due. Calling it again replaces the fight, so
 * units from the earlier one must not be used afterwards.
 */
#include "battle/fight.h"
#include "framework/frames/bit_movie_clip.h"

namespace {
class UnitControllers : public Fight {
 protected:
  // Unit 1 stands at x 300 and has the controller `type`. `others` are further units.
  void beginWith(const std::string& type, const std::string& para, const std::string& others = {},
                 const std::string& own = {}) {
    // The unknown type in front must not keep the next controller from working. `own` goes in
    // before "controller" and therefore has to end with a comma; `others` needs none at either
    // end.
    begin(R"([{"mid": 1, "x": 300, )" + own + R"("controller": [{"type": "unheard of"}, {"type": ")" + type +
          R"(", "para": )" + para + "}]}" + (others.empty() ? "" : ", ") + others + "]");
  }
};
}  // namespace

TEST_F(UnitControllers, ActOneIntervalAfterTheirLatestStartAndNotInPauses) {
  beginWith("hp", R"({"interval": 1000, "hp": -30.7})", {}, R"("def": 500, )");
  run(900);
  // Restarting at 900 moves the first action from 1000 to 1900 ms, so at 1800 nothing has happened
  // yet. The paused 3000 ms don't count.
  unit(1)->startController();
  run(900);
  pauseFor(3000);
  EXPECT_EQ(unit(1)->hp(), 1000);
  run(150);
  // Of the 30.7 only 30 are taken, and the defence of 500 doesn't lessen them.
  EXPECT_EQ(unit(1)->hp(), 970);
  run(1050);
  EXPECT_EQ(unit(1)->hp(), 940);
}

TEST_F(UnitControllers, AffectOnlyTheUnitWithTheGivenId) {
  const char* other = R"({"mid": 2, "x": 500}, {"mid": 3, "team": 1, "x": 100})";
  beginWith("hp", R"({"interval": 100, "hp": -5, "mid": 77})", other);
  run(150);
  EXPECT_EQ(unit(1)->hp() + unit(2)->hp(), 2000);

  beginWith("buff", R"({"interval": 100, "mid": 2, "buff": "def", "num": 7, "time": 500})", other);
  run(150);
  EXPECT_EQ(std::pair(unit(1)->all_def(), unit(2)->all_def()), std::pair(0, 7));

  beginWith("buffMon", R"({"interval": 100, "mid": 2, "func": "buff_hps", "para": [-20, 5000],
                           "mov": ["mov.BuffPoi", "hps", 5000]})",
            other);
  int children = unit(2)->childCount();
  // The interval passes several times in 600 ms, yet unit 2 loses 20 only once and gains only one
  // child.
  run(600);
  EXPECT_EQ(unit(2)->hp(), 980);
  EXPECT_EQ(unit(2)->childCount(), children + 1);

  beginWith("lockTarget", R"({"mid": 3})", other);
  run(1050);
  EXPECT_EQ(unit(1)->targetMon, unit(3));
}

TEST_F(UnitControllers, AurasHurtEnemiesOrHealAlliesWithinTheirArea) {
  const char* around =
      R"({"mid": 2, "team": 1, "x": 419}, {"mid": 3, "team": 1, "x": 180}, {"mid": 4, "x": 240, "y": 700},
                          {"mid": 5, "team": 1, "x": 360, "y": 700})";
  auto life = [&] { return std::vector{unit(1)->hp(), unit(2)->hp(), unit(3)->hp(), unit(4)->hp(), unit(5)->hp()}; };
  beginWith("hpArea", R"({"interval": 100, "area": 120, "hp": -20})", around);
  run(150);
  // The edge itself is outside: unit 2 is 119 away and hurt, unit 3 is 120 away and isn't. Unit 5
  // is 60 across and 100 down, about 117 in a straight line, and stays unhurt, while the healing
  // below reaches unit 4 at the same distance.
  EXPECT_EQ(life(), (std::vector{1000, 980, 1000, 1000, 1000}));

  beginWith("hpArea", R"({"interval": 100, "area": 120, "hp": 20})", around);
  // Wounded first, so that there is something to heal. Unit 1 is expected not to heal itself.
  for (auto one : ground->monsters) wound(one, 500);
  run(150);
  EXPECT_EQ(life(), (std::vector{500, 500, 500, 520, 500}));
}

TEST_F(UnitControllers, DamageFactorsForElementsOverrideThoseForSpecies) {
  beginWith("fixHurt", R"({"type": {"1001010": 1.5, "1001030": 9}, "element": {"1": 0.5}})",
            R"({"mid": 2, "team": 1, "x": 100}, {"mid": 3, "type": 1001030, "team": 1, "x": 500})", R"("def": 500, )");
  unit(3)->monVo->element = 0;  // not set, as for a keeper's monster: the element of its species counts
  // For unit 2 the factor of its species counts, 100 * 1.5. For unit 3 the element's 0.5 replaces
  // the 9 instead of multiplying with it, which would give 450.
  EXPECT_EQ(unit(1)->beHurt(DamageType::SKILL, unit(2), 100), 150);
  EXPECT_EQ(unit(1)->beHurt(DamageType::SKILL, unit(3), 100), 50);
  EXPECT_EQ(unit(1)->beHurt(DamageType::SKILL, nullptr, 100), 100);
}

TEST_F(UnitControllers, ShowFacesWhenTriggeredAndAurasAfterTheEntrance) {
  beginWith("showFace", R"({"when": "hurt", "face": 15, "chance": 1})");
  wound(unit(1), 1);
  EXPECT_EQ(unit(1)->curface, 15);

  beginWith("showFace", R"({"when": "born", "face": 12, "delay": 500})");
  run(400);
  EXPECT_EQ(unit(1)->curface, 0);
  run(200);
  EXPECT_EQ(unit(1)->curface, 12);

  beginWith("buffMovie", R"({"mov": "mov.BuffAtk", "type": "aura", "time": 300000, "scale": 1, "fps": 30})", {},
            R"("joinAction": "flyDown", "joinTime": 1, )");
  run(3000);
  auto aura = unit(1)->buff->addBuffMov("mov.BuffDef", "aura", 0, {.scale = 3});
  EXPECT_EQ(std::pair(aura->scaleX, aura->alpha), std::pair(1.0, 1.0));
}

TEST_F(UnitControllers, SpawnersCreateTheGivenUnitsBesideThemselves) {
  beginWith("monMaker", R"({"interval": 500, "monType": 1001010, "level": 3, "mode": 2, "team": 3, "oscale": 2,
                            "floatX": 200, "floatY": 100, "hp": 500, "hpMax": 800, "atk": 9})");
  run(550);
  auto made = ground->findMonsByTeam(3);
  ASSERT_EQ(made.size(), 1u);
  auto& its = *made[0]->monVo;
  EXPECT_EQ((std::vector{its.hp, its.hpMax, its.atk, its.level}), (std::vector{500, 800, 9, 3}));
  EXPECT_EQ(made[0]->place(), (Point{500, 700}));
  EXPECT_DOUBLE_EQ(made[0]->oscale, 2 * BattleMon::OSCALE);
  EXPECT_EQ(ground->findMonByMid(its.mid), made[0]);
}

TEST_F(UnitControllers, SkillSequencesIgnoreActionPointsAndMissingSkills) {
  // The unit has only skill 1. The missing skill 2 still takes its wait, so skill 1 is cast at
  // about 500 + 1000 ms and, as the next round follows at once, again at about 2500.
  beginWith("skill", R"({"startTime": 500, "skill": [2, 1], "times": [1000]})");
  give(unit(1), 22).startShow = false;
  unit(1)->teamVo->ap = 0;
  run(1400);
  EXPECT_EQ(unit(1)->all_atk(), 100);
  run(200);
  EXPECT_GT(unit(1)->all_atk(), 100);
  run(900);
  EXPECT_GT(unit(1)->skill_1->cder.passTime(), 900);
  run(200);
  EXPECT_LT(unit(1)->skill_1->cder.passTime(), 200);
}

TEST_F(UnitControllers, SkillSequencesPauseBetweenRoundsOnlyWithoutWaits) {
  for (auto [wait, expected] : {std::pair(100, 18), std::pair(0, 2)}) {
    beginWith("skill", R"({"startTime": 0, "skill": [1], "times": [)" + std::to_string(wait) + "]}");
    auto& skill = give(unit(1), 22);
    skill.startShow = false;
    int casts = 0;
    for (int frame = 0; frame < 120; ++frame) {
      ground->loop->step();
      // Right after a cast no time has passed, so this counts casts. Without waits, a pause
      // between the rounds keeps the skill from being cast in frame after frame.
      casts += skill.cder.passTime() == 0;
    }
    EXPECT_EQ(casts, expected) << wait;
  }
}

TEST_F(UnitControllers, RoutesStopBeforeAMissingPoint) {
  beginWith("monSteps", R"({"startTime": 100, "times": [200, 200, 200], "addSpd": 0.5, "addSpdTime": 100,
                            "points": ["point_team1_fore1", "nowhere", "point_team2_fore1"]})");
  run(150);
  auto first = unit(1)->targetPoint;
  ASSERT_TRUE(first);
  EXPECT_NEAR(first->x, ground->vo->mapPoints["point_team1_fore1"]["x"].num(), 60);
  // addSpd 0.5 raises the usual speed of 2 by half.
  EXPECT_DOUBLE_EQ(unit(1)->all_movespd(), 3);
  run(1000);
  EXPECT_EQ(unit(1)->targetPoint, first);
}

TEST_F(UnitControllers, DyingUnitsHurtOrConfuseUnitsAroundThem) {
  beginWith("deadBoom", R"({"w": 150, "h": 100, "exceptTeam": 2, "atk": 5000})",
            R"({"mid": 2, "x": 380}, {"mid": 3, "team": 1, "x": 200}, {"mid": 4, "team": 1, "x": 100})");
  // Unit 3 is 100 away and within the "w" of 150, unit 4 is 200 away. No frame is stepped after
  // the kill, so the effect has to happen within it.
  kill(unit(1));
  EXPECT_EQ((std::vector{unit(2)->hp(), unit(3)->hp(), unit(4)->hp()}), (std::vector{1000, 0, 1000}));

  beginWith("hunluanBoom", R"({"w": 150, "h": 100, "exceptTeam": -1, "time": 3000, "atk": 50})",
            R"({"mid": 2, "team": 3, "x": 380}, {"mid": 3, "team": 1, "x": 200}, {"mid": 4, "team": 1, "x": 100})");
  kill(unit(1));
  for (int mid : {2, 3}) EXPECT_TRUE(unit(mid)->buff->get_bosou() && unit(mid)->all_atk() == 50);
  EXPECT_EQ(unit(2)->hp(), 1000) << "a confused unit without allies has nobody to fight with";
  EXPECT_LT(unit(3)->hp(), 1000);
  EXPECT_EQ(unit(3)->targetMon, unit(4));
}
