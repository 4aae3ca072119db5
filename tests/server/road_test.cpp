// Plays a new keeper's way through the game, without screens.
#include <fcntl.h>
#include <unistd.h>

#include <csignal>

#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/random_event_center.h"
#include "game/centers/farm/room_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/achi_vo.h"
#include "game/model/city_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/growth_attributes.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/net/net_monster.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "player.h"
#include "runtime/system/file.h"
#include "support/log_lines.h"

namespace {
// Adds a scripted beginning, walkTheRoad(), and a round of everyday play made of
// sendMenuRequests(), playFarm() and goOut().
class Road : public Player {
 protected:
  Road() : Player("new") {}

  // Follows a request after a comma, so that its reply is in before the next request depends on
  // it. A refusal fails the test but doesn't stop it.
  void expectDone() {
    waitForReplies();
    EXPECT_EQ(outcome(), "done");
  }
  // Ends when the quest has left the keeper's list or a step can't go on; quest() would throw in
  // the first case.
  void playQuest(const std::string& type) {
    while (TaskCenter::getIns()->getTaskByType(type) && playStep(type)) continue;
  }

  // The order matters, because later parts use what earlier ones have brought. A failed ASSERT
  // leaves only this function, so callers carry on with an unfinished road.
  void walkTheRoad() {
    signUp("walker", "行者");
    TeamCenter::getIns()->monOn("teamA", 0, mon(1001010)->id, done()), expectDone();
    playQuest("1001001");
    StackCenter::getIns()->autoFillEggToStack(AutoFillEggsMode::TIME_SHORT, done()), expectDone();
    // The egg just put into the nest is already monster 1001020. This skips exactly its remaining
    // time, then lets the game notice that it has grown up.
    clock(mon(1001020)->timeToComplete());
    Tour::wait(1000);
    ASSERT_EQ(mon(1001020)->mode, 2);
    StackCenter::getIns()->moveMonsToRoom({{Master->rooms[0]->id, {mon(1001020)->id}}}, done()), expectDone();
    TeamCenter::getIns()->monOn("teamA", 1, mon(1001020)->id, done()), expectDone();
    playQuest("1001002");
    playQuest("1001003");
    MailCenter::getIns()->autoGetMailList(done()), expectDone();
    MailCenter::getIns()->getMailReward(Master->mailBox->mails.at(0), done()), expectDone();
    ShopCenter::getIns()->buyShopItem(30001, ShopCenter::MONEY_SHOP, 1, done()), expectDone();
    GachaCenter::getIns()->gacha("sc_city1", 1, 0, done()), expectDone();
    ASSERT_TRUE(Master->history->passTask.contains("1001003"));
  }

  void sendMenuRequests();
  void playFarm();
  void goOut();
};

TEST_F(Road, ProgressIsKeptAfterLogoutsAndServerCrashes) {
  walkTheRoad();
  auto before = describe();
  // Another keeper's login replaces the record in memory, so what comes back afterwards was stored
  // by the server.
  logIn("evening");
  logIn("walker");
  EXPECT_EQ(differences(before, describe()), "");

  ShopCenter::getIns()->buyShopItem(30001, ShopCenter::MONEY_SHOP, 1, done()), expectDone();
  // The purchase has just been confirmed, so it must survive a server that gets no chance to shut
  // down.
  server().kill();
  // This request starts the server again. The old login stays valid.
  GachaCenter::getIns()->gacha("sc_city1", 1, 0, done()), expectDone();
  before = describe();
  server().restart();
  logIn("walker");
  EXPECT_EQ(differences(before, describe()), "");
}

TEST_F(Road, SellingQuestGivesAWeakMonsterOnlyIfNecessary) {
  for (bool alone : {false, true}) {
    logIn(alone ? "evening" : "unguided");
    // With each monster locked, the keeper has nothing to sell for the quest.
    if (alone)
      for (auto& mon : Master->monsters) NetMonster::getIns()->setLock(mon->id, true, done()), expectDone();
    GuideCenter::getIns()->fin(GSub::TASK_STATUS_BUY_EGG);
    // The assertion ends the test if a step can't go on, since the loop wouldn't end by itself.
    while (!quest(GQuest::BUY_AND_SELL)->recieved || quest(GQuest::BUY_AND_SELL)->step < GQuest::SELLING_STEP)
      ASSERT_TRUE(playStep(GQuest::BUY_AND_SELL));
    auto gift = std::dynamic_pointer_cast<EggVo>(item(GQuest::SOLD_SPECIES));
    StackCenter::getIns()->autoFillEggToStack(AutoFillEggsMode::TIME_SHORT, done(), gift), expectDone();
    auto mons = StackCenter::getIns()->getStackMonsters();
    auto young = std::ranges::find(mons, GQuest::SOLD_SPECIES, &MonsterVo::type);
    ASSERT_NE(young, mons.end());
    bool leastGifted = std::ranges::all_of(
        GROWTH_ATTRIBUTES, [&](auto& one) { return (**young).*one.growth == (**young).table().*one.least; });
    EXPECT_EQ(leastGifted, alone) << "the new monster has the lowest growth values only if no other can be sold";
  }
}

TEST_F(Road, RetriesSucceedOnceTheServerWorksAgain) {
  logIn("evening");
  // An empty outcome means that neither done() nor refused() has been called: the request is still
  // open, and a dialog offers to repeat it.
  auto draw = [&] {
    GachaCenter::getIns()->gacha("sc_city1", 1, 0, done());
    waitForReplies();
    EXPECT_EQ(outcome(), "");
  };
  // Yes in the dialog repeats the request. Comparing the records shows that a repeated draw hasn't
  // been carried out twice.
  auto tryAgain = [&] {
    closeDialogs();
    EXPECT_EQ(outcome(), "done");
    expectSameRecord();
  };
  server().kill();
  int world = open(File::resolve("storage:/server/world.sqlite").systemPath().c_str(), O_RDWR);
  // Zero start and length stand for the whole file. Such a lock only stops other processes, which
  // works because the server is one.
  struct flock locked {};
  locked.l_type = F_WRLCK;
  ASSERT_EQ(fcntl(world, F_SETLK, &locked), 0);
  draw();  // the server can't start, because its database is locked
  // Closing the file also releases the lock, so the server can start for the retry.
  close(world);
  tryAgain();

  server().failNext("gachaService/gachaGetEggs", LocalServer::DROPPED);
  draw();
  // The server has carried out the request, but the reply was lost. The retry fails with a server error, not with a
  // refusal, which would mean that the request hasn't been carried out.
  server().failNext("gachaService/gachaGetEggs", LocalServer::FAILED);
  tryAgain();
}

// The game that is killed is a second process, which runs this test again. It writes its folder and its record into a
// note. Its server holds the pipe that this test waits for, so the test only continues if the server has ended together
// with the game.
TEST_F(Road, ProgressIsKeptIfTheGameIsKilled) {
  // Runs the child as a fresh start of the test program instead of a bare fork.
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  // `false` keeps an existing value: the second process inherits the first one's path, so both use
  // the same note.
  setenv("KEEPER_NOTE", File::resolve("storage:/note").systemPath().c_str(), false);
  auto note = File::at(getenv("KEEPER_NOTE"));
  auto world = File::resolve("storage:/server");
  auto dieOnTheRoad = [&] {
    walkTheRoad();
    note.write(Value::object({{"world", world.systemPath()}, {"record", describe()}}).json());
    if (!HasFailure()) raise(SIGKILL);
  };
  EXPECT_EXIT(dieOnTheRoad(), testing::KilledBySignal(SIGKILL), "");
  unsetenv("KEEPER_NOTE");

  auto left = Value::parse(note.read());
  server().kill();
  world.remove();
  auto leftWorld = File::at(left["world"].text());
  for (auto& file : leftWorld.list()) file.copyTo(world.child(file.name()));
  leftWorld.parent().remove();
  server().restart();
  server().advance(200);
  logIn("walker");
  EXPECT_EQ(differences(left["record"], describe()), "");
}

// Sends the requests that the main menu sends automatically, and collects gifts that players take at once.
void Road::sendMenuRequests() {
  // These three get no done(), so expectDone() can't tell how they ended; the test of a whole day
  // searches the log for refusals.
  MasterCenter::getIns()->autoAddTi();
  TaskCenter::getIns()->autoCheckResetLoopTask();
  RandomEventCenter::getIns()->autoCheckFarmEvent();
  MailCenter::getIns()->autoGetMailList(done()), expectDone();
  for (auto& mail : Master->mailBox->mails)
    if (mail->hasReward() && !mail->getReward) MailCenter::getIns()->getMailReward(mail, done()), expectDone();
  if (RandomEventCenter::getIns()->hasFarmEvent()) RandomEventCenter::getIns()->finishFarmEvent(done()), expectDone();
  auto acti = ActiCenter::getIns();
  if (!acti->dailyGiftChecked()) acti->dailyGiftCheck(done()), expectDone();
  if (!acti->dailyCheckChecked()) acti->dailyCheckCheck(done()), expectDone();
  // Loops over a copy, because finishing an achievement can change the list.
  for (auto& achi : std::vector(Master->achis))
    if (achi->canFinish()) AchiCenter::getIns()->finishAchi(achi, done()), expectDone();
  MasterCenter::getIns()->autoCheckLevelUp(false, done()), expectDone();
}

// Keeps one monster of each species while there is space, and does what quests ask for.
void Road::playFarm() {
  auto stacks = StackCenter::getIns();
  auto tasks = TaskCenter::getIns();
  auto room = Master->rooms[0];
  // mon() finds the first monster of a species, so an adult stays only if it is that one and there
  // is space. Of two grown 1001020, the second is sold.
  for (auto& adult : stacks->getMonsterCanFromStack())
    if (mon(adult->type) == adult && room->curEmptyNum() > 0)
      stacks->moveMonsToRoom({{room->id, {adult->id}}}, done()), expectDone();
    else
      MonsterCenter::getIns()->sellMonsters({adult}, done()), expectDone();
  if (CityVo::checkUnlock(1) && Master->money > 1000) {
    GachaCenter::getIns()->gacha("sc_city1", 1, 0, done()), expectDone();
    tasks->activityLockStatus(GSub::TASK_STATUS_BUY_EGG);
  }
  // done() is called only if an egg was placed, so there is nothing to wait for at 0.
  if (stacks->autoFillEggToStack(AutoFillEggsMode::TIME_SHORT, done()) > 0) expectDone();

  auto teams = TeamCenter::getIns();
  // Places are filled from 0, so the number of members is also the next free place: with two, the
  // new one goes to 2.
  int members = int(teams->getFightStackMonsters().size());
  auto candidates = MonsterCenter::getIns()->getTeamSelectMonsters("teamA");
  if (teams->checkTeamHasEmpty() && !candidates.empty())
    teams->monOn("teamA", members, candidates[0]->id, done()), expectDone();
  for (auto& [type, row] : Table::room_info)
    if (Master->history->openFarmBuild() && room->type == 1001 && row.star == 2 &&
        BagCenter::getIns()->checkNeed(row.need, row.needMoney))
      RoomCenter::getIns()->editRoom(room, row.type, false, done()), expectDone();
}

void Road::goOut() {
  constexpr int ENOUGH_STAMINA = 15;
  if (auto& offers = Master->history->loopTask[1];
      CityVo::checkUnlock(1) && Master->history->loopTaskNum > 0 && !offers.empty())
    TaskCenter::getIns()->getLoopTask(std::to_string(offers[0]), 1, done()), expectDone();
  // A copy, because finished quests leave the list and new ones join it.
  for (auto& task : std::vector(Master->tasks))
    while (Master->ti >= ENOUGH_STAMINA && !task->complete && playStep(task->typeId)) continue;
  std::vector<std::string> open;
  for (auto& [id, levels] : Master->history->unlockStage)
    if (levels[1] && !make<StageVo>(id)->special()) open.push_back(id);
  // Stages need twice the stamina that a quest step does, so quests come first. The count of
  // battles rotates the choice: after 7 battles, 3 open stages give index 1.
  if (!open.empty() && Master->ti >= 2 * ENOUGH_STAMINA)
    winStage(open[size_t(Master->history->countBattle) % open.size()]);
}

TEST_F(Road, GameAndServerAgreeAfterTheDateIsCorrected) {
  constexpr int64_t MONTH = 30 * 86400;
  logIn("rich");
  // After the way back, times that were stored a month ahead lie in the future.
  for (int64_t jump : {MONTH, -MONTH}) {
    server().moveDate(jump);
    Tour::wait(3000);
    TaskCenter::getIns()->autoCheckResetLoopTask();
    waitForReplies();
  }
  expectSameRecord();
}

TEST_F(Road, AWholeDayPassesWithoutARefusal) {
  constexpr int DAY = 86400, PAUSE = 900;
  LogLines log;
  signUp("walker", "行者");
  for (size_t steps = 0; steps < GMain::Process.size(); ++steps) GuideCenter::getIns()->fin();
  // 86400 / 900 gives 96 rounds. A failure ends them, because later rounds would only repeat it.
  for (int passed = 0; passed < DAY && !HasFailure(); passed += PAUSE) {
    SCOPED_TRACE(passed);
    sendMenuRequests();
    playFarm();
    goOut();
    clock(PAUSE);
    expectSameRecord();
  }
  EXPECT_EQ(log.linesWith({"【refused】", "【ioError】", "【tables】"}), "");
  EXPECT_TRUE(Master->history->passTask.contains("1002003"));  // the last quest of the main story
  // 24 hours cross midnight once, so the gift is collected on two dates.
  EXPECT_EQ(Master->activityHistory->dailyGiftCount, 2);
}
}  // namespace
