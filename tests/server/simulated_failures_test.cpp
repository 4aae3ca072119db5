// Calls every operation through the game's own centres, with each of the four simulated failures. Afterwards, the
// caller must have been notified once, the player must not be blocked, and the game's record must equal the server's.
#include "framework/device/mobi_tools.h"
#include "game/bridge/play_shop_bridge.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/adventure/explore_center.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/adventure/rank_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/entangle_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/potential_center.h"
#include "game/centers/farm/random_event_center.h"
#include "game/centers/farm/room_center.h"
#include "game/centers/farm/skin_center.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/goods/pay_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/display_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/achi_vo.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/battle/battle_data.h"
#include "game/model/boss_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/net/net_acti.h"
#include "game/net/net_battle.h"
#include "game/net/net_master.h"
#include "game/net/net_mini_game.h"
#include "game/net/net_monster.h"
#include "game/net/net_pay.h"
#include "game/net/net_pay_point.h"
#include "game/net/net_system.h"
#include "game/net/net_user.h"
#include "player.h"
#include "server/service.h"
#include "ui/resources/rm.h"

namespace {
constexpr int AN_HOUR = 3600;

// Fixture whose single test body runs four times, with GetParam() choosing the failure. Each call
// is wrapped in step(), which arms the failure, or in undisturbed(), which merely prepares the
// state that a later step needs. Both judge a call by outcome(), the text that the done() and
// refused() callbacks leave behind. The account's progress carries over from one step to the next,
// so the order of the steps matters.
class SimulatedFailures : public Player, public testing::WithParamInterface<ServerControl::SimulatedFailure> {
 protected:
  enum Callbacks {
    ONCE,             // done() or refused(), but nothing after a logout
    LOST_IS_REFUSED,  // like ONCE, but a lost reply counts as a refusal
    NOTHING,          // there is no callback for a refusal, or none at all
  };

  // Runs `action` while the next request to `path` fails in the way that is being tested. Afterwards, the server must
  // have executed the operation exactly once.
  void step(const std::string& path, const std::function<void()>& action, Callbacks callbacks = ONCE) {
    // Adds the path to the messages of failed expectations further down, which would otherwise all
    // point at the same few lines of expectEnd().
    SCOPED_TRACE(path);
    // Struck off before anything can fail, so a broken step is reported once and not a second time
    // as a missing one. Erasing a path again does no harm: taskCompleteStep has two steps.
    untried.erase(path);
    // Armed by path and before the action, so other requests that the action sends on its way,
    // such as a login or an earlier leg of a purchase, don't use up the failure.
    server().failNext(path, GetParam());
    action();
    waitFor([] { return !server().failurePending(); });
    // ASSERT leaves step() alone, not the function that called it, so the following steps still
    // run.
    ASSERT_FALSE(server().failurePending()) << "the request wasn't sent";
    // The logout must come before release(): that order is what makes the reply arrive for a
    // player who has gone. An empty expectation then means that neither callback may be heard. The
    // action isn't repeated, because the server has already carried it out.
    if (GetParam() == LocalServer::HELD) {
      AccountCenter::getIns()->loginOut();
      server().release();
      expectEnd(callbacks, callbacks == NOTHING ? "done" : "");
      // The late reply must not bring back a record after the logout. As Master is null here,
      // expectEnd() has skipped the comparison of records too.
      EXPECT_FALSE(Master);
      // Later steps need a logged-in player. Master is a new object from here on, which is why the
      // steps look up monsters, rooms and slots inside their lambdas instead of keeping
      // references.
      logIn("rich");
      return;
    }
    // The caller has been told of a refusal, so trying again is the caller's job: the action runs
    // a second time, now with no failure armed, and has to end in "done". An action must therefore
    // bear being run twice.
    if (GetParam() == LocalServer::REFUSED || callbacks == LOST_IS_REFUSED) {
      expectEnd(callbacks, "refused");
      action();
    } else {
      // The action isn't repeated in this branch. The "done" expected below has to come from the
      // first call, by way of the game's own retry.
      closeDialogs();  // the dialog that offers a retry
    }
    expectEnd(callbacks, "done");
  }

  // Checks how a call ended: what the caller heard, that the player can go on, and that the two
  // records agree. With NOTHING the outcome is not compared, but the other checks still hold.
  void expectEnd(Callbacks callbacks, const std::string& expected) {
    waitForReplies();
    auto heard = outcome();
    // A callback may come later than the reply, so this waits for the first word. Text is appended
    // rather than replaced, so a second notification makes the result differ from the expected
    // single word. For an empty expectation there is nothing to wait for.
    if (callbacks != NOTHING && !expected.empty()) waitFor([&] { return !(heard += outcome()).empty(); });
    EXPECT_TRUE(callbacks == NOTHING || heard == expected) << "heard: " << heard;
    closeDialogs();
    if (!NetCenter::getIns()->idle()) waitForReplies();  // the game may just have sent a request automatically
    // Three signs of a blocked player: a request that is still under way, the connecting animation
    // left on screen, and a back key that stays disabled.
    EXPECT_TRUE(NetCenter::getIns()->idle());
    EXPECT_FALSE(DisplayCenter::getIns()->connectingMovieShow);
    EXPECT_TRUE(MobiTools::getIns()->onBackTempEnable);
    // Without a logged-in player, as after the logout in step(), there is no record to compare.
    if (Master) expectSameRecord();
  }

  // Runs the game loop in steps of a tenth of a second until the condition holds, for at most 200
  // steps, or 20 seconds. It returns silently when time runs out, so the caller has to check the
  // condition itself.
  static void waitFor(const std::function<bool()>& isSo) {
    for (int tenths = 0; tenths < 200 && !isSo(); ++tenths) Loop::step(100);
  }
  // Runs a call with no failure armed, to set up what a later step needs. It also takes its "done"
  // out of outcome(), so the step that follows hears its own result alone.
  void undisturbed(const std::function<void()>& action) {
    action();
    waitForReplies();
    EXPECT_EQ(outcome(), "done");
  }
  // Reports through the same callbacks that other calls receive directly, so outcome() reads alike
  // for both. The casts give the two branches of the conditional one type.
  void tell(bool fine) { (fine ? Callback<>(done()) : Callback<>(refused()))(); }
  // For requests with a single callback that receives the raw reply. A resCode of 0 counts as done
  // and every other value as refused.
  auto byCode() {
    return on(self.get(), [this](const Value& reply) { tell(reply["resCode"].whole() == 0); });
  }
  // Wraps code that a screen runs when the reply arrives.
  template <class... A, class F>
  auto then(F apply) {
    // The argument types A can't be deduced from a lambda, so a reply with data needs them spelled
    // out, as in then<const Value&>(...). Captured by copy, since the callback outlives this call.
    // Without a Master there is no record for apply() to change, yet the notification is still
    // given, so that a callback after a logout would be noticed.
    return on(self.get(), [=, this](A... a) {
      if (Master) apply(a...);
      tell(true);
    });
  }

  // Builds a throwaway task that has nothing but its type, which is enough to ask for its first
  // step without receiving the commission.
  static Ref<TaskStepVo> goalOf(int commission) {  // also of a commission that is only on offer
    TaskVo task;
    task.typeId = std::to_string(commission);
    return task.getStepVo(0);
  }

  void keeper();
  void farm();
  void monsters();
  void goods();
  void quests();
  void adventures();
  void rewards();
  void purchases();
  void accounts();

  // Members are initialised in the order of declaration, so paths must stay above untried, which
  // is filled from it. Keeping the list as a member also makes both iterators come from the same
  // vector.
  std::vector<std::string> paths = Service::paths();
  std::set<std::string> untried{paths.begin(), paths.end()};
};

void SimulatedFailures::keeper() {
  auto center = MasterCenter::getIns;
  auto net = NetMaster::getIns();
  step(
      "getSysCurTime/execute", [&] { TimeCenter::getIns()->startTimeSynchro(done(), refused()); }, LOST_IS_REFUSED);
  step(
      "gameService/queryGameNotice", [&] { NetSystem::getIns()->getNotice(done()); }, NOTHING);
  auto config = Table::game_config;
  step(
      "gameService/queryGameConfig", [&] { NetSystem::getIns()->getConfig(done()); }, NOTHING);
  undisturbed([&] { NetSystem::getIns()->getConfig(done()); });
  // The config has been loaded twice since it was noted, once through the failure. Loading it
  // again must leave the table as it was.
  EXPECT_EQ(Table::game_config.json(), config.json());
  step(
      "heartBeatService/keepAlive", [&] { net->heartBeating(); }, NOTHING);
  step(
      "masterService/masterQuery", [&] { net->loadMasterInfo(done(), refused()); }, LOST_IS_REFUSED);
  // One loadMaster() sends both this request and the next step's, so the same call is made twice,
  // with the failure on a different request each time.
  step("masterService/masterQueryDetail", [&] { net->loadMaster(done(), refused()); });
  step("masterService/queryMasterSecondDetail", [&] { net->loadMaster(done(), refused()); });
  step(
      "guideService/guideUpdate", [&] { net->updateGuide("firstOut", false); }, NOTHING);

  undisturbed([&] { BagCenter::getIns()->useItem(item(10008)->id, 1, done()); });
  step("masterService/queryRoleAvatars", [&] { center()->getAvatar(done(), refused()); });
  step("masterService/updateMasterAvatar", [&] { center()->setAvatar(3, done(), refused()); });
  // changeName() answers with a bool in one callback, which tell() turns into the usual
  // notification.
  step("masterService/masterNameUpdate",
       [&] { center()->changeName("新名字", on(self.get(), [&](bool ok) { tell(ok); })); });
  step(
      "masterService/masterLevelUpdate", [&] { center()->levelUp(false, done()); }, NOTHING);

  winStage("0101");
  // Two cooldowns pass, so two points are due. ti is noted after that but before the request, and
  // must rise by exactly 2: less would mean that points were lost, more that the repeated request
  // was counted again.
  clock(2 * GameMath::tiCD());
  int ti = Master->ti;
  step(
      "masterService/masterCheckTiAdd", [&] { Tour::wait(3100), center()->autoAddTi(); }, NOTHING);
  EXPECT_EQ(Master->ti, ti + 2);
}

void SimulatedFailures::farm() {
  auto stacks = StackCenter::getIns;
  auto rooms = RoomCenter::getIns;
  // Looked up on each use: after stackOpen the last stack is the one just bought, and after a new
  // login the list itself is a new one.
  auto slot = [] { return Master->stacks.back(); };
  step("stackService/stackOpen", [&] { stacks()->buyKeStack(4, done(), refused()); });
  step("stackService/stackAddMonster", [&] {
    stacks()->fillEggsToStack({{item(4020010)->id, slot()->id}}, true, done(), refused());
  });
  step("stackService/stackGrowthNumber", [&] { stacks()->addQuality(slot()->id, "hp", done(), refused()); });
  step("stackService/stackSpeedUp", [&] { stacks()->speedEgg(slot()->monsterId, 2, done(), refused()); });
  // Lets the egg's remaining time pass on the server, so the automatic check in the next step has
  // something to complete.
  server().advance(slot()->getMon()->timeToComplete());
  step(
      "stackService/stackCheckProcess", [&] { Tour::wait(11'000); }, NOTHING);  // sent automatically, and repeated
  step("roomService/roomCreateByMoney", [&] { rooms()->buyRoom(done(), refused()); });
  step("roomService/roomCreateByKe", [&] { rooms()->buyKeRoom(done(), refused()); });
  step("roomService/roomUpgrade", [&] { rooms()->editRoom(Master->rooms.back(), 1011, false, done(), refused()); });
  undisturbed([&] { rooms()->editRoom(Master->rooms.back(), 1021, true, done()); });
  // Maps a room to the monsters that move into it. The hatched monster goes from its slot to the
  // newest room, which the steps above have bought and furnished.
  step("stackService/stackTransferMonster", [&] {
    stacks()->moveMonsToRoom({{Master->rooms.back()->id, {slot()->monsterId}}}, done(), refused());
  });

  auto events = RandomEventCenter::getIns;
  step(
      "gameEventService/getFarmEvent", [&] { Tour::wait(11'000), events()->autoCheckFarmEvent(); }, NOTHING);
  step("gameEventService/finishFarmEvent", [&] { events()->finishFarmEvent(done(), refused()); });
}

void SimulatedFailures::monsters() {
  auto center = MonsterCenter::getIns;
  auto net = NetMonster::getIns();
  // The ids are kept, not the monsters, because a step may end in a new login with new objects.
  // The second argument of mon() picks among monsters of the same type, counting from 0.
  int64_t leaf = mon(1001010)->id, hat = mon(3013010, 1)->id;
  step("monsterService/monsterPlaceBattleTeam",
       [&] { TeamCenter::getIns()->monOn("pve_lah", 1, hat, done(), refused()); });
  step("monsterService/monsterWithdrawBattleTeam",
       [&] { TeamCenter::getIns()->monOff("teamA", 2, done(), refused()); });
  step("itemService/itemEquipUsed", [&] { center()->equipOn(leaf, item(40101)->id, done(), refused()); });
  undisturbed([&] { center()->equipOn(leaf, item(40104)->id, done()); });
  undisturbed([&] { center()->equipOn(leaf, item(40201)->id, done()); });
  // This monster is eaten while it wears the item.
  undisturbed([&] { center()->equipOn(mon(1001010, 1)->id, item(40204)->id, done()); });
  step("itemService/itemEquipUnfix", [&] { center()->equipOff(leaf, 2, done(), refused()); });
  // Has to come before the next step, which uses up the second monster of this type.
  step("monsterService/monsterExchange", [&] { center()->switchGrowth(leaf, mon(1001010, 1)->id, done(), refused()); });
  step("monsterService/monsterIntensify", [&] {
    center()->feedMonster(mon(1001010), {mon(1001010, 1), mon(1001040)}, done(), refused());
  });
  // Two monsters were fed and one of them shares the target's type. Exactly 1 is expected, so a
  // feeding that was applied again on the retry would show.
  EXPECT_EQ(mon(1001010)->tpexp, 1);
  EXPECT_FALSE(item(40204)->worn()) << "equipment of a monster that was fed to another is free again";
  step("monsterService/monsterSendGift", [&] { center()->gift(leaf, item(31003)->id, true, done(), refused()); });
  // This and the lock go straight to the net class, not through a centre, so then() makes the
  // change in the game's record. Without it the comparison in expectEnd() would find the old name.
  step("monsterService/monsterNameUpdate",
       [&] { net->changeName(leaf, "叶子", then([] { mon(1001010)->nicName = "叶子"; }), refused()); });
  step("monsterService/monsterLock",
       [&] { net->setLock(leaf, true, then([] { mon(1001010)->lock = true; }), refused()); });
  step("monsterService/monsterSell", [&] { center()->sellMonsters({mon(2009010), mon(1006010)}, done(), refused()); });
  step("monsterService/monsterTranster2Room",
       [&] { center()->moveMonFromRoom(leaf, Master->rooms.back()->id, done(), refused()); });
  step("monsterService/monsterQualification", [&] { center()->addCz(leaf, done(), refused()); });
  undisturbed([&] { BagCenter::getIns()->useItem(item(10009)->id, 1, done()); });
  step("monsterService/monsterSetSkin", [&] { SkinCenter::getIns()->setSkin(leaf, 1001011, done(), refused()); });

  auto potential = PotentialCenter::getIns;
  step("monsterService/monsterPotentialUpgrade", [&] { potential()->addPotential(hat, "atk", done(), refused()); });
  // Repeats by hand what the server does for this request: one point of "def" and one item 20010
  // less.
  auto older = then([] {  // no centre sends this request any more
    mon(3013010, 1)->potential_def = 1;
    BagCenter::getIns()->subNumByType(20010, 1);
  });
  step("monsterService/monsterPotential", [&] { net->addPotential(hat, item(20010)->id, "def", older, refused()); });
  // Raises each of the four values until a call no longer ends in "done", in preparation for the
  // level-up below. Reading outcome() in the condition also removes that last refusal, which would
  // otherwise be heard in the next step.
  for (auto value : {"atk", "def", "hp", "dex"}) do {
      potential()->addPotential(hat, value, done(), refused());
      waitForReplies();
    } while (outcome() == "done");
  step("monsterService/monsterPotentialLevelUpgrade", [&] { potential()->potentialLevelUp(hat, done(), refused()); });

  auto bonds = EntangleCenter::getIns;
  step("monsterService/monsterMakeEntangle", [&] { bonds()->makeEntangle(hat, done(), refused()); });
  // The bond's level-up comes after three steps of this task, played without failures.
  for (int steps = 0; steps < 3; ++steps) playStep("530130101");
  step("monsterService/monsterEntangleLevelUp", [&] { bonds()->entangleLevelUp(hat, done(), refused()); });
  step("monsterService/monsterSetEntangleSkill", [&] { bonds()->setEntangleSkill(hat, "atk1", 1, done(), refused()); });
  // Must be checked here, while the skill is set, because the next step resets it.
  EXPECT_EQ(mon(3013010, 1)->abilityAdd.atk, 8);
  step("monsterService/monsterResetEntangleSkill", [&] { bonds()->resetEntangleSkill(hat, done(), refused()); });
}

void SimulatedFailures::goods() {
  auto bag = BagCenter::getIns;
  step("itemService/itemUse", [&] { bag()->useItem(item(10012)->id, 2, done(), refused()); });
  step("itemService/itemSell", [&] { bag()->sell(item(30013)->id, 99, true, done(), refused()); });
  // The code is the first key in the game's own table of gift codes, so this step keeps working
  // when the codes change, as long as the table isn't empty.
  step("giftService/useGiftCode", [&] {
    bag()->giftCode(RM::TXT->getJson("house_rules")["giftCodes"].map()->rows().front().first, done(), refused());
  });

  auto shop = ShopCenter::getIns;
  step("itemService/itemExchange", [&] { shop()->exchangeItem("201", 2, done(), true, refused()); });
  undisturbed([&] { shop()->exchangeItem("51", 1, done(), false, {}, item(40103)->id); });
  step("shopService/shopQuery", [&] { shop()->refreshShopInfo(done(), refused()); });
  step("shopService/shopItemBuy", [&] { shop()->buyShopItem(20001, ShopCenter::MONEY_SHOP, 2, done(), refused()); });

  auto gacha = GachaCenter::getIns;
  step("gachaService/gachaGetEggs", [&] { gacha()->gacha("bar_city1", 10, 4, done(), {}, true, refused()); });
  undisturbed([&] { gacha()->gacha("ke", 3, 0, done()); });
  step("gachaService/gachaTimeEgg", [&] { gacha()->timeEggGacha(done(), refused()); });
  step("gachaService/gachaBuyTimeEgg",
       [&] { gacha()->timeEggBuy(Master->history->timeEggItems.at(0)["id"].big(), done(), refused()); });

  auto forge = AlchemyCenter::getIns;
  // The station opened in the next step is the last in the list. The id is read on each use, since
  // the list is replaced by a new login.
  auto station = [] { return Master->alchemyStacks.back()->id; };
  step("alchemyStackService/alchemyOpen", [&] { forge()->addAlchemeyStack(done(), refused()); });
  step("alchemyStackService/alchemyStart", [&] {
    forge()->startAlchemy(station(), {item(30001), item(30001), item(30006), item(30008)}, done(), refused());
  });
  step("alchemyStackService/alchemySpeed", [&] { forge()->speedAlchemyByItem(station(), 3, done(), refused()); });
  step("alchemyStackService/alchemyComplete", [&] { forge()->overAlchemy(station(), done(), refused()); });
}

void SimulatedFailures::quests() {
  auto tasks = TaskCenter::getIns;
  step(
      "taskService/taskUpdate", [&] { tasks()->autoCheckNewTask(); }, NOTHING);
  step("taskService/taskReceive", [&] { tasks()->receiveTask("2001003", true, done(), refused()); });
  step("battleService/battleStart",
       [&] { NetBattle::getIns()->startBattle("task", "1002003", "", done(), refused()); });
  // Time for a fight passes between the start of a battle and the report of its result, as it
  // would for a real player.
  clock(FIGHT);
  step("taskService/taskCompleteStep", [&] { reportQuestFight("1002003"); });
  step(
      "taskService/taskLoopFlush",
      [&] {
        // The clock moves inside the action, so a repeat after a refusal advances it by another 60
        // seconds.
        clock(60);  // the game sends this automatically, and later again after a refusal
        tasks()->autoCheckResetLoopTask();
      },
      NOTHING);
  std::string job;  // one of today's commissions that the bag can fulfil
  // Looks at the offers of city 1, the same city that is passed to getLoopTask() below. A fitting
  // goal asks for items and is already complete with what the bag holds, so it can be handed in at
  // once. With several, the last one is taken.
  for (int type : Master->history->loopTask.at(1)) {
    auto goal = goalOf(type);
    if (goal->requiresItems() && goal->isStatusComplete()) job = goal->taskTypeId;
  }
  step("taskService/taskLoopReceive", [&] { tasks()->getLoopTask(job, 1, done(), refused()); });
  // The second way to complete a step: handing in items, where the earlier step reported a fight.
  step("taskService/taskCompleteStep", [&] { tasks()->finishStep(quest(job), true, done(), refused()); });
  step("taskService/taskComplete", [&] { tasks()->finishTask(quest(job)->id, job, done(), refused()); });
  step("historyService/hisAchiComplete",
       [&] { AchiCenter::getIns()->finishAchi(make<AchiVo>(201), done(), refused()); });
}

void SimulatedFailures::adventures() {
  auto stages = StageCenter::getIns;
  // Entering this stage costs a pick.
  step("stageService/stageStart", [&] { stages()->startStage("m103", 1, done(), refused()); });
  clock(FIGHT);
  step("battleService/battleEnd", [&] { reportStage("m103", 1); });
  step(
      "battleService/recordBattleResult", [&] { NetBattle::getIns()->battleResult("m103", true); }, NOTHING);
  step("loopStageService/checkNextWeek", [&] { stages()->checkLoopStage(done(), refused()); });
  // Both stages are won first, because the reward that follows is for progress in the loop stages.
  for (auto stage : {"lp1", "lp2"}) winStage(stage);
  step("loopStageService/getStageReward", [&] { stages()->getStageOnceReward("clock_1", done(), refused()); });
  step("rankService/queryRank", [&] { RankCenter::getIns()->getRank("rank_level", done(), refused()); });

  // finishPve() and endBoss() hand the reward to their callback, unlike the calls that take a
  // plain done(). showWin() receives it together with a victory to show.
  auto won = on(self.get(), [this](const Ref<RewardResultVo>& reward) { showWin(*victory(), reward); });
  auto arena = PveCenter::getIns;
  // cur_area comes from the list that getPveInfo() loads. The previous step may have ended in a
  // new login, so both are renewed before the next call that relies on them.
  auto enterArena = [&] {
    undisturbed([&] { arena()->getPveInfo(done()); });
    arena()->cur_area = arena()->getPveAreaInfoByCity(1);
  };
  step("pveService/queryPVEInfo", [&] { arena()->getPveInfo(done(), refused()); });
  enterArena();
  step("pveService/startPVE", [&] { arena()->startPve("pve_llts", done(), refused()); });
  enterArena();
  clock(FIGHT);
  step("pveService/finishPVE", [&] { arena()->finishPve(victory()->getObj(), won, refused()); });
  enterArena();
  step("pveService/getPVEWeekReward", [&] { arena()->weekReward("pve_llts", done(), refused()); });

  auto bosses = BossCenter::getIns;
  auto listBosses = [&] { undisturbed([&] { bosses()->getBossList(done()); }); };
  step(
      "worldBossService/queryCurrentBoss", [&] { bosses()->getBossList(done()); }, NOTHING);
  listBosses();
  // Noted while the boss is listed, because the reward step below needs the moment when the hunt
  // ends.
  int64_t end = bosses()->getBossByBossId("1001")->endTime;
  step("worldBossService/startHuntBoss", [&] { bosses()->startBoss("1001", done(), refused()); });
  clock(FIGHT);
  step("worldBossService/finishHuntBoss",
       [&] { bosses()->endBoss("1001", 12345, victory()->getObj(), won, refused()); });
  step("worldBossService/queryCurrentBossHp", [&] { bosses()->updateBossHp("1001", done(), refused()); });

  auto explore = ExploreCenter::getIns;
  auto team = [] { return Master->exploreTeams.back()->id; };
  std::vector travellers{mon(5022010)->id, mon(2011010)->id, mon(1005010)->id};
  step("exploreService/addTeam", [&] { explore()->addTeam(done(), refused()); });
  step("exploreService/start", [&] { explore()->startExplore(team(), travellers, "1", done(), refused()); });
  step("exploreService/cancelExplore", [&] { explore()->cancelExplore(team(), done(), refused()); });
  // The cancelled trip is started again, so that after two hours there is one to finish.
  undisturbed([&] { explore()->startExplore(team(), travellers, "1", done()); });
  clock(2 * AN_HOUR);
  step("exploreService/finish", [&] { explore()->finishExplore(team(), done(), refused()); });
  // Moves to one second past the boss's end: with 100 seconds left, the clock advances by 101. If
  // the end has already passed, the difference is negative and max() keeps the clock where it is.
  clock(std::max<int64_t>(0, end + 1 - TimeCenter::timestamp()));
  listBosses();
  step("worldBossService/getBossRewardByDamage", [&] { bosses()->getBossReward("1001", done(), refused()); });

  auto games = MiniGameCenter::getIns;
  step("miniGameService/getRecord", [&] { games()->getRecord(done(), refused()); });
  step("miniGameService/gameStart", [&] { games()->miniGameStart(MiniGameType::GAME_RUNNER, done(), refused()); });
  step("miniGameService/gameOver", [&] { games()->miniGameOver(MiniGameType::GAME_RUNNER, 120, done(), refused()); });
  step("archiveInfoService/saveInfo",
       [&] { NetMiniGame::getIns()->saveData("brickGame", "{}", "", "", done(), refused()); });
  step("archiveInfoService/getArchiveInfo", [&] { NetMiniGame::getIns()->loadData("brickGame", done(), refused()); });
}

void SimulatedFailures::rewards() {
  auto post = MailCenter::getIns;
  // Finds the first mail with a reward, loading the list when the mailbox is empty. At least one
  // such mail must exist, as the result of the search is dereferenced unchecked. When the load
  // happens inside a step, undisturbed() removes its own "done", so the step's count stays right.
  auto letter = [&] {
    if (Master->mailBox->mails.empty()) undisturbed([&] { post()->autoGetMailList(done()); });
    return *std::ranges::find_if(Master->mailBox->mails, [](auto& mail) { return mail->hasReward(); });
  };
  step("mailService/mailQuery", [&] { post()->autoGetMailList(done(), refused()); });
  step(
      "mailService/mailRead", [&] { post()->readMail(letter()->id); }, NOTHING);
  step("mailService/mailGetReward", [&] { post()->getMailReward(letter(), done(), refused()); });
  step("mailService/mailBatchDel", [&] { post()->removeMails({letter()->id}, done(), refused()); });

  auto acti = ActiCenter::getIns;
  step("dailyGiftService/dailyGiftSign", [&] { acti()->dailyGiftCheck(done(), refused()); });
  step("dailyGiftService/dailyGiftUpdate", [&] { NetActi::getIns()->updateDailyGift(done(), refused()); });
  step("dailyCheckService/dailyCheck", [&] { acti()->dailyCheckCheck(done(), refused()); });
  undisturbed([&] { BagCenter::getIns()->useItem(item(10013)->id, 1, done()); });
  closeDialogs();
  step("vipService/getReward", [&] { acti()->vipDailyGiftCheck(done(), refused()); });

  // The goals of the week are twenty stages, six small monsters and eight commissions. This takes until Sunday.
  undisturbed([&] { BagCenter::getIns()->useItem(item(10005)->id, 3, done()); });
  // Five more wins than the goal of twenty.
  for (int stages = 0; stages < 25; ++stages) winStage("0101");
  // Six monsters for the goal of six, one after the other in the first slot. Each is hatched one
  // second past its time, given a moment for the game to notice, and then moved to a room, which
  // frees the slot for the next egg.
  for (int type : {1001010, 1001020, 1001030, 1001040, 1005010, 1006010}) {
    auto slot = Master->stacks.at(0);
    undisturbed([&] { StackCenter::getIns()->fillEggsToStack({{item(type)->id, slot->id}}, true, done()); });
    clock(slot->getMon()->timeToComplete() + 1);
    Tour::wait(200);
    undisturbed([&] {
      StackCenter::getIns()->moveMonsToRoom({{Master->rooms.back()->id, {slot->monsterId}}}, done());
    });
  }
  // The monsters that one victory in stage 0102 kills. Below, they decide which hunting
  // commissions can be fulfilled by winning that stage.
  auto beaten = victory(StageCenter::getIns()->getStageBattle("0102", 1))->killMonster;
  // Two rounds, since loopTaskNum limits how many commissions can be taken before the list is
  // renewed.
  for (int day = 0; day < 2; ++day) {
    // The inner loop walks over a copy of the city's offers, because taking and finishing
    // commissions can change the list in Master->history during the loop.
    for (int city : {1, 2})
      for (int type : std::vector(Master->history->loopTask.at(city))) {
        auto goal = goalOf(type);
        // A commission is worth taking if its prey dies in stage 0102 or if its goal is met
        // already. Others are passed over, as are all once loopTaskNum has reached 0.
        bool hunt =
            goal->statusType() == TaskStatusType::KILL_MONSTER && beaten.contains(goal->statusValue()["type"].whole());
        if (Master->history->loopTaskNum == 0 || !(hunt || goal->isStatusComplete())) continue;
        undisturbed([&] { TaskCenter::getIns()->getLoopTask(goal->taskTypeId, city, done()); });
        auto task = quest(goal->taskTypeId);
        // A goal that is already met needs no fight. The limit of 20 ends the loop if the wins
        // don't count towards the goal.
        for (int fights = 0; fights < 20 && !task->stepVo->isStatusComplete(); ++fights) winStage("0102");
        // The second call is made if the first returns true.
        if (playStep(task->typeId)) playStep(task->typeId);
      }
    // After the first round, eight hours pass and the check for new commissions runs, so the
    // second round has a fresh list to choose from.
    if (day == 0) clock(8 * AN_HOUR), TaskCenter::getIns()->autoCheckResetLoopTask(), Tour::wait(1000);
  }
  step("weekActivityService/queryWeekActivityInfo", [&] { acti()->weekTaskInfo(done(), refused()); });
  step("weekActivityService/getWeekActivityReward", [&] { acti()->weekTaskFinish(done(), refused()); });
}

void SimulatedFailures::purchases() {
  BaseQelBridge::bridge = make<PlayShopBridge>();
  // manner is static and outlives this test, so the old value is kept and put back after the
  // purchases. In between, the shop agrees to each payment.
  auto manner = std::exchange(PlayShopBridge::manner, PlayShopBridge::AGREES);
  auto pay = PayCenter::getIns;
  // One purchase sends these three requests in turn. Each pass buys the same good and lets a
  // different leg fail: when confirmPay is hit, payApply has already gone through.
  for (auto leg : {"pay-server/pay/payApply", "pay-server/pay/confirmPay", "pay-server/pay/getPayReward"})
    step(leg, [&] { pay()->buyGood(101, done(), refused()); });
  PlayShopBridge::manner = manner;
  step(
      "pay-server/pay/queryNoGetRewardPay",
      [&] { NetPay::getIns()->getPayRewardList(std::to_string(Master->id), done(), true, refused()); },
      LOST_IS_REFUSED);
  step("rechargeService/getPayGift", [&] { pay()->payPointReward("1", done(), refused()); });
  auto net = NetPayPoint::getIns();
  // The range runs from 0 to now in milliseconds, while timestamp() counts seconds, hence the
  // factor of 1000.
  step("pay-server/timeRecharge/getChargeRewardList",
       [&] { net->timeChargeInfo(0, TimeCenter::timestamp() * 1000, done(), refused()); });
  // The reply carries the reward, so its type is named for then(). The reward is entered in the
  // game's record here, because this request doesn't go through a centre.
  auto grant = then<const Value&>([](const Value& reward) { RewardCenter::getIns()->getRewardByData(reward); });
  step("pay-server/timeRecharge/getChargeReward", [&] { net->timeChargeReward("1", grant, refused()); });
}

void SimulatedFailures::accounts() {
  auto account = AccountCenter::getIns();
  auto users = NetUser::getIns();
  step(
      "userServerService/firstOpenGame", [&] { NetSystem::getIns()->firstOpen(done()); }, NOTHING);
  step("userServerService/userCertification", [&] { users->setRealName("张三", "110101199003074477", byCode()); });
  step("userServerService/enterGame", [&] { users->selectServer(1, byCode()); });
  step("userInfoService/userRegister", [&] { users->register_("ann", "secret", byCode()); });
  step("userServerService/loginUser", [&] { account->login("ann", "secret", byCode()); });
  // With the held reply, the step before ended logged in as "rich". This returns to "ann", the
  // account that createMaster is meant for.
  undisturbed([&] { account->login("ann", "secret", byCode()); });
  step("userServerService/createMaster", [&] { NetMaster::getIns()->createMaster("安安", 1, byCode()); });
}

// The functions build on one another: monsters() uses the newest room from farm(), and rewards()
// hatches eggs in the player's first stack. accounts() comes last because it switches to another
// user.
TEST_P(SimulatedFailures, KeepTheGamesRecordEqualToTheServers) {
  keeper();
  farm();
  monsters();
  goods();
  quests();
  adventures();
  rewards();
  purchases();
  accounts();
  // Comparing with an empty set, rather than asking whether untried is empty, makes the failure
  // message list the paths that are left.
  EXPECT_EQ(untried, std::set<std::string>()) << "each new operation needs a step in one of these functions";
}

// Names follow the position in testing::Values below, not the enum's value: index 0 is REFUSED and
// index 3 is HELD. A new failure needs its name at the same place in this array.
std::string failureName(const testing::TestParamInfo<ServerControl::SimulatedFailure>& info) {
  constexpr const char* NAMES[] = {"Refused", "Dropped", "Garbled", "AfterLogout"};
  return NAMES[info.index];
}

INSTANTIATE_TEST_SUITE_P(, SimulatedFailures,
                         testing::Values(LocalServer::REFUSED, LocalServer::DROPPED, LocalServer::GARBLED,
                                         LocalServer::HELD),
                         failureName);
}  // namespace
