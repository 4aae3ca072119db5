// The brick game as a whole: its save, its rewards and its screens.
#include "brick_fixture.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/centers/session/guide_center.h"
#include "game/net/net_mini_game.h"
#include "minigames/brick/brick_ground_center.h"
#include "minigames/brick/screens/brick_ground_panel.h"
#include "minigames/frame/mini_game_panel.h"
#include "ui/popups/alert.h"
#include "ui/popups/logo_show.h"
#include "ui/popups/pop_center.h"

namespace {
// Receives the replies and the final score. A score of -1 means that the game hasn't reported its
// end yet, which differs from an end with 0 points.
struct Heard : Object {
  void slot(const Value& slot) { text = slot["data"].text(); }
  void over(int points) { score = points; }
  std::string text;
  int score = -1;
};

// Plays through the real screens: store puts a save on the server, enter starts the game, toStages
// and open lead to a match, and stored reads back what the server has, not what the program holds
// in memory.
struct BrickGameTest : BrickFixture {
  void store(const std::string& text) {
    NetMiniGame::getIns()->saveData("brickGame", text, "", "");
    waitForReplies();
  }
  // If no reply arrives in time, this returns the text of the previous call.
  std::string stored() {
    NetMiniGame::getIns()->loadData("brickGame", on<&Heard::slot>(heard.get()));
    Tour::wait(100);
    return heard->text;
  }
  int storedCoins() { return Value::parse(stored())["money"].whole(); }

  void enter() {
    heard->score = -1;
    auto host = make<MiniGamePanel>(MiniGameType::GAME_BRICK);
    host->popIn();
    host->gameStart(on<&Heard::over>(heard.get()));
    Tour::wait(1000);
  }
  // Waits for the button before tapping it. Tour::tap alone is used where a tap has to come at
  // once.
  static void tap(const std::string& path) {
    Tour::until(path);
    Tour::tap(path);
  }
  void toStages() {
    enter();
    tap("btn_start");
    tap("BrickChapterSelectPanel/item_1");
    tap("btn_select");
  }
  // The number is a place in the list shown, not a stage: after stage 12 is won, place 1 holds
  // stage 13. The wait lets the match's panel come to the top, from which the match is taken.
  void open(int cell) {
    tap("BrickStageSelectPanel/item_" + std::to_string(cell));
    Tour::wait(500);
    ground = std::dynamic_pointer_cast<BrickGroundPanel>(PopCenter::getIns()->topPanel())->ground;
  }
  // Hits everything except walls until it is gone, and lets the match find out by itself that it
  // is won. That needs a running loop and at least one ball.
  void win() {
    InnerLoop::EnterLoop inside(ground->loop);
    for (auto& piece : ground->monsters)
      while (!piece->vo.wall && !piece->gone) piece->hit(*ground->balls[0]);
    ground->gameRun();
  }
  void kill() {  // the program ends without saving to the server
    PopCenter::getIns()->closeAll(true);
    logIn("rich");
  }

  Ref<Heard> heard = make<Heard>();
};

// Stages 3 and 10 are passed, which unlocks 4 and 11, the stages the tests open. The points add up
// to 90.
constexpr auto VETERAN = R"({"heroData": {}, "stageData": {"3": {"pt": 40}, "10": {"pt": 50}}, "money": 400})";
}  // namespace

TEST_F(BrickGameTest, RewardsDependOnResultTimeAndHitPoints) {
  // The parts are the coins for the stage, the time and the hit points left. A win with 6 of 12
  // hit points gets half of 7, rounded down to 3. A defeat pays by its duration, and leaving pays
  // nothing even after 240 s.
  struct {
    BrickResult result;
    std::array<int, 3> parts;
  } cases[] = {{{.win = true, .hp = 12, .hpmax = 12}, {21, 7, 7}},
               {{.win = true, .hp = 6, .hpmax = 12}, {21, 7, 3}},
               {{.seconds = 0}, {}},
               {{.seconds = 40}, {2, 2, 0}},
               {{.seconds = 240}, {12, 12, 0}},
               {{.back = true, .seconds = 240}, {}}};
  for (auto& [result, parts] : cases) {
    auto pay = result.pay(BrickStage(1));
    EXPECT_EQ((std::array{pay.stage, pay.time, pay.hp}), parts) << result.seconds;
  }
}

TEST_F(BrickGameTest, WinsUnlockTheNextStageAndKeepHighScores) {
  EXPECT_FALSE(save().checkStageUnlock(2));
  for (int points : {30, 35, 31}) save().passStage(1, points);
  EXPECT_TRUE(save().checkStageUnlock(2));
  EXPECT_FALSE(save().checkStageUnlock(3));
  save().passStage(6, 60);
  // Only the best result of each stage counts: 35 for stage 1 and 60 for stage 6.
  EXPECT_EQ(save().getPoint(), 95);
  EXPECT_TRUE(GuideCenter::getIns()->checkFin("brick6"));
}

TEST_F(BrickGameTest, InvalidNumbersInASaveAreCorrected) {
  // Bad numbers don't make a save unreadable. Each is corrected on its own: too large a level
  // becomes the highest, a negative one or a text the lowest, and missing coins become 0.
  ASSERT_EQ(save().loadData(R"({"heroData": {"1": {"hp": 1e99, "atk": -4, "spd": "x"}}, "money": -5})"),
            BrickMasterVo::LOADED);
  BrickHeroVo hero(1);
  EXPECT_EQ(hero.all_hp(), 12 + 85);
  EXPECT_EQ(hero.all_atk(), 13);
  EXPECT_TRUE(hero.unlock());
  EXPECT_EQ(BrickHeroVo(2).all_spd(), 6);
  EXPECT_EQ(save().money, 0);
  EXPECT_TRUE(save().checkStageUnlock(1));
}

TEST_F(BrickGameTest, UnreadableSavesEndTheGameAndAreKept) {
  // The first three texts are cut off or have the wrong structure. The last one is fine, but the
  // server refuses to send it.
  for (std::string text : {R"({"heroData": {"1": )", "[1]", R"({"heroData": 7})", VETERAN}) {
    store(text);
    if (text == VETERAN) server().failNext("archiveInfoService/getArchiveInfo", LocalServer::REFUSED);
    enter();
    EXPECT_EQ(heard->score, 0) << text;
    EXPECT_FALSE(PopCenter::getIns()->topPanel());
    // Saving now would replace the player's progress with an empty save, so it must have no effect
    // on the server.
    BrickDataCenter::getInstance()->save();
    EXPECT_EQ(stored(), text);
  }
}

TEST_F(BrickGameTest, LeavingSavesReportsPointsAndRestoresTheSound) {
  store(VETERAN);
  toStages();
  open(4);
  tap("btn_menu");
  tap("btn_sound");
  EXPECT_EQ(SoundCenter::getIns()->bgmVolume(), 0);
  tap("BrickGamingMenuPanel/btn_back");
  tap("lbtn_yes");
  Tour::until("BrickGameOverPanel/btn_back");
  // Goes back screen by screen from the result until the game is closed.
  for (int screen = 0; screen < 4; ++screen) {
    Tour::key(Keys::BACK);
    Tour::wait(500);
  }
  EXPECT_EQ(heard->score, 90);
  EXPECT_FALSE(PopCenter::getIns()->topPanel());
  EXPECT_EQ(stored(), save().getData());
  // The match that was left has earned nothing.
  EXPECT_EQ(storedCoins(), 400);
  EXPECT_EQ(SoundCenter::getIns()->bgmVolume(), 1);
}

TEST_F(BrickGameTest, WinsAreKeptIfTheProgramIsKilled) {
  store(VETERAN);
  toStages();
  open(11);
  win();
  tap("BrickGameOverPanel/btn_back");
  EXPECT_EQ(storedCoins(), 400 + 95);  // the server has stored the coins of the first win
  open(12);
  win();
  tap("BrickGameOverPanel/btn_back");
  EXPECT_EQ(Tour::text("BrickStageSelectPanel/item_1/text_level"), "13");
  // The coins of the second win haven't reached the server yet, so at this point only the program
  // itself knows of them.
  EXPECT_EQ(storedCoins(), 400 + 95);
  open(1);
  win();
  Tour::until("BrickGameOverPanel");
  int coins = save().money;
  kill();  // while the coins are still being counted

  enter();
  // The server can't have supplied these coins, so they show that the game also keeps its save on
  // the device.
  EXPECT_EQ(save().money, coins);
  EXPECT_TRUE(save().checkStageFinish(13));
  // Even if the last save is refused, the game closes and reports its points, and nothing is lost
  // at the next start.
  server().failNext("archiveInfoService/saveInfo", LocalServer::REFUSED);
  tap("btn_exit");
  Tour::wait(500);
  EXPECT_EQ(heard->score, save().getPoint());
  enter();
  EXPECT_EQ(save().money, coins);

  kill();
  store(R"({"heroData": {}, "money": 7777})");  // as if played on another device meanwhile
  enter();
  // The newer save on the server wins over the one kept on the device.
  EXPECT_EQ(save().money, 7777);
}

TEST_F(BrickGameTest, ShopSellsAffordableUpgradesAndSavesAfterPurchases) {
  store(VETERAN);
  toStages();
  tap("BrickStageSelectPanel/btn_shop");
  tap("BrickShopPanel/btn_back");
  Tour::tap("BrickStageSelectPanel/btn_back");  // a hasty second tap
  // Visiting the shop without buying saves nothing, so the server's text is still the same to the
  // letter.
  EXPECT_EQ(stored(), VETERAN);
  tap("BrickStageSelectPanel/btn_shop");
  tap("switch_para/btn_4");
  tap("BrickShopPanel/btn_next");
  // Unlocking the archer costs 300 of the 400 coins, and one level of speed takes the remaining
  // 100.
  EXPECT_EQ(Tour::text("text_msg"), "解锁 弓箭手 300 金币");
  tap("btn_buyHero");
  tap("btn_buy");
  EXPECT_EQ(Tour::text("BrickShopPanel/text_spd"), "6.5");
  EXPECT_EQ(Tour::text("BrickStageSelectPanel/text_money"), "0");
  EXPECT_FALSE(BrickHeroVo(2).raise(BRICK_HP));
  tap("BrickShopPanel/btn_back");
  EXPECT_EQ(Value::parse(stored())["heroData"]["2"]["spd"], 2);

  // Has enough coins for every level, so the loop ends because raise refuses at the highest level
  // and not for lack of money.
  save().money = 99'999;
  while (BrickHeroVo(1).raise(BRICK_HP)) continue;
  EXPECT_EQ(save().money, 99'999 - 6400);
  tap("BrickStageSelectPanel/btn_shop");
  EXPECT_EQ(Tour::text("text_msg"), "生命 已达到最高等级!");
}

TEST_F(BrickGameTest, InterruptedMatchesPauseAndEarnNothingMeanwhile) {
  store(VETERAN);
  toStages();
  open(4);
  Tour::wait(1500);
  Alert::yes("网络错误", "请重试");  // as after a failed heartbeat
  Tour::wait();
  double y = ground->balls[0]->y;
  EXPECT_FALSE(ground->running());
  // Eight hours pass behind the alert, and later again while the program is inactive. Neither may
  // move the ball or count as playing time.
  clock(8 * 3600);
  EXPECT_EQ(ground->balls[0]->y, y);
  tap("TRELYesPanel/lbtn_yes");
  EXPECT_TRUE(ground->running());
  Application::getIns()->dispatchEvent(Event::DEACTIVATE);
  clock(8 * 3600);
  Application::getIns()->dispatchEvent(Event::ACTIVATE);
  tap("btn_return");
  // A defeat pays by its duration. Had the hours counted, there would be more than 400 coins now.
  ground->hurt(999, {});
  Tour::until("BrickGameOverPanel/btn_back");
  EXPECT_EQ(save().money, 400);
}

TEST_F(BrickGameTest, TutorialKeepsItsPageThroughPauses) {
  toStages();
  open(1);
  // Returns the tutorial's current page, or 0 if it isn't shown.
  auto page = [&] {
    auto pages = std::dynamic_pointer_cast<LogoShow>(Tour::find("BrickGround/LogoShow"));
    return pages ? pages->flag : 0;
  };
  Tour::tap("BrickGround");
  EXPECT_EQ(page(), 2);
  tap("btn_menu");
  Tour::wait(20'000);
  tap("btn_return");
  Application::getIns()->dispatchEvent(Event::DEACTIVATE);  // interrupts the game before the tutorial's page is back
  Application::getIns()->dispatchEvent(Event::ACTIVATE);
  tap("btn_return");
  Tour::wait(500);
  EXPECT_EQ(page(), 2);
  EXPECT_FALSE(ground->running());
  tap("BrickGroundPanel/btn_back");
  tap("lbtn_no");
  Tour::wait(500);
  EXPECT_EQ(page(), 2);
  EXPECT_TRUE(ground->running());
  // The tip follows only after the last page, so it must not appear while page 2 is still open.
  EXPECT_FALSE(Tour::find("BrickGround/TipShow"));
  Tour::tap("BrickGround");
  EXPECT_EQ(page(), 0);
  EXPECT_TRUE(Tour::find("BrickGround/TipShow"));
}

TEST_F(BrickGameTest, FingersSteerImmediatelyAndPausesReleaseKeys) {
  store(VETERAN);
  toStages();
  open(4);
  Application::getIns()->multiTouch = true;
  // Measures how far the plank moves during one wait; 5 to either side is its normal speed.
  auto moves = [&] {
    double before = ground->p1->x;
    Tour::wait();
    return ground->p1->x - before;
  };
  Input::pointerDown({100, 700}, 0);
  EXPECT_EQ(moves(), -5);
  // A finger on the skill button starts the held ball but doesn't steer. Fingers on both sides
  // cancel each other out, and when the left one is lifted the right one takes over.
  Input::pointerDown({556, 968}, 1);  // the skill button
  EXPECT_EQ(moves(), -5);
  EXPECT_FALSE(ground->balls[0]->held());
  Input::pointerDown({500, 700}, 2);
  EXPECT_EQ(moves(), 0);
  Input::pointerUp({100, 700}, 0);
  EXPECT_EQ(moves(), 5);
  Input::pointerUp({556, 968}, 1);
  Input::pointerUp({500, 700}, 2);

  Input::keyDown(Keys::LEFT);
  EXPECT_EQ(moves(), -5);
  Application::getIns()->dispatchEvent(Event::DEACTIVATE);
  // The key is let go while the program is inactive. The pause has to forget it, or the plank
  // would keep moving left afterwards.
  Input::keyUp(Keys::LEFT);
  Application::getIns()->dispatchEvent(Event::ACTIVATE);
  EXPECT_FALSE(ground->running());
  tap("btn_return");
  EXPECT_TRUE(ground->running());
  EXPECT_EQ(moves(), 0);
}

TEST_F(BrickGameTest, CanPauseWithASecondFingerWhileSteering) {
  MobiTools::platformsString = Platform::ANDORID;
  store(VETERAN);
  toStages();
  open(4);
  Application::getIns()->multiTouch = true;
  for (auto button : {"btn_menu", "BrickGroundPanel/btn_back"}) {
    // Pointers are given in the device's coordinates, so the button's place on the stage has to be
    // converted.
    auto place = stage->deviceMatrix() * Tour::place(button);
    Input::pointerDown({100, 700}, 0);
    Input::pointerDown(place, 1);
    Input::pointerUp(place, 1);
    EXPECT_FALSE(ground->running()) << button;
    // The steering finger stays down during the whole tap on the button and is lifted only in the
    // pause.
    Input::pointerUp({100, 700}, 0);
    Tour::wait(500);
    Tour::key(Keys::BACK);
    Tour::wait(500);
    EXPECT_TRUE(ground->running()) << button;
  }
}
