/*
 * Checks what happens outside the town: the log of exploring teams, bosses with their hours and
 * rewards, the weekly arena and the leaderboards. Objects are fed with a server record or with
 * fields set directly, and where time matters they are asked under a clock that the test sets. The
 * log is computed from the team's random numbers, so the same record has to give the same events
 * each time it's built.
 */
#include <algorithm>

#include "game/centers/adventure/boss_center.h"
#include "game/centers/adventure/pve_center.h"
#include "game/model/battle/battle_mon_vo.h"
#include "game/model/boss_vo.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_story_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/pve_chara_data_vo.h"
#include "game/model/pve_info_vo.h"
#include "game/model/qel_calendar.h"
#include "game/model/rank_vo.h"
#include "game/tables/adventure_rows.h"
#include "support/keeper_test.h"

using Outing = KeeperTest;

namespace {
// buildEvents works from the team and its area, so both are set before the call.
Ref<ExploreStoryVo> logOf(const Ref<ExploreTeamVo>& team) {
  auto story = make<ExploreStoryVo>();
  story->team = team;
  story->area = make<ExploreAreaVo>(team->area);
  story->buildEvents();
  return story;
}
}  // namespace

TEST_F(Outing, SeedsAreFractions) {
  auto team = make<ExploreTeamVo>();
  team->randoms = {0.25, 0.5, 0.75};
  // These values fit the fraction of n × randoms[n % 3]: 3 × 0.25 = 0.75, 1 × 0.5 = 0.5, 2 × 0.75
  // = 1.5, which leaves 0.5, and 0 × 0.25 = 0.
  EXPECT_DOUBLE_EQ(team->getSeed(3), 0.75);
  EXPECT_DOUBLE_EQ(team->getSeed(1), 0.5);
  EXPECT_DOUBLE_EQ(team->getSeed(2), 0.5);
  EXPECT_DOUBLE_EQ(team->getSeed(0), 0);
}

TEST_F(Outing, SameSeedsGiveTheSameLog) {
  login(R"({"exploreTeams": [{"id": 1, "area": "1", "status": 1, "endTime": 1700003600000, "monsters": "11,12,14",
    "random": "0.137,0.291,0.773", "rewardResult": "{\"items\":[{\"id\":1,\"typeId\":71001,\"num\":2},{\"id\":2,\"typeId\":20015,\"num\":2},{\"id\":3,\"typeId\":71002,\"num\":1}],\"monsters\":[{\"id\":5,\"typeId\":1001040,\"mode\":2}]}"}]})");
  auto team = Master->exploreTeams[0];
  int64_t start = team->startTime();
  auto one = logOf(team), two = logOf(team);
  ASSERT_EQ(one->rewards.size(), 3u) << "egg shells don't appear in the log";
  // The loop indexes both logs, so a different length has to stop the test here.
  ASSERT_EQ(one->events.size(), two->events.size());
  for (size_t i = 0; i < one->events.size(); ++i) {
    auto &a = one->events[i], &b = two->events[i];
    EXPECT_EQ(std::tie(a.time, a.text, a.monId, a.face, a.itemFlag),
              std::tie(b.time, b.text, b.monId, b.face, b.itemFlag));
  }
  EXPECT_EQ(one->events[0].time, start + 5);
  EXPECT_EQ(one->events[0].monId, 11);
  // Seed 2 takes the third number: 2 × 0.773 = 1.546, of which the fraction counts.
  EXPECT_EQ(one->events[1].monId, 14) << "the random number for seed 2 is 0.546";
  EXPECT_EQ(one->events.back().time, team->endTime - 6);

  // Without an argument, makeItem and makeText go up to the present time; with true they cover the
  // whole outing.
  EXPECT_TRUE(one->makeItem().empty());
  EXPECT_EQ(one->makeItem(true).size(), 3u);
  auto reward = std::ranges::find(one->events, 0, &ExploreStoryEventVo::itemFlag);
  clock(reward->time);
  auto shown = one->makeText();
  EXPECT_NE(shown.find("泥巴"), std::string::npos);
  EXPECT_TRUE(one->makeItem().empty()) << "the item is mentioned now, and can be collected a second later";
  clock(reward->time + 1);
  EXPECT_EQ(one->makeItem().size(), 1u);
  EXPECT_EQ(one->makeText(true).find("Name}"), std::string::npos) << "all placeholders for names are replaced";
  EXPECT_NE(one->makeText(true).find(Master->monsters[0]->name() + "："), std::string::npos);
}

TEST_F(Outing, LogIsEmptyIfAMonsterIsMissing) {
  auto team = Master->exploreTeams[0];
  // 404 is nobody's id. One missing monster is enough to leave the whole log empty, though the
  // other two exist.
  team->monsters = {11, 404, 14};
  auto story = logOf(team);
  EXPECT_TRUE(story->events.empty());
  EXPECT_EQ(story->makeText(true), "");
}

TEST_F(Outing, MonstersWithoutTheirOwnTextUseAnother) {
  ExploreStoryVo log;
  EXPECT_NE(log.getMonText(*make<MonsterVo>(1001020), &ExploreTextRow::tired, "ld"), "...")
      << "this monster's row has no such text, so another is used";
  EXPECT_NE(log.getMonText(*make<MonsterVo>(997001), &ExploreTextRow::tired, "mb"), "...")
      << "this monster has no row, so another text is used";
}

TEST_F(Outing, BossesFollowTheirHoursAndCountAttempts) {
  auto boss = make<BossVo>();
  // The server's times are in milliseconds and the clock is in seconds, so the boss is there from
  // 1700001000 to 1700002000.
  boss->setData(Value::parse(R"({"bossId": "1001", "name": "大潮", "totalHp": 1000, "currentHp": 600,
    "startTime": 1700001000000, "endTime": 1700002000999})"));
  int cd = boss->cd(), most = boss->maxNum();
  clock(1700000999);
  EXPECT_TRUE(boss->needPreNotice() && !boss->needNotice() && !boss->isShow());
  clock(1700001000);
  EXPECT_TRUE(!boss->needPreNotice() && boss->needNotice() && boss->isShow());
  EXPECT_EQ(boss->notice().find("{name}"), std::string::npos);
  clock(1700002001);
  EXPECT_TRUE(boss->isOver());
  EXPECT_FALSE(boss->isShow()) << "the keeper hasn't hunted this boss";
  boss->setHuntInfo(Value::parse(R"({"huntTime": 1700001500000, "getReward": 0})"));
  EXPECT_TRUE(boss->isShow()) << "the reward hasn't been collected yet";

  // Two and a half cooldowns have passed: two attempts are ready, unless the maximum is lower, and
  // the rest of the third cooldown remains. Writing cd - cd / 2 also holds for an odd cd: with 5,
  // 12 seconds have passed and 3 are left until 15.
  boss->huntTime = 1700002001 - cd * 2 - cd / 2;
  EXPECT_EQ(boss->getLeftNum(), std::min(2, most));
  EXPECT_EQ(boss->cdLeft(), cd - cd / 2);
  // A huntTime of 0 means that the boss was never hunted, so all attempts are ready.
  boss->huntTime = 0;
  EXPECT_EQ(boss->getLeftNum(), most);

  auto& forms = boss->table().battle;
  // 600 of 1000 hp is 0.6, so the first form applies if its threshold is no higher than that.
  EXPECT_EQ(boss->getMode(), forms.get(0).process <= .6 ? 0 : 1);
  // Exactly at a form's threshold, that form begins and its own bar is full.
  boss->showHp = 1000 * forms.get(1).process;
  EXPECT_EQ(boss->getShowMode(), 1);
  EXPECT_DOUBLE_EQ(boss->getShowHpScale(), 1);
  boss->showHp = -1;
  EXPECT_EQ(boss->getShowMode(), 3);
}

TEST_F(Outing, UnclaimedBossRewardsStayUntilTheDayEnds) {
  // leftTomorrowSecond takes and returns milliseconds, so the value is scaled both ways.
  int64_t noon = 1700000000, midnight = noon + QelCalendar::leftTomorrowSecond(noon * 1000) / 1000;
  auto at = [&](double hour) { return midnight + int64_t(hour * 3600); };
  // A boss appears at `from` and disappears at `until`. If the keeper has hunted it, it stays visible for the rest of
  // the day, so that the keeper can collect the reward. `attemptsFrom` (huntTime) is the time since which the keeper's
  // attempts have been accumulating, so it is earlier than the hunt. All times are in hours after midnight.
  struct {
    double from, until, attemptsFrom, now;
    bool waits;
  } rows[] = {{18, 23, 16, 23.5, true},    {18, 23, 16, 24.5, false},  // the next day, the boss is hidden
              {18, 23, -1.5, 23.5, false},                             // the hunt was yesterday
              {19, 24, 17, 24.5, true},  // the same hours, but the device's zone is an hour east
              {-1, 2, -3, 2.5, true},      {-1, 2, -22.5, 2.5, false},  // from 23:00 to 2:00
              {0, 3, -2, 3.5, true},       {10, 24 - 1. / 3600, 20, 24, true}};
  // In the row with -22.5, the attempts date from 1:30 of the day before, so they don't belong to
  // the appearance that began at 23:00. In the last row the boss disappears at 23:59:59 and is
  // looked for at midnight, one second later: it still has to be there.
  for (auto& row : rows) {
    auto boss = make<BossVo>();
    boss->startTime = at(row.from), boss->endTime = at(row.until), boss->huntTime = at(row.attemptsFrom);
    clock(at(row.now));
    EXPECT_EQ(boss->isShow(), row.waits) << row.from << " to " << row.until << ", at " << row.now;
  }
}

TEST_F(Outing, TheArenaRanksByScore) {
  auto info = make<PveInfoVo>();
  EXPECT_FALSE(info->canGetReward());
  for (auto area : {&info->pve_lah, &info->pve_bslm, &info->pve_nslm, &info->pve_lrj}) *area = make<PveAreaInfoVo>();
  info->pve_lah->onData({}, "pve_lah");
  EXPECT_EQ(info->getTopArea(), info->pve_lah);
  info->pve_lrj->onData(Value::parse(R"({"preWeekScore": 300, "num": 2, "score": 99})"), "pve_lrj");
  EXPECT_EQ(info->getTopArea(), info->pve_lrj);
  EXPECT_TRUE(info->canGetReward());
  EXPECT_EQ(info->pveLeftNum(), info->pveMaxNum() - 2);
  // A reward fetched in one area closes it for all: pve_lrj still has last week's score.
  info->pve_bslm->weekRewardGet = true;
  EXPECT_FALSE(info->canGetReward());

  auto lowest = info->pve_lrj->getRankVo();
  EXPECT_EQ(lowest->rankType, "1");
  EXPECT_EQ(lowest->nextName(), PveCenter::getIns()->getRankByScore(Value(lowest->nextScore()).whole())->name());
  // This score lies beyond the top rank's limit; there the next score is an empty text, not a
  // number.
  auto highest = PveCenter::getIns()->getRankByScore(1 << 30);
  EXPECT_FALSE(highest->hasNextRank());
  EXPECT_EQ(highest->nextScore(), "");
}

TEST_F(Outing, ArenaOpponentsAreBuiltFromTheirRecords) {
  auto area = make<PveAreaInfoVo>();
  area->score = 39;
  auto& bot = Table::pve_bot[0];
  auto other = make<PveCharaDataVo>();
  other->onBot(bot, *area);
  EXPECT_EQ(other->pveBattleData->score, 39);
  EXPECT_EQ(other->pveTeamInfo.size(), size_t(Table::team_info.battleTeamMaxNum));
  EXPECT_FALSE(other->masterInfo->roleName.empty());
  EXPECT_GE(other->masterInfo->level, bot.teamData["mons"][0]["level"].whole());
  // A bot's keeper is at least as high as its first monster, so a monster of level 50 would lift
  // the keeper past the limit.
  PveBotRow trained;
  trained.teamData = Value::parse(R"({"numMax": 4, "mons": [{"type": 1001010, "level": 50}]})");
  other->onBot(trained, *area);
  EXPECT_EQ(other->masterInfo->level, GameMath::masterMaxLevel())
      << "the level is limited to the highest that a keeper can have";

  other = make<PveCharaDataVo>();
  other->onData(
      Value::parse(R"({"masterInfo": {"roleName": "阿冬"}, "pveTeamInfo": [0, 9], "pveBattleData": {"score": 7,
    "pveData": "[{\"monsterId\": 9, \"typeId\": 7001010, \"monLevel\": 4, \"monTpLevel\": 2, \"dex\": 137, \"atk\": 50, \"skin\": 7001011, \"equip2TypeId\": 74101, \"atkStun\": 5}]"}})"));
  // The costume's id takes the place of the species' as type, and monTpLevel 2 gives the first
  // skill level 3.
  auto& unit = other->pveBattleData->pveBattleMonVoArray.at(0);
  EXPECT_EQ(unit["type"].whole(), 7001011);
  EXPECT_EQ(unit["teamPos"].whole(), 4) << "the monster has the second position";
  EXPECT_EQ(unit["spd_atk"].whole(), 1600 - 102);
  EXPECT_EQ(unit["atk"].whole(), 50);
  EXPECT_EQ(unit["skill_1_lv"].whole(), 3);
  EXPECT_EQ(unit["atkStunType"].whole(), 2);
  auto fighter = make<BattleMonVo>();
  fighter->buildByObject(unit);
  EXPECT_EQ(fighter->atkStunTime, 2) << "the stun is as long as that of the keeper's own monsters";
}

TEST_F(Outing, LeaderboardsHideTheLowDigits) {
  RankVo rank;
  rank.onData(Value::parse(R"({"myIndex": 7, "myRankData": {"roleName": "小满", "score": 123400000000000567},
    "rankDatas": [{"score": 99999999999999999}, {"score": "500000000000000000"}]})"));
  // The point is the score divided by 10^14 and cut: 123400000000000567 gives 1234.
  // 99999999999999999 gives 999, while as a double it would become 10^17 and give 1000.
  EXPECT_EQ(rank.myData->point, 1234);
  EXPECT_EQ(rank.myData->rank, 7);
  EXPECT_EQ(rank.datas[0]->point, 999) << "the value is exact, although a double would round it up";
  EXPECT_EQ(rank.datas[1]->rank, 2);
  EXPECT_EQ(RankType::rankName("rank_boss_1001"), "积分");
}
