/*
 * Checks the values that a monster derives from its own fields, its species' row and the bonuses
 * of its keeper. The tests either build a monster, set its fields directly and ask again, so that
 * results must follow the current fields, or take the monsters of the fixture's login, where
 * bonds, equipment and limits come from the server's record.
 */
#include "game/centers/farm/monster_center.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/model/skin_vo.h"
#include "game/tables/table.h"
#include "support/keeper_test.h"

namespace {
constexpr int BRICK_MONSTER = 7001010, GOLDEN = 7001011;
// Mode 2 is the grown stage. A monster fresh from make is still an egg, with other names and
// pictures.
Ref<MonsterVo> grown(int level = 1) {
  auto mon = make<MonsterVo>(BRICK_MONSTER);
  mon->mode = 2;
  mon->level = level;
  return mon;
}
}  // namespace

using Monster = KeeperTest;

TEST_F(Monster, AddsAllBonusesToItsAttributes) {
  // The keeper's flat attack bonus is part of the sum that affection multiplies: 1.1 × (20 + 12.5
  // + 10 + 3.5 + 2) = 52.8, cut to 52 below. The hp bonus is 0, so that hp shows affection alone:
  // 100 × 1.1 = 110.
  login(R"({"master": {"globalAtk": 2, "globalHp": 0}})");
  auto mon = grown(5);
  mon->tplevel = 1;
  mon->g_atk = 2.4996;  // stored as 2.5
  EXPECT_EQ(mon->atk(), 20 + 12 + 2) << "20 + 2.5 × 5 + 2, rounded down";
  // This bonus counts in whole numbers, so 10.9 adds 10.
  mon->abilityAdd.update(Value::parse(R"({"atk": 10.9, "monsterId": 3})"));
  mon->potential_atk = 3.5;
  mon->feel = 500;
  EXPECT_EQ(mon->atk(), int(1.1 * (20 + 12.5 + 10 + 3.5 + 2)));
  EXPECT_EQ(mon->hp(), 110) << "only affection is added, at most a tenth";
}

TEST_F(Monster, RatesItsGrowthInQuarters) {
  auto mon = grown();
  mon->g_atk = 2;    // the lowest value
  mon->g_hp = 12.5;  // at the beginning of the second quarter
  mon->g_dex = 4;
  // A range without width can't be divided into quarters, so the rating is the lowest.
  mon->g_def = 1;  // minimum and maximum are equal
  mon->buildQuality();
  EXPECT_EQ(mon->quality_atk, 1);
  EXPECT_EQ(mon->quality_hp, 2);
  EXPECT_EQ(mon->quality_dex, 4);
  EXPECT_EQ(mon->quality_def, 1);
  // The mean of the four ratings: (1 + 2 + 4 + 1) / 4 = 2.
  EXPECT_DOUBLE_EQ(mon->qualityNum, 2);
  EXPECT_EQ(mon->quality, 2);
  mon->g_dex = 9;  // above the maximum, as if the species' row had been changed since
  mon->buildQuality();
  EXPECT_EQ(mon->quality_dex, 4);
}

TEST_F(Monster, GrowsWithElapsedTime) {
  auto mon = make<MonsterVo>(BRICK_MONSTER);
  EXPECT_EQ(mon->checkMode(), 0) << "growth hasn't started, so no time is enough";
  mon->timeStart = 1700000000;
  for (auto [second, stage] : {std::pair{99, 0}, {100, 1}, {299, 1}, {300, 2}}) {
    clock(1700000000 + second);
    EXPECT_EQ(mon->checkMode(), stage) << second;
  }
  // checkMode only reports the stage and leaves mode at 0, so the next stage is still the one due
  // at second 100: 100 - 300 = -200.
  EXPECT_EQ(mon->timeToNextModeLeft(), -200) << "the next stage is overdue";
  EXPECT_EQ(mon->timeToComplete(), 0);
}

TEST_F(Monster, ShowsItsCostumeOnlyWhenGrown) {
  auto mon = grown();
  mon->skin = GOLDEN;
  EXPECT_EQ(mon->getImg("2"), "data/img/monster/q/7001011_q_2.png");
  EXPECT_EQ(mon->getImg("0"), "data/img/monster/q/7001010_q_0.png");
  EXPECT_EQ(mon->getCurFix()["x"].whole(), 30);
  EXPECT_EQ(mon->atk_type(), 12);
  EXPECT_FALSE(mon->isFlying());
  EXPECT_EQ(mon->name(), "砖团");
  EXPECT_EQ(mon->shortName(), "砖");
  mon->skin = 0;
  EXPECT_TRUE(mon->isFlying());
  EXPECT_TRUE(mon->isShooter());
  mon->nicName = "小砖";
  EXPECT_EQ(mon->shortName(), "小砖");

  EXPECT_EQ(make<SkinVo>(GOLDEN)->getAbilityDes(), "攻击+6<br/>生命+40");
  // Costume 0 stands for the species' original look: no bonus, and a picture named after the
  // species.
  auto first = make<SkinVo>(0, BRICK_MONSTER);
  EXPECT_EQ(first->getAbilityDes(), "无");
  EXPECT_EQ(first->cgImg(), "data/img/monster/l/7001010_l_0.png");
  EXPECT_EQ(first->cardImg(), "data/img/monster/skincard/skincard_0.png");
}

TEST_F(Monster, HidesTheNamesOfUnknownSpecies) {
  auto egg = make<MonsterVo>(1001010), stranger = make<MonsterVo>(BRICK_MONSTER);
  EXPECT_EQ(egg->name(), egg->table().name + "的蛋");
  EXPECT_EQ(stranger->name(), "未知蛋");
  EXPECT_EQ(stranger->desName(), "砖团的蛋");
  stranger->mode = 1;
  EXPECT_EQ(stranger->name(), "未知的幼年魔物");
}

TEST_F(Monster, BreakthroughsRaiseSkillLevels) {
  auto mon = grown();
  std::vector<std::pair<int, int>> one, two;
  for (mon->tplevel = 0; mon->tplevel <= 4; ++mon->tplevel) {
    mon->skill_2 = 0;
    // With one skill, each breakthrough raises it. With two, they take turns, beginning with the
    // first: 1/1, 2/1, 2/2, 3/2, 3/3.
    one.push_back({mon->skill_1_lv(), 0});
    mon->skill_2 = 4;
    two.push_back({mon->skill_1_lv(), mon->skill_2_lv()});
  }
  EXPECT_EQ(one, (std::vector<std::pair<int, int>>{{1, 0}, {2, 0}, {3, 0}, {4, 0}, {5, 0}}));
  EXPECT_EQ(two, (std::vector<std::pair<int, int>>{{1, 1}, {2, 1}, {2, 2}, {3, 2}, {3, 3}}));
}

TEST_F(Monster, BreakthroughsAcceptItsSpeciesAndTwoSpecialOnes) {
  constexpr int FOUR_STARS = 4018010, FIVE_STARS = 5022010;
  MonsterCenter::Monsters foods;
  for (int type : {FOUR_STARS, FIVE_STARS, 9001010, 9001020}) foods.push_back(make<MonsterVo>(type));
  // The species itself and both special monsters count one each, the other species nothing; for
  // FIVE_STARS one special monster drops out.
  EXPECT_EQ(MonsterCenter::getIns()->getTPExp(foods, FOUR_STARS), 3);
  EXPECT_EQ(MonsterCenter::getIns()->getTPExp(foods, FIVE_STARS), 2)
      << "one of these monsters only helps species with less than five stars";
}

TEST_F(Monster, AccumulatesALimitedNumberOfGifts) {
  auto mon = grown();
  int64_t now = 1700000100, apart = GameMath::monGiftTime(), most = GameMath::monGiftMax();
  mon->giftTime = now - apart + 1;
  EXPECT_FALSE(mon->canGift());
  mon->giftTime = now - apart * most * 3;
  EXPECT_TRUE(mon->canGift());
  // canGift has a side effect: it moves giftTime forward, so that no more than the allowed number
  // of gifts is waiting.
  EXPECT_EQ(mon->giftTime, now - apart * most);
}

TEST_F(Monster, ChoosesDialogueByAffection) {
  // Text comparison makes the lines up to _5_3 exist and _5_4 missing. The hook is static, so it's
  // cleared below, which also tests the choice without one.
  MonsterVo::hasScript = [](const std::string& name) { return name < "m7001010_5_4"; };
  auto mon = grown();
  mon->feel = 250;
  std::set<std::string> said;
  for (int i = 0; i < 100; ++i) said.insert(mon->getCurTalk());
  EXPECT_EQ(said, (std::set<std::string>{"m7001010_5_1", "m7001010_5_2", "m7001010_5_3"}));
  MonsterVo::hasScript = nullptr;
  mon->feel = 0;
  EXPECT_EQ(mon->getCurTalk(), "m7001010_1_1");
}

TEST_F(Monster, ReadsTheServersRecord) {
  auto mon = Master->monsters[0], other = Master->monsters[1];
  EXPECT_DOUBLE_EQ(mon->g_atk, 2.415);
  EXPECT_TRUE(mon->entangle);
  EXPECT_EQ(mon->entangleSkill.at(1), "atk1");
  EXPECT_EQ(mon->skinVo->typeId, 1001011);
  EXPECT_EQ(mon->allAdd("atk"), 10);
  EXPECT_EQ(other->tplevel, 4) << "the level is limited to the highest in the table";
  EXPECT_FALSE(other->skinVo);
  EXPECT_TRUE(other->isLock());
  EXPECT_EQ(mon->getEquipTypes(), std::vector{40101});
  EXPECT_EQ(mon->equipType("atk", "atkPoiType"), 2);

  auto monsters = MonsterCenter::getIns();
  EXPECT_TRUE(monsters->canEntangle(*mon));
  EXPECT_FALSE(monsters->canEntangle(*Master->monsters[3])) << "another monster of this species already has a bond";
  EXPECT_EQ(monsters->taskHasMonster(1001010, 2), std::vector{Master->monsters[3]});
  EXPECT_FALSE(mon->canRemove());
}

TEST_F(Monster, CopiesDontChangeTheOriginal) {
  auto mon = Master->monsters[0], copy = mon->clone();
  // Both objects share an id, but the bonuses must be copied too, or a change to the copy would
  // show in the original.
  copy->localLevelUp();
  copy->abilityAdd.atk = 99;
  EXPECT_EQ(mon->level, 5);
  EXPECT_EQ(mon->allAdd("atk"), 10);
  EXPECT_EQ(copy->id, mon->id);
}

TEST_F(Monster, CalculatesItsPowerRating) {
  Master->globalAdd = {};
  auto mon = grown();
  EXPECT_EQ(GameMath::zl_monVo(*mon), 100 + 5 * 10 + 10 * 5 + 10 * 20);
  mon->abilityAdd.update(Value::parse(R"({"crit": 2.9, "deadBoom": 3, "apCostSave": 5})"));
  EXPECT_EQ(GameMath::zl_monVo(*mon), 400 + 2 * 30 + 4);
  EXPECT_EQ(GameMath::zl_atk(10, 800), 170);
  EXPECT_EQ(GameMath::zl_atk(10, 3200), 60);
}
