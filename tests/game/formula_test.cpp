/*
 * Compares the game's formulas with results worked out by hand: damage and other fight values,
 * limits by level, experience, element texts, calendar days and limited offers. The functions are
 * called directly, without requests to a server. Random damage is judged by the extremes of many
 * rolls, and the calendar tests fix the time zone first and reset it at the end, because the
 * offset is shared by all tests.
 */
#include "game/model/explore_area_vo.h"
#include "game/model/game_math.h"
#include "game/model/monster_element.h"
#include "game/model/qel_calendar.h"
#include "game/rules/trade.h"
#include "game/tables/trade_rows.h"
#include "support/keeper_test.h"

using Formulas = KeeperTest;

TEST_F(Formulas, DamageLiesInItsRange) {
  struct Case {
    int dex, targetDex, def;
    double reduction, least, most;
  };
  double perAtk = GameMath::countDamagePerAtk(), perDef = GameMath::countGuardPerDef();
  // With equal dex the factor lies between 0.8 and 1.2. An advantage leaves only the upper part of
  // that range, a disadvantage only the lower part.
  for (auto& c : {Case{50, 50, 0, 0, .8, 1.2}, Case{200, 50, 0, 0, 1.1, 1.2}, Case{0, 500, 0, 0, .8, .9},
                  Case{50, 50, 100, 0.5, .8, 1.2}}) {
    double guard = c.def * perDef;
    int least = 1 << 30, most = 0;
    for (int i = 0; i < 3000; ++i) {
      int d = GameMath::damage(1000, c.dex, c.targetDex, c.def, c.reduction);
      least = std::min(least, d), most = std::max(most, d);
    }
    // The guard is subtracted before the reduction is applied. The lowest damage faces the full
    // guard, the highest only three quarters of it.
    double low = (1000 * perAtk * c.least - guard) * (1 - c.reduction);
    double high = (1000 * perAtk * c.most - .75 * guard) * (1 - c.reduction);
    EXPECT_GE(least, int(low));
    EXPECT_LE(most, int(high) + 1);
    EXPECT_LT(least, low + (high - low) * .05) << "the damage covers the whole range";
    EXPECT_GT(most, high - (high - low) * .05);
  }
  // A hit deals at least 1, even if the guard exceeds the attack or the reduction is 100%.
  EXPECT_EQ(GameMath::damage(10, 0, 0, 5000), 1);
  EXPECT_EQ(GameMath::damage(1000, 0, 0, 0, 1), 1);
}

TEST_F(Formulas, CalculatesSpeedCritAndThornDamage) {
  EXPECT_EQ(GameMath::addAtkSpdByDex(5), -3);
  EXPECT_EQ(GameMath::addAtkSpdByDex(1), 0);
  // Half of dex is rounded and taken as hundredths: 137 / 2 = 68.5 becomes 69, or 0.69.
  EXPECT_DOUBLE_EQ(GameMath::addMovSpdByDex(137), .69);
  EXPECT_DOUBLE_EQ(GameMath::addMovSpdByDex(29), .15) << "one half is rounded up";
  EXPECT_DOUBLE_EQ(GameMath::critByDex(5, 140, 100), .02 + .05 + 10 / 130.0);
  // With less dex than the target, only the base of 0.02 and the crit of 5% remain.
  EXPECT_DOUBLE_EQ(GameMath::critByDex(5, 100, 103), .07);
  EXPECT_EQ(GameMath::pveThornDmg(1, 1), 1);
  // The expected value is an integer division: 100000 / 600 = 166.
  EXPECT_EQ(GameMath::pveThornDmg(1000, 100), 1000 * 100 / 600);
}

TEST_F(Formulas, UnlocksTeamPositionsByLevel) {
  auto& rows = Table::team_info.battleTeam;
  int third = rows[2]["level"].whole(), fourth = rows[3]["level"].whole();
  EXPECT_EQ(GameMath::getStageNumByLevel(third - 1), 2);
  EXPECT_EQ(GameMath::getStageNumByLevel(third), 3);
  EXPECT_EQ(GameMath::getStageNumByLevel(fourth), 4);
  // The maximum stops growing at the limit from the table, however high the level.
  EXPECT_EQ(GameMath::tiMaxByLevel(1000), Table::game_setting.tiTotalMax);
}

TEST_F(Formulas, ExpeditionsGiveMoreExperienceToLowerLevelMonsters) {
  auto area = make<ExploreAreaVo>("1");
  auto& row = area->table();
  // The argument is a difference in levels. Experience rises evenly between the two limits of the
  // row and stays at a limit outside its range.
  EXPECT_EQ(area->monExp(-3), row.monExpMin);
  EXPECT_EQ(area->monExp(int(row.dlevel) / 2), (row.monExpMin + row.monExpMax) / 2);
  EXPECT_EQ(area->monExp(50), row.monExpMax);
}

TEST_F(Formulas, ElementTipsListStrengthsAndWeaknesses) {
  EXPECT_EQ(MonsterElement::getElementTip(1), "水属性<br/>克制火属性<br/>被地属性克制");
  EXPECT_EQ(MonsterElement::getElementTip(5), "无属性<br/>不克制任何属性<br/>不被任何属性克制");
}

TEST_F(Formulas, DaysEndAtLocalMidnight) {
  constexpr int64_t MIDNIGHT = 1700006400000 - 8 * 3600000LL;  // in UTC+8
  QelCalendar::GLOBAL_TIMEOFFSET = QelCalendar::TIMEOFFSET_CN;
  EXPECT_EQ(QelCalendar::getDayNumber(MIDNIGHT) - QelCalendar::getDayNumber(MIDNIGHT - 1), 1);
  // 600 milliseconds before midnight, the result is a full second, given in milliseconds.
  EXPECT_EQ(QelCalendar::leftTomorrowSecond(MIDNIGHT - 600), 1000) << "the rest of the current second is included";
  EXPECT_TRUE(QelCalendar::checkInTime(3600, 7200, MIDNIGHT / 1000 + 3601));
  // The start of the period doesn't belong to it: 3600 is outside, 3601 is inside.
  EXPECT_FALSE(QelCalendar::checkInTime(3600, 7200, MIDNIGHT / 1000 + 3600));
  clock(MIDNIGHT / 1000);
  EXPECT_EQ(QelCalendar::getDayNumber(), QelCalendar::getDayNumber(MIDNIGHT));
  QelCalendar::GLOBAL_TIMEOFFSET = -1;
  EXPECT_EQ(QelCalendar::getDayArrayByMonth(1900, 2).size(), 29u);
  EXPECT_EQ(QelCalendar::getMonthInt("十二月"), 12);
  // An unknown month name gives 0, which is no valid month.
  EXPECT_EQ(QelCalendar::getMonthInt("闰月"), 0);
}

TEST_F(Formulas, LimitedOffersAppearByDateAndAccountAge) {
  QelCalendar::GLOBAL_TIMEOFFSET = QelCalendar::TIMEOFFSET_CN;
  PayRow festive, first;
  festive.month = 11, festive.day = 16;
  first.beforeDay = 1;
  std::string offers;
  // The festive offer appears on its date only, which is the second round. beforeDay = 1 keeps the
  // other offer open on the first day and the one after it.
  for (int day = 0; day < 4; ++day) {
    clock(1700000000 + day * 86400);  // from the 15th, the keeper's first day
    offers += onOffer(festive) ? "festive " : "- ";
    offers += onOffer(first) ? "first, " : "-, ";
  }
  QelCalendar::GLOBAL_TIMEOFFSET = -1;
  EXPECT_EQ(offers, "- first, festive first, - -, - -, ");
}
