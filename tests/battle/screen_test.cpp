// The battle screen, from its opening to the return, against the real server.
#include "battle/field/battle_ground.h"
#include "battle/screen/battle_over_panel.h"
#include "battle/screen/battle_panel.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/data/object_util.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "framework/drivers/activity_driver.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/bag_vo.h"
#include "game/model/boss_vo.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/rules/growth.h"
#include "monsters/mon_mov.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"
#include "runtime/display/input.h"
#include "runtime/time/tween.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/shared/places/task_start_panel.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/stages/stage_start_panel.h"
#include "story/story_panel.h"
#include "support/session.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/yes_no_panel.h"

namespace {
constexpr int PLAYER = BattleTeamVo::PLAYER, ENEMY = BattleTeamVo::ENEMY;

// BattleFlow::go() is given its start step as a callback on an object, and these methods are that
// step. They hand on the `over` they are called with, so that the battle can report its end.
struct Starter : Object {
  void start(const Value& record, const BattleFlow::Over& over) {
    BattleCenter::getIns()->startBattle(nullptr, record, {}, over);
  }
  void hunt(const Ref<BossVo>& boss, const BattleFlow::Over& over) {
    BattleCenter::getIns()->startBossBattle(boss, over);
  }
};

class BattleScreen : public ScreenSession {
 protected:
  explicit BattleScreen(const char* keeper = "evening") : ScreenSession(keeper) {}
  ~BattleScreen() override {  // stops a battle that is still running, so that it can't end during the next test
    if (Singleton::hasIns<BattlePanel>() && BattlePanel::getIns()->ground) ground().dispose();
  }

  static BattleGround& ground() { return *BattlePanel::getIns()->ground; }
  static BattleMon* first(int team) { return ground().side(team).stageMons.front(); }
  static int& ap() { return ground().side(PLAYER).vo->ap; }
  static Point onScreen(const BattleMon* mon) { return ground().toStage({mon->centerX(), mon->centerY()}); }

  // A battle started with done() adds a "done" to outcome() when it is over, whoever won.
  void enterStage() { StageStartPanel::getIns()->start(make<StageVo>("0101"), 1, nullptr, done()); }
  void enterRecord(const char* changes) {
    auto record = ObjectUtil::combineObject({StageCenter::getIns()->getStageBattle("0101", 1), Value::parse(changes)});
    BattleFlow::go({.start = on<&Starter::start>(starter.get(), record), .over = done()});
  }

  // No unit moves or casts automatically, so a test sees only the effects of its own actions.
  static void begin() {
    Tour::until("BattleStartTipUI");
    ground().setAutoSkill(false);
    // The units are stilled while the start tip still holds the battle back; after the tap they
    // could already act.
    for (auto mon : ground().monsters) mon->monVo->ai_search = 0;
    Tour::tap("BattleStartTipUI");
    Tour::wait(1300);
  }

  static void wipeOut(int team) {
    // Tests of the screen run outside the battle's loop, unlike those based on Fight. The damage
    // has to enter it first, so that timers and tweens it may start belong to the battle.
    InnerLoop::EnterLoop inside(ground().loop);
    auto& side = ground().side(team);
    // The braces copy both lists, so units can leave the originals as they die without disturbing
    // the loops.
    for (auto units : {side.mons, side.stageMons})
      for (auto mon : units) mon->beHurt(DamageType::NONE, nullptr, 1 << 30, {.realAtk = true});
  }

  // Taps through the result, rewards, level-ups and stories.
  static void tapUntilGone(const char* panel) {
    for (int i = 0; i < 200 && Tour::find(panel); ++i) {
      Tour::tapAt({320, 1000});
      Tour::wait(300);
    }
    Tour::gone(panel);
    Tour::gone("Blacker");
  }

  // Writes the player's progress as one text, so that two moments can be compared as a whole and a
  // failure shows the difference. The map sorts the monsters by id, which makes the text
  // independent of their order in the list.
  static std::string progress() {
    auto text = Value(Value::List{Master->money, Master->exp, Master->level}).json();
    std::map<int64_t, std::string> mons;
    for (auto& mon : Master->monsters) mons[mon->id] = Value(Value::List{mon->level, mon->exp}).json();
    for (auto& [id, one] : mons) text += one;
    for (auto [type, count] : Master->history->numKillMonsters) text += Value(Value::List{type, count}).json();
    return text;
  }

  Ref<Starter> starter = make<Starter>();
};

TEST_F(BattleScreen, ProgressAfterAWinMatchesTheServer) {
  auto before = progress();
  enterStage();
  begin();
  wipeOut(ENEMY);
  Tour::until("BattleOverPanel/mc_continue");
  EXPECT_EQ(outcome(), "");
  EXPECT_TRUE(Tour::text("list_mon/item_1/text_exp").starts_with("+"));
  tapUntilGone("BattlePanel");
  EXPECT_EQ(outcome(), "done");
  auto after = progress();
  EXPECT_NE(after, before);
  // Logging in again loads the progress from the server, in place of what the client worked out
  // itself.
  logIn("evening");
  EXPECT_EQ(progress(), after);
}

TEST_F(BattleScreen, DefeatAdviceDependsOnTheGoalAndBag) {
  // Shows the advice for a defeat in a battle with these goals and returns the frames of its two
  // lines. The first follows the goal: 1 without one, 2 for units to destroy, 3 for units to
  // protect. The second changes from 1 to 2 once the bag has a stone for the first monster's
  // element.
  auto advice = [](int mustFall, int mustLive) {
    BattleVo battle;
    battle.destroyMaxNum = mustFall;
    battle.protectMaxNum = mustLive;
    BattleOverPanel::getIns()->lose(battle);
    auto frame = [](const char* line) { return std::dynamic_pointer_cast<Clip>(Tour::need(line))->currentFrame(); };
    return std::pair(frame("mc_lose/mc_target"), frame("mc_lose/mc_growth"));
  };
  BattleOverPanel::getIns()->popIn();
  Master->bag->items.clear();
  EXPECT_EQ(advice(0, 0), std::pair(1, 1));
  EXPECT_EQ(advice(0, 2), std::pair(3, 1));
  BagCenter::getIns()->addItem(make<ItemVo>(RaisePotential::stone(Master->monsters[0]->element()), 1));
  EXPECT_EQ(advice(1, 0), std::pair(2, 2));
}

TEST_F(BattleScreen, WinnersJumpWithoutChangingTheStoppedBattle) {
  enterStage();
  begin();
  auto own = first(PLAYER);
  {
    // The block ends the guard before the taps and waits below, which belong to the screen and not
    // to the battle's loop.
    InnerLoop::EnterLoop inside(ground().loop);
    own->monMov->statusBeforeAtk();
    own->buff->addStandardMov("def", 1, 60000);
    tween(refTo(own), 9, {To::x(0)});  // as when the unit is being thrown
  }
  // The unit is now 30 off its place, in attack status and under a shield. The win has to undo all
  // three before the result is shown.
  own->container->x = 30;
  auto shield = own->childAt(own->childCount() - 1);
  wipeOut(ENEMY);
  Tour::until("BattleOverPanel/mc_continue");
  EXPECT_EQ(std::tuple(own->container->x, own->monMov->status, shield->alpha), std::tuple(0, MonMovStatus::NORMAL, 0));
  auto place = own->place();
  auto rng = ground().loop->rng();
  // y grows downwards, so the highest point is the smallest y. The jump has to rise by more than
  // 25 and come back to exactly 0, never below it.
  double highest = 0, lowest = -100;
  for (int frames = 0; frames < 90; ++frames) {
    Tour::wait(17);
    highest = std::min(highest, own->container->y);
    lowest = std::max(lowest, own->container->y);
  }
  EXPECT_TRUE(highest < -25 && lowest == 0) << highest << " " << lowest;
  // An unchanged place and random state show that the jumps leave the battle itself alone.
  EXPECT_TRUE(own->place() == place && ground().loop->rng() == rng);
}

TEST_F(BattleScreen, WinnersPhotoShowsEachMonsterOnceIncludingFallenOnes) {
  // In the second round a clone with the fallen unit's id returns to the field, so the dead unit
  // and its living copy both exist. The photo must still show just one of them.
  for (bool woken : {false, true}) {
    enterStage();
    begin();
    size_t team = ground().side(PLAYER).stageMons.size();
    auto fallen = first(PLAYER);
    {
      InnerLoop::EnterLoop inside(ground().loop);
      fallen->beHurt(DamageType::NONE, nullptr, 1 << 30, {.realAtk = true});
      if (woken) {
        auto back = fallen->clone();
        back->monVo->mid = fallen->mid();
        back->monVo->hp = 1;
        ground().addMonster(back);
      }
    }
    wipeOut(ENEMY);
    Tour::until("BattleOverPanel/mc_continue");
    Tour::wait(1000);
    auto figures = only(ground().container->children(), [](auto& child) {
      auto mon = dynamic_cast<BattleMon*>(child.get());
      return mon && mon->team() == PLAYER && mon->container->visible && mon->container->alpha == 1;
    });
    EXPECT_EQ(figures.size(), team);
    // `!woken` counts as 1 in the first round: of three units, two would be alive then, and three
    // in the second.
    EXPECT_EQ(ground().side(PLAYER).getAliveNum(), int(team) - !woken);
    EXPECT_EQ(ground().findMonsByTeam(PLAYER).size(), team - !woken);
    tapUntilGone("BattlePanel");
  }
}

TEST_F(BattleScreen, ARefusedResultChangesNothingAndClosesTheBattle) {
  auto before = progress();
  enterStage();
  begin();
  // Only the request that reports the result is refused. No tap follows the win, so the battle has
  // to close by itself.
  server().failNext("battleService/battleEnd", LocalServer::REFUSED);
  wipeOut(ENEMY);
  Tour::gone("BattlePanel");
  Tour::gone("Blacker");
  EXPECT_EQ(outcome(), "done");
  EXPECT_EQ(progress(), before);
}

TEST_F(BattleScreen, StartsAutomaticallyAndPausesInTheBackground) {
  // begin() isn't used here, because the tip must stay untouched: it is still there after 5.5
  // seconds, and within 2 more the battle starts by itself.
  enterStage();
  Tour::until("BattlePanel");
  Tour::gone("Blacker");
  Tour::tapAt({320, 600});  // ignored: the opening movie is still playing
  Tour::key(Keys::BACK);
  Tour::wait(5500);
  EXPECT_TRUE(Tour::find("BattleStartTipUI"));
  EXPECT_FALSE(Tour::find("BattlePausePanel"));
  Tour::wait(2000);
  ASSERT_TRUE(ground().battleIsStart);
  ground().setAutoSkill(false);

  auto app = ActivityDriver::getIns();
  app->deactivityHandler();
  int time = ground().battleTime.leftTime();
  Tour::wait(2000);
  EXPECT_EQ(ground().battleTime.leftTime(), time);
  app->activityHandler();
  EXPECT_FALSE(ground().paused);

  Alert::yes("网络错误", "请重试");  // as after a failed heartbeat
  Tour::wait();
  // The wait before this lets the alert open and pause the battle, so the time read here must no
  // longer change.
  time = ground().battleTime.leftTime();
  Tour::wait(2000);
  EXPECT_EQ(ground().battleTime.leftTime(), time);
  Tour::tap("TRELYesPanel/lbtn_yes");
  EXPECT_FALSE(ground().paused);

  Tour::wait(100);
  Tour::key(Keys::BACK);
  Tour::until("BattlePausePanel");
  app->deactivityHandler();
  app->activityHandler();
  EXPECT_TRUE(ground().paused) << "returning to the app must not end the player's pause";
  Tour::until("btn_continue");
  Tour::tap("btn_continue");
  EXPECT_FALSE(ground().paused);
  for (bool paused : {true, false}) {
    Tour::key(Keys::BACK);
    Tour::wait(500);
    EXPECT_EQ(ground().paused, paused);
  }
}

TEST_F(BattleScreen, DragsGiveOrdersAndCostActionPoints) {
  enterStage();
  begin();
  auto own = first(PLAYER), enemy = first(ENEMY);
  int cost = own->monVo->apCost;
  auto dragTo = [&](Point to) {
    Point from = onScreen(own);
    Tour::dragFrom(from, to.x - from.x, to.y - from.y);
  };

  // Exactly enough for one order, so that the remaining 0 proves the price.
  ap() = cost;
  dragTo(onScreen(enemy));
  EXPECT_EQ(own->targetMon, enemy);
  EXPECT_TRUE(own->lockTarget);
  EXPECT_EQ(Tour::text("text_ap").substr(0, 2), "0/");
  EXPECT_FALSE(ground().paused);

  ap() = 0;
  dragTo({320, 300});
  EXPECT_TRUE(own->lockTarget) << "without action points, the previous order stays";

  ap() = cost;
  dragTo({320, 300});
  ASSERT_TRUE(own->targetPoint);
  EXPECT_EQ(own->targetPoint->y, ground().vo->battlefield().y)
      << "a point above the field becomes a point on its upper edge";
  EXPECT_FALSE(own->lockTarget);
  for (auto mon : ground().monsters) EXPECT_EQ(mon->alpha, 1);

  ap() = cost;
  // The touch starts on the enemy, with the player's unit only 60 beside it, so that the order and
  // the selection go to different units.
  enemy->moveTo(own->x + 60, own->y);
  Tour::dragFrom(onScreen(enemy), 0, -200);
  EXPECT_EQ(ap(), 0) << "the player's nearest unit receives the order";
  EXPECT_EQ(ground().curSelectMon, enemy) << "the unit nearest to the start of the touch is selected, as after a tap";
}

TEST_F(BattleScreen, AnOrderInterruptedByAPhoneCallCostsNothing) {
  enterStage();
  begin();
  Point from = onScreen(first(PLAYER));
  int before = ap();
  // dragFrom() would finish the drag, but here it has to be still under way when the app goes to
  // the background. The touch is cancelled after that and before the return.
  Input::pointerDown(from);
  Input::pointerMove({from.x + 60, from.y});
  ASSERT_TRUE(ground().curControlMon);
  ActivityDriver::getIns()->deactivityHandler();
  Input::cancelPointers();
  ActivityDriver::getIns()->activityHandler();
  EXPECT_FALSE(ground().paused);
  EXPECT_EQ(ap(), before);
  EXPECT_FALSE(Tour::find("TouchLine"));
}

TEST_F(BattleScreen, IgnoresOtherFingersWhileAnOrderIsDragged) {
  MobiTools::platformsString = Platform::ANDORID;
  enterStage();
  begin();
  auto own = first(PLAYER), enemy = first(ENEMY);
  Point from = onScreen(own), to = onScreen(enemy), corner{600, 1000};
  // The other finger touches first in one round and second in the other, which must make no
  // difference.
  for (bool restsFirst : {false, true}) {
    // Cleared, or the order of the first round would make the second one pass.
    own->lockTarget = false;
    int before = ap() = 20;
    if (restsFirst) Input::pointerDown(corner, 1);
    Input::pointerDown(from, 2);
    if (!restsFirst) Input::pointerDown(corner, 1);
    Input::pointerMove({from.x + 60, from.y}, 2);
    ASSERT_EQ(ground().curControlMon, own);
    Input::pointerMove(to, 2);
    Input::pointerUp(corner, 1);
    EXPECT_EQ(ap(), before) << "the release of another finger doesn't end the order";
    Input::pointerUp(to, 2);
    EXPECT_EQ(own->targetMon, enemy);
    EXPECT_TRUE(own->lockTarget);
    EXPECT_FALSE(ground().paused);
  }
}

TEST_F(BattleScreen, SkillButtonsCastTheSkillsOfTheSelectedUnit) {
  enterStage();
  begin();
  Tour::tap("list_team1/item_1");
  auto skill = ground().curSelectMon->skill_1;
  ASSERT_TRUE(skill);
  ap() = 0;
  Tour::tap("ui_skill1");
  // cooldown() is true while the skill is ready, so it stays true when the cast is refused for
  // want of action points.
  EXPECT_TRUE(skill->cder.cooldown());
  ap() = skill->cost();
  Tour::tap("ui_skill1");
  EXPECT_EQ(ap(), 0);
  // The label shows whole seconds, rounded up: 4001 ms left are shown as 5, 4000 as 4.
  EXPECT_EQ(Tour::text("ui_skill1/text_cd"), std::to_string((skill->cder.leftTime() + 999) / 1000));

  Tour::tapAt(onScreen(first(ENEMY)));
  EXPECT_EQ(ground().curSelectMon, first(ENEMY));
  EXPECT_FALSE(Tour::shows(*Tour::find("ui_skill1")));
}

TEST_F(BattleScreen, PauseButtonAndLowerBarIgnoreTapsDuringCasts) {
  enterStage();
  begin();
  Tour::tap("list_team1/item_1");
  // The cast show pauses the battle. A tap on the pause button during it must not open the menu,
  // neither at once nor when the show has ended.
  Tour::tap("ui_skill1");
  ASSERT_TRUE(ground().paused);
  EXPECT_FALSE(Tour::reachable("btn_autoSkill"));
  Tour::tap("btn_pause");
  while (ground().paused) Tour::wait(50);
  EXPECT_FALSE(Tour::shows("BattlePausePanel"));
}

TEST_F(BattleScreen, TheResultClosesThePauseMenuAndItsQuestion) {
  enterStage();
  begin();
  // The battle is decided here, but its result isn't shown yet, which leaves time to open the menu
  // and its question. The result then has to close both, though the question is unanswered.
  wipeOut(ENEMY);
  Tour::tap("btn_pause");
  Tour::until("btn_escape");
  Tour::tap("btn_escape");
  Tour::until("mc_win");
  Tour::gone("BattlePausePanel");
  Tour::gone("TRELYesNoPanel");
  tapUntilGone("BattlePanel");
  EXPECT_FALSE(PopCenter::getIns()->topPanel());
}

TEST_F(BattleScreen, StoriesPlayOneByOneBeforeTheResult) {
  enterStage();
  begin();
  // The stories wait for each other: skipping the first lets the second start, and the battle
  // stops only after the last. The time they take must not count as battle time.
  ground().storyStart("battle_0210_1");
  ground().storyStart("battle_0304_1");
  wipeOut(ENEMY);
  ground().storyStart("battle_0307_1");  // ignored: the battle is already decided
  int fought = ground().battleTime.passTime();
  for (auto told : {"battle_0210_1", "battle_0304_1"}) {
    Tour::wait(1500);
    EXPECT_EQ(StoryPanel::getIns()->curScript(), told);
    EXPECT_FALSE(ground().stop);
    Tour::tap("btn_skip");
  }
  EXPECT_EQ(std::pair(ground().winnerTeam, ground().battleTime.passTime()), std::pair(PLAYER, fought));
  Tour::until("BattleOverPanel/mc_continue");
  EXPECT_FALSE(Tour::find("StoryPanel"));
}

TEST_F(BattleScreen, PlaysStoriesEvenIfAnEndRuleAlreadyHolds) {
  for (auto rules : {R"({"winType": [4]})", R"({"loseType": [4]})", R"({"teams": [{"team": 2, "mons": []}]})"}) {
    SCOPED_TRACE(rules);
    enterRecord(rules);
    begin();
    ground().storyStart("battle_0210_1");
    Tour::wait(1500);
    EXPECT_EQ(StoryPanel::getIns()->curScript(), "battle_0210_1");
    Tour::tap("btn_skip");
    Tour::gone("StoryPanel");
    EXPECT_FALSE(ground().stop);
    // Ends the battle by hand, so that the next record starts with the panel closed.
    ground().escape();
    tapUntilGone("BattlePanel");
  }
}

TEST_F(BattleScreen, PopupsOpenedDuringTransitionsStayAboveThePlace) {
  auto place = StoreGroundPanel::getIns();
  place->popIn();
  BattleFlow::go(
      {.start = on<&Starter::start>(starter.get(), StageCenter::getIns()->getStageBattle("0101", 1)), .from = place});
  // As if the player had collected a letter's reward, and the server's reply only arrived now.
  RewardShowPanel::show({make<RewardShowVo>(RewardType::MONEY, 1)});
  begin();
  wipeOut(ENEMY);
  Tour::until("BattleOverPanel/mc_continue");
  Tour::tap("BattleOverPanel/mc_continue");
  // Opened while the battle is closing. It has to end up on top, with the place and the reward
  // still below it.
  Alert::yes("", "while the cover falls");
  Tour::gone("BattlePanel");
  auto open = PopCenter::getIns()->above();
  ASSERT_GE(open.size(), 3);
  EXPECT_EQ(open[0], place);
  EXPECT_EQ(open[1], RewardShowPanel::getIns());
  EXPECT_EQ(open.back(), TRELYesPanel::getInstance());
}

TEST_F(BattleScreen, LongFieldsShowTheirTutorialAndLimitScrolling) {
  MobiTools::platformsString = Platform::ANDORID;
  // The tutorial depends on this mark being absent, so it is removed here; the last check sees it
  // set again.
  Master->history->guide_record.erase("battleTeach2");
  enterRecord(R"({"groundType": "7", "battleField": {"fieldMode": true, "fieldName": "long"}})");
  begin();
  EXPECT_TRUE(ground().paused);
  while (!Tour::find("TRELYesNoPanel")) Tour::until("BattleGuidePanel"), Tour::tap("BattleGuidePanel");
  Tour::until("TRELYesNoPanel");
  Tour::tap("TRELYesNoPanel/lbtn_yes");
  Tour::gone("BattleGuidePanel");
  EXPECT_FALSE(ground().paused);

  Input::pointerDown({600, 1000}, 1);
  // The three drags ask for 1500 px in all. The field has to stop where its right edge meets that
  // of the screen, which is 640 wide: a page of 1000 would stop at -360. The other finger rests
  // throughout and must not hinder the scrolling.
  for (int i = 0; i < 3; ++i) Tour::dragFrom({560, 340}, -500, 80);
  EXPECT_EQ(ground().x, 640 - ground().page().width);
  Input::pointerUp({600, 1000}, 1);

  // This finger goes down during the battle and moves only after the win, when it must no longer
  // scroll the winners out of view: they stay between x 100 and 540.
  Input::pointerDown({60, 340}, 1);
  wipeOut(ENEMY);
  Tour::until("BattleOverPanel/mc_continue");
  for (double x : {160, 560}) Input::pointerMove({x, 340}, 1);
  Input::pointerUp({560, 340}, 1);
  for (auto winner : ground().side(PLAYER).stageMons) EXPECT_NEAR(onScreen(winner).x, 320, 220);
  EXPECT_TRUE(Master->history->guide_record.contains("battleTeach2"));
}

TEST_F(BattleScreen, BossHuntsCountAsWonAndShowTheirDamage) {
  BossCenter::getIns()->getBossList();
  waitForReplies();
  ASSERT_FALSE(BossCenter::getIns()->bossData.empty());
  auto boss = BossCenter::getIns()->bossData.front();
  boss->currentHp = 1000;
  BattleFlow::go({.start = on<&Starter::hunt>(starter.get(), boss)});
  begin();
  ground().battleRecords.bossPoint = 321;
  // The player's own side falls, yet the result has to be shown as a win.
  wipeOut(PLAYER);
  Tour::until("mc_win");
  EXPECT_NE(Tour::text("BattleOverPanel/text_bossPoint").find("321"), std::string::npos);
}

TEST_F(BattleScreen, FightsABeatenBossThatHasNoBeatenForm) {
  auto boss = make<BossVo>();
  // Both are copies: `usual` restores the table at the end, and `shorter` keeps only the forms
  // whose process isn't negative.
  auto usual = boss->table(), shorter = usual;
  shorter.battle = {};
  for (auto& [at, form] : usual.battle)
    if (form.process >= 0) shorter.battle.put(at, form);
  Table::boss_info.put(boss->bossId, shorter);
  boss->currentHp = -1;
  BattleFlow::go({.start = on<&Starter::hunt>(starter.get(), boss)});
  begin();
  EXPECT_FALSE(ground().side(ENEMY).stageMons.empty());
  // The table outlives the test, so the entry has to be put back. A failed ASSERT above would
  // leave the test before this line; an EXPECT doesn't.
  Table::boss_info.put(boss->bossId, usual);
}

struct QuestBattle : BattleScreen {
  QuestBattle() : BattleScreen("tutored") {}

  static Ref<TaskVo> quest() { return TaskCenter::getIns()->getTaskByPosition(make<StageVo>("0101")->place(1)); }
  void enter() {
    enterStage();
    for (int i = 0; i < 200 && !Tour::find("BattlePanel"); ++i) Tour::tapAt({320, 1000}), Tour::wait(300);
    begin();
  }
};

// Three fights with one quest: an escape that counts as a defeat, a win whose quest step the
// server refuses, and an accepted win. Only the last may move the quest on, so `step` is read
// once, before the first.
TEST_F(QuestBattle, AdvancesQuestsOnlyIfTheServerAcceptsTheWin) {
  auto task = quest();
  ASSERT_TRUE(task);
  int step = task->step;

  enter();
  Tour::tap("btn_pause");
  Tour::until("btn_escape");
  Tour::tap("btn_escape");
  Tour::until("TRELYesNoPanel");
  Tour::tap("TRELYesNoPanel/lbtn_yes");
  Tour::until("mc_lose");
  tapUntilGone("TaskStartPanel");
  EXPECT_EQ(task->step, step);
  EXPECT_TRUE(TaskCenter::getIns()->getTaskByType("2001001")) << "the first defeat unlocks the quest with advice";

  enter();
  server().failNext("taskService/taskCompleteStep", LocalServer::REFUSED);
  wipeOut(ENEMY);
  tapUntilGone("TaskStartPanel");
  EXPECT_EQ(task->step, step);

  enter();
  wipeOut(ENEMY);
  tapUntilGone("TaskStartPanel");
  EXPECT_EQ(task->step, step + 1);
  EXPECT_TRUE(StageCenter::getIns()->isStagePass("0101", 1));
  EXPECT_EQ(outcome(), "done done done");
  logIn("tutored");
  // Asked for anew by its type, since `task` is the object from before the login.
  EXPECT_EQ(TaskCenter::getIns()->getTaskByType(task->typeId)->step, step + 1);
}
}  // namespace
