// Tests rules of the centres for the keeper, the ranch and the bag. Other tests only check that the records of game and
// server are equal afterwards, which doesn't cover these rules.
#include "game/centers/farm/lib_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/bag_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "game/net/net_center.h"
#include "runtime/core/lists.h"
#include "runtime/time/date.h"
#include "support/keeper_test.h"
#include "support/session.h"
#include "ui/start_up.h"

namespace {
// Listens to events in place of the user interface. count() tells how often an event came, while
// left() and joined() write the ids into one text, so that the order of different events can be
// checked too.
struct News : Object {
  void count() { ++heard; }
  void left(int64_t id) { team += "-" + std::to_string(id); }
  void joined(int64_t id) { team += "+" + std::to_string(id); }
  int heard = 0;
  std::string team;
};

using Purse = KeeperTest;
TEST_F(Purse, KeepsValuesInRangeAndNotifiesOncePerFrame) {
  auto news = make<News>();
  QELEvent::ROLE_NUM_CHANGE.subscribe(on<&News::count>(news.get()));
  auto center = MasterCenter::getIns();
  // Adding 0 money or negative experience changes nothing, so it must not cause an event either.
  center->addMoney(0);
  center->addExp(-5);
  Tour::wait(50);
  EXPECT_EQ(news->heard, 0);

  Master->ti = Master->tiMax() - 3;
  // The third argument marks regeneration, which stops at the maximum: three points are missing,
  // so only three of the ten are added.
  center->addTi(10, false, true);
  EXPECT_EQ(Master->ti, Master->tiMax());
  // An ordinary gain may exceed the regeneration maximum and ends at 999.
  center->addTi(3000);
  center->addTi(1, false, true);
  EXPECT_EQ(Master->ti, 999) << "regeneration doesn't lower a value that is above its maximum";
  center->addTi(-2000);
  EXPECT_EQ(Master->ti, 0);
  // Whatever the keeper already owns would push this sum beyond the range of an int, so the centre
  // has to limit it.
  center->addKe(INT32_MAX);
  EXPECT_EQ(Master->ke, INT32_MAX);
  Tour::wait(50);
  // All the changes since the last wait fall into one frame and are reported together.
  EXPECT_EQ(news->heard, 1);
}

using Bag = KeeperTest;
TEST_F(Bag, PaysFromAllEntriesExceptWornEquipment) {
  auto bag = BagCenter::getIns();
  // The seven pieces are spread over entries 504 and 505. Three can be paid from the first, so the
  // second isn't needed.
  EXPECT_EQ(bag->getIdsByType(30001, 3), std::vector<int64_t>{504});
  bag->subNumByType(30001, 5);
  EXPECT_EQ(bag->getNum(30001), 2);
  // Five pieces used up entry 504 and left two in 505. Subtracting more than an entry holds
  // removes it instead of leaving a negative number.
  bag->subNum(505, 9);
  EXPECT_FALSE(bag->getByType(30001));

  // Entries 501 and 502 have the same type, but 501 is worn, so 502 pays.
  EXPECT_EQ(bag->getIdsByType(40101, 1), std::vector<int64_t>{502});
  bag->subNumByType(40101, 1);
  EXPECT_TRUE(bag->getById(501));

  auto shown = make<ItemVo>(1001010, 1);
  shown->id = 600;
  // Items with the same id are merged into one entry. The bag creates its own egg for it, so the
  // object passed in keeps its number of 1.
  bag->addItems({shown, shown, shown});
  EXPECT_EQ(shown->num, 1);
  ASSERT_TRUE(std::dynamic_pointer_cast<EggVo>(bag->getById(600)));
  EXPECT_EQ(bag->getById(600)->num, 3);

  startUserInterface();  // for the toasts
  bag->sell(501);        // refused, because a monster wears this item
  bag->sell(506, 0);     // refused, because the count is invalid
  // Both refusals happen in the game itself, before a request is sent.
  EXPECT_TRUE(NetCenter::getIns()->idle());
}

using Team = KeeperTest;
TEST_F(Team, AllowsOneMonsterPerSpeciesAndNoneOnExpeditions) {
  // The argument is the species of the member to be replaced, or 0 if nobody leaves the team.
  auto candidates = [](int replaced) {
    std::vector<int64_t> ids;
    for (auto& mon : MonsterCenter::getIns()->getTeamSelectMonsters("teamA", replaced)) ids.push_back(mon->id);
    return ids;
  };
  auto teams = TeamCenter::getIns();
  teams->getTeamByTeamName("teamA")->monsters = {11, 0};
  EXPECT_EQ(candidates(0), (std::vector<int64_t>{12}));
  // Monsters 11 and 14 are of the same species, so 14 becomes available only if 11 is the one to
  // be replaced.
  EXPECT_EQ(candidates(1001010), (std::vector<int64_t>{12, 14}));

  EXPECT_TRUE(teams->checkTeamVail());
  MonsterCenter::getIns()->getMonById(11)->inExploreTeam = true;
  EXPECT_FALSE(teams->checkTeamVail());
  // The type tells the reasons apart: 1 for a member on an expedition, 0 for a team that doesn't
  // exist.
  EXPECT_EQ(teams->checkTeamVailType, 1);
  EXPECT_FALSE(teams->checkTeamVail("unheard"));
  EXPECT_EQ(teams->checkTeamVailType, 0);
}

struct Ranch : Session {
  Ranch() : Session("tutored") {}
};

TEST_F(Ranch, EggsFillFreeSlotsOnceAndHatchAutomatically) {
  auto slots = StackCenter::getIns();
  server().failNext("stackService/stackAddMonster", LocalServer::REFUSED);
  // The result is the number of slots for which eggs are on their way, known before the server has
  // replied.
  EXPECT_EQ(slots->autoFillEggToStack(AutoFillEggsMode::TIME_SHORT, done(), nullptr, refused()), 1)
      << "the slot for keepers with VIP days isn't filled";
  waitForReplies();
  EXPECT_EQ(outcome(), "refused");
  // The refused egg has left its slot free, so it can be filled again. The next call finds the
  // slot taken although the reply is still missing, and it reports success without anything to do.
  EXPECT_EQ(slots->autoFillEggToStack(), 1);
  EXPECT_EQ(slots->autoFillEggToStack(AutoFillEggsMode::TIME_LONG, done()), 0);
  waitForReplies();
  EXPECT_EQ(outcome(), "done");

  auto mon = slots->getStackMonsters().at(0);
  // The count must be read before the egg hatches, to be compared afterwards.
  int raised = Master->history->getNumFeedMonster(mon->type);
  Input::pointerDown({300, 300});
  clock(mon->timeTotal());
  EXPECT_EQ(mon->mode, 0) << "the egg doesn't hatch during a touch, because the tap would be lost";
  // The refusal is set up during the touch, so it meets the first request after the finger is
  // lifted. The egg is still unhatched one second later, and a later attempt succeeds.
  server().failNext("stackService/stackCheckProcess", LocalServer::REFUSED);
  Input::pointerUp({300, 300});
  Tour::wait(1000);
  EXPECT_EQ(mon->mode, 0);
  Tour::wait(11'000);
  EXPECT_EQ(mon->mode, 2) << "a refused request doesn't stop the hatching";
  EXPECT_EQ(Master->history->getNumFeedMonster(mon->type), raised + 1);
  EXPECT_TRUE(LibCenter::getIns()->checkUnlock(mon->type));
  EXPECT_EQ(MonsterCenter::getIns()->numNewGrowUp(), 1);
}

TEST_F(Ranch, HatcheryFillsWithShortestOrLongestEggsFirst) {
  for (auto& [keeper, mode] : std::initializer_list<std::pair<const char*, int>>{
           {"rich", AutoFillEggsMode::TIME_SHORT}, {"unguided", AutoFillEggsMode::TIME_LONG}}) {
    logIn(keeper);
    // The times are collected before filling, because eggs that are placed in a slot leave the
    // bag.
    auto times = each(Master->bag->getEggArr(), &EggVo::timeTotal);
    StackCenter::getIns()->autoFillEggToStack(mode);
    waitForReplies();
    auto [shortest, longest] = std::ranges::minmax(times);
    // If all eggs took equally long, the next check couldn't tell the two modes apart.
    EXPECT_LT(shortest, longest);
    EXPECT_EQ(Master->stacks[0]->getMon()->timeTotal(), mode == AutoFillEggsMode::TIME_SHORT ? shortest : longest);
  }
}

TEST_F(Ranch, ClockFollowsTheDateAfterSleepAndCorrections) {
  StackCenter::getIns()->autoFillEggToStack();
  waitForReplies();
  auto mon = StackCenter::getIns()->getStackMonsters().at(0);
  // The second jump goes back twice as far as the first went forward, to a date before the egg was
  // placed. The hatched monster must stay as it is.
  for (int64_t jump : {mon->timeTotal(), -2 * mon->timeTotal()}) {
    server().moveDate(jump);
    Tour::wait(3000);
    EXPECT_NEAR(double(TimeCenter::timestamp()), double(nowMs()) / 1000, 2);
    EXPECT_EQ(mon->mode, 2);
    server().failNext("stackService/stackCheckProcess", LocalServer::REFUSED);
    Tour::wait(3000);
    // The refusal serves as a detector: it is used up by the first matching request, so it is
    // still pending only if the server wasn't asked.
    EXPECT_TRUE(server().failurePending()) << "after a change of the date, the server is asked although nothing is due";
  }
}

TEST_F(Ranch, AReplacedMemberLeavesBeforeTheNewOneJoins) {
  auto teams = TeamCenter::getIns();
  // This is a copy, since the calls below change the team's own list.
  auto members = teams->getTeamByTeamName("")->monsters;
  teams->monOff();  // removes the second monster of the current team
  waitForReplies();
  // The listener is created after monOff() has finished, so that only the exchange is recorded.
  auto news = make<News>();
  QELEvent::MONSTER_REMOVE_TEAM.subscribe(on<&News::left>(news.get()));
  QELEvent::MONSTER_ADD_FIGHTSTACK.subscribe(on<&News::joined>(news.get()));
  // The former second member takes the place of the first one, so one call causes both events.
  teams->monOn("teamA", 0, members[1]);
  waitForReplies();
  EXPECT_EQ(news->team, "-" + std::to_string(members[0]) + "+" + std::to_string(members[1]));
}

TEST_F(Ranch, ReportsEachNewDayOnceAtMidnight) {
  auto news = make<News>();
  QELEvent::DAY_CHANGE.subscribe(on<&News::count>(news.get()));
  clock(4 * 3600);
  EXPECT_EQ(news->heard, 0);
  clock(3600);
  EXPECT_EQ(news->heard, 1);

  auto& bought = Master->history->payTypeDayCount;
  bought["1"] = 1;
  // The device's clock is now two seconds behind, so the date changes on the device later than in
  // the game's time.
  setNowMs(nowMs() - 2000);
  clock(24 * 3600 - 2);
  EXPECT_EQ(news->heard, 2);
  EXPECT_TRUE(bought.empty());
  bought["2"] = 1;
  Tour::wait(2000);
  EXPECT_EQ(news->heard, 3) << "the new weekday is reported when it begins on the device, whose clock was slow";
  // The counts of the day's purchases are cleared at the first of the two reports. The second one
  // must keep what was bought in between.
  EXPECT_EQ(bought["2"], 1);
}

TEST_F(Session, SimultaneousPurchasesEachCostTheirOwnPrice) {
  StackCenter::getIns()->buyKeStack(4, done());
  // The second purchase is sent before the first is confirmed, so each reply must subtract the
  // price of its own request.
  StackCenter::getIns()->buyKeStack(5, done());
  waitForReplies();
  EXPECT_EQ(outcome(), "done done");
  int ke = Master->ke;
  logIn("rich");
  // Logging in reads the server's value again, which must equal what the game has calculated for
  // itself.
  EXPECT_EQ(Master->ke, ke);
}

struct Beginner : Session {
  Beginner() : Session("new") {}
};

TEST_F(Beginner, ResumesTheTutorialAtTheLastStepThatWasSaved) {
  // This holds the function, not the centre, so each guide() asks for the current one, also after
  // the new login.
  auto guide = GuideCenter::getIns;
  guide()->fin();
  guide()->fin(GMain::addMonToTeam, false);
  guide()->fin(GSub::OPEN_MARKET, false);
  guide()->fin(GMain::goCity0);  // ignored: not the current step
  EXPECT_TRUE(guide()->checkCur(GMain::addMonToTeam2));
  waitForReplies();
  logIn("new");
  EXPECT_TRUE(guide()->checkCur(GMain::addMonToTeam));
  EXPECT_TRUE(guide()->checkFin(GSub::OPEN_MARKET));
}

TEST_F(Beginner, TutorialFollowsTheCurrentQuestOnlyWhenResuming) {
  // Puts the keeper at a tutorial step, compares it with the quests and returns the resulting
  // step. The second argument tells whether the keeper is resuming the game.
  auto led = [](const char* from, bool back) {
    Master->history->guide_main = from;
    GuideCenter::getIns()->syncWithQuests(back);
    return Master->history->guide_main;
  };
  EXPECT_EQ(led(GMain::battleTeach, true), GMain::addMonToTeam);
  EXPECT_EQ(led(GMain::battleTeach, false), GMain::battleTeach);

  Master->history->passTask["1001001"] = true;
  // The first quest is done but the team still lacks its new member, so the tutorial goes back to
  // that step.
  EXPECT_EQ(led(GMain::goWild1, true), GMain::addMonToTeam);
  auto monster = Master->monsters.at(0);
  monster->inExploreTeam = true;
  EXPECT_EQ(led(GMain::battleTeach, true), GMain::battleTeach) << "no monster is free to join the team";
  TeamCenter::getIns()->getTeamByTeamName("teamA")->setMon(monster->id, 1);

  auto report = Master->tasks.at(0);
  report->typeId = "1001002";
  // Each step of the second quest has its own place in the tutorial. Away from the town, the way
  // there comes first; without resuming, the step stays unchanged.
  for (auto [step, due] : {std::pair{0, GMain::goXiehui1}, {1, GMain::goXiehui4}, {2, GMain::finishTaskB}}) {
    report->step = step;
    Master->curCityId = 0;
    EXPECT_EQ(led(GMain::goWild1, true), GMain::goCity1) << "the first town can only be reached through the map";
    Master->curCityId = 1;
    EXPECT_EQ(led(GMain::goWild1, true), due);
    EXPECT_EQ(led(GMain::goWild1, false), GMain::goWild1);
    EXPECT_EQ(led(due, false), due);
    EXPECT_EQ(led("ended", true), "ended") << "a step that only the server knows is kept";
  }
  report->step = 0;
  // This is the one case here in which the step moves on without resuming.
  EXPECT_EQ(led(GMain::goCity2, false), GMain::goCity3) << "the map is still closed";
  Master->history->passTask["1001002"] = true;
  EXPECT_EQ(led(GMain::goWild3, true), GMain::goWild1);
}
}  // namespace
