/*
 * Plays the mini-game room through its real panels: tests tap buttons by path, wait, and then read
 * labels, the number of coins and the state of the running game. A round begins either at the room
 * and its booth, where it costs coins, or directly through playMiniGame. In both cases the tip
 * panel has to be confirmed first, and a finished round ends in the result panel. Replies of the
 * local server are refused or held by naming the request before it is sent.
 */
#include "framework/device/mobi_tools.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/tables/table.h"
#include "minigames/frame/mini_game_panel.h"
#include "minigames/merge/mini_game3_slim_combiner.h"
#include "minigames/rings/mini_game5_tao_da_e.h"
#include "minigames/room/game_room_panel.h"
#include "minigames/room/mini_game_start_panel.h"
#include "minigames/walkers/mini_game4_wc_commander.h"
#include "runtime/display/clip.h"
#include "runtime/display/input.h"
#include "screens/shared/places/mini_game_hooks.h"
#include "support/session.h"
#include "ui/popups/alert.h"

struct GameRoom : ScreenSession {
  static constexpr int COIN = 20032;
  static int coins() { return BagCenter::getIns()->getNum(COIN); }
  // Waits for the button before tapping it, which is needed wherever a panel opens only after a
  // reply or an animation.
  static void tapSoon(const std::string& path) {
    Tour::until(path);
    Tour::tap(path);
  }
  static void openBooth() {
    GameRoomPanel::getIns()->popIn();
    tapSoon("btn_game2");
    Tour::until("btn_start");
  }
  // Needs an open MiniGamePanel, since the first cast is dereferenced at once. The second cast
  // gives null if the panel holds another kind of game.
  static Ref<ArcadeGame> game() {
    return std::dynamic_pointer_cast<ArcadeGame>(
        std::dynamic_pointer_cast<MiniGamePanel>(Tour::need("MiniGamePanel"))->game);
  }
  // Expects that the start button was tapped just before. The score is set directly instead of
  // being played for, so a test controls the reward and the record exactly. A RewardShowPanel that
  // follows is left to the caller.
  static bool playMolesFor(int score) {  // returns whether the result shows a new record
    tapSoon("MiniGameTipPanel/btn_yes");
    Tour::wait(3200);
    game()->score = score;
    // The second tap comes while the first is already closing the game. The result must still
    // appear, with the score set above.
    Tour::tap("MiniGamePanel/btn_close");
    Tour::tap("MiniGamePanel/btn_close");
    Tour::until("MinigameOverPanel/btn_yes");
    EXPECT_EQ(Tour::text("MinigameOverPanel/text_score"), std::to_string(score));
    // Has to be read before the next tap, which closes the result.
    bool record = Tour::shows("mc_newRecord");
    Tour::tap("MinigameOverPanel/btn_yes");
    Tour::wait(2000);
    return record;
  }
};

TEST_F(GameRoom, GamesArePaidOnceAndRewardedByScore) {
  int before = coins();
  openBooth();
  EXPECT_FALSE(Tour::shows("text_top"));
  // The point is worked out once and raw pointer events are sent to it, so that no frame passes
  // between the two taps. If both were charged, the total after this round would be one coin
  // short.
  auto start = stage->deviceMatrix() * Tour::place("btn_start");
  for (int tap = 0; tap < 2; ++tap) {  // both taps come before the reply
    Input::pointerDown(start);
    Input::pointerUp(start);
  }
  EXPECT_FALSE(playMolesFor(0));
  EXPECT_EQ(coins(), before) << "the price of the first game is refunded";
  tapSoon("RewardShowPanel");

  tapSoon("btn_start");
  EXPECT_TRUE(playMolesFor(40));
  EXPECT_EQ(coins(), before - 1 + 3);
  EXPECT_EQ(Tour::text("text_coin"), std::to_string(coins()));
  EXPECT_EQ(Tour::text("text_top"), "个人最佳：40");
  tapSoon("RewardShowPanel");

  tapSoon("btn_start");
  // Equalling the best score of 40 isn't a new record.
  EXPECT_FALSE(playMolesFor(40));
  tapSoon("RewardShowPanel");

  tapSoon("btn_start");
  EXPECT_FALSE(playMolesFor(0));
  EXPECT_EQ(Tour::text("RewardShowPanel/text_num"), "0");
  // The second round left before + 2, so the third and fourth together cost one coin.
  EXPECT_EQ(coins(), before + 1);
}

TEST_F(GameRoom, IgnoresTapsUntilTheBestScoresArrive) {
  // The reply is held, not refused: the room waits for it until release(). The last check proves
  // that the button is unreachable only because of the missing reply.
  server().failNext("miniGameService/getRecord", LocalServer::HELD);
  GameRoomPanel::getIns()->popIn();
  Tour::wait(1000);
  EXPECT_FALSE(Tour::reachable("btn_buyCoin"));
  server().release();
  Tour::wait(500);
  EXPECT_TRUE(Tour::reachable("btn_buyCoin"));
}

TEST_F(GameRoom, BoothStaysUsableAfterRefusalsOrWithoutCoins) {
  int before = coins();
  server().failNext("miniGameService/getRecord", LocalServer::REFUSED);
  openBooth();
  // Each refusal applies to one request only, so the next tap on the same button starts a game.
  server().failNext("miniGameService/gameStart", LocalServer::REFUSED);
  Tour::tap("btn_start");
  Tour::wait(500);
  EXPECT_EQ(coins(), before);
  EXPECT_TRUE(Tour::shows("GameRoomPanel"));

  Tour::tap("btn_start");
  // Still in time, because this request is sent only when the round ends.
  server().failNext("miniGameService/gameOver", LocalServer::REFUSED);
  playMolesFor(5);
  // Takes all the coins, so that the next start can't be paid. The booth must then open no game,
  // but still close.
  BagCenter::getIns()->subNumByType(COIN, coins());
  Tour::tap("btn_start");
  Tour::wait(500);
  EXPECT_FALSE(Tour::shows("MiniGamePanel"));
  Tour::tap("MiniGameStartPanel/btn_close");
  Tour::gone("MiniGameStartPanel");
}

TEST_F(GameRoom, ABrickGameThatCannotBeLoadedCostsNothing) {
  int before = coins();
  auto booth = MiniGameStartPanel::getIns();
  // Chooses the game directly instead of through the room, before the booth is shown.
  booth->cur = MiniGameVo(MiniGameType::GAME_BRICK);
  booth->popIn();
  Tour::until("btn_start");
  server().failNext("archiveInfoService/getArchiveInfo", LocalServer::REFUSED);
  Tour::tap("btn_start");
  Tour::wait(1000);
  EXPECT_EQ(coins(), before);
  EXPECT_FALSE(Tour::shows("MiniGamePanel"));
  // The refusal is used up by now, so this tap loads the game, and only now is the price taken.
  Tour::tap("btn_start");
  Tour::until("BrickStartMenuPanel");
  EXPECT_EQ(coins(), before - booth->cur.coin());
}

TEST_F(GameRoom, DraggingStopsAtTheLastGameAndOpensNone) {
  auto room = GameRoomPanel::getIns();
  // Four drags of 500 go far beyond the list, which must stop by itself. They begin on top of the
  // games, so a drag mistaken for a tap would open a booth.
  auto dragToTheEnd = [] {
    for (int i = 0; i < 4; ++i) Tour::dragFrom({320, 800}, 0, -500);
    Tour::wait(1000);
  };
  Table::setting.isOpenGame6 = false;
  room->popIn();
  Tour::until("btn_game1");
  dragToTheEnd();
  EXPECT_FALSE(Tour::shows("MiniGameStartPanel"));
  EXPECT_FALSE(Tour::shows("btn_game6"));
  // The last open game comes to rest at y 568 in full size, and the one two places before it is
  // shrunk to 0.6. Once game 6 is open, that place belongs to it.
  EXPECT_NEAR(Tour::need("btn_game5")->toStage({}).y, 568, 1);
  EXPECT_EQ(Tour::need("btn_game5")->scaleX, 1);
  EXPECT_EQ(Tour::need("btn_game3")->scaleX, 0.6);

  Tour::tap("GameRoomPanel/btn_close");
  Table::setting.isOpenGame6 = true;
  room->popIn();
  Tour::until("btn_game5");
  dragToTheEnd();
  EXPECT_NEAR(Tour::need("btn_game6")->toStage({}).y, 568, 1);
}

TEST_F(GameRoom, WalkersStopWhileTheQuitQuestionIsOpen) {
  playMiniGame(MiniGameType::GAME_BANYUN, done());
  tapSoon("MiniGameTipPanel/btn_yes");
  auto walkers = std::dynamic_pointer_cast<MiniGame4_WCCommander>(game());
  Tour::wait(2000);
  Tour::tap("MiniGamePanel/btn_close");
  double y = walkers->rens.at(0)->y;
  Tour::wait(6000);
  // During 6 seconds no walker moved, none was added and the level didn't rise.
  EXPECT_EQ(std::tuple(walkers->rens.size(), walkers->rens[0]->y, walkers->level), std::tuple(size_t(1), y, 1));
  Tour::tap("lbtn_no");
  Tour::wait(500);
  EXPECT_GT(walkers->rens[0]->y, y);
  // The back key asks the same question as the close button.
  Tour::key(Keys::BACK);
  tapSoon("lbtn_yes");
  tapSoon("MinigameOverPanel/btn_yes");
  Tour::gone("MiniGamePanel");
  EXPECT_EQ(outcome(), "done");
}

TEST_F(GameRoom, RoundsPauseUnderDialogsAndInTheBackground) {
  playMiniGame(MiniGameType::GAME_BANYUN);
  tapSoon("MiniGameTipPanel/btn_yes");
  auto walkers = std::dynamic_pointer_cast<MiniGame4_WCCommander>(game());
  Tour::wait(2000);
  // Adds up the current frames of all clips, so that even one animation that runs on changes the
  // snapshot.
  auto state = [&] {
    int frames = 0;
    walkers->eachBelow([&](auto& node) {
      if (auto clip = std::dynamic_pointer_cast<Clip>(node)) frames += clip->currentFrame();
    });
    return std::tuple(walkers->rens.size(), walkers->rens.at(0)->y, walkers->level, walkers->side, frames);
  };
  Alert::yes("网络错误", "请重试");  // as after a failed heartbeat
  Tour::wait();
  auto before = state();
  Tour::wait(6000);
  // In the game, a tap at this place would send the walkers to the right.
  tapSoon("TRELYesPanel/lbtn_yes");
  EXPECT_EQ(state(), before);
  Tour::wait(1000);
  EXPECT_GT(walkers->rens[0]->y, std::get<1>(before));

  Application::getIns()->dispatchEvent(Event::DEACTIVATE);
  Tour::wait();
  before = state();
  Tour::wait(6000);
  EXPECT_EQ(state(), before);
  Application::getIns()->dispatchEvent(Event::ACTIVATE);
  Tour::wait(500);
  EXPECT_GT(walkers->rens[0]->y, std::get<1>(before));
}

TEST_F(GameRoom, ARingHeldDuringAPhoneCallIsReturned) {
  playMiniGame(MiniGameType::GAME_TAODAE);
  tapSoon("MiniGameTipPanel/btn_yes");
  Tour::wait(4500);
  auto rings = std::dynamic_pointer_cast<MiniGame5_TaoDaE>(game());
  Input::pointerDown(stage->deviceMatrix() * Point{120, 1000});
  Tour::wait();
  ASSERT_TRUE(Tour::shows("mc_hand"));
  Application::getIns()->dispatchEvent(Event::DEACTIVATE);
  // The touch ends without a pointerUp. The ring must go back instead of being thrown, so no hole
  // may exist until the next tap.
  Input::cancelPointers();
  Application::getIns()->dispatchEvent(Event::ACTIVATE);
  Tour::wait();
  EXPECT_FALSE(Tour::shows("mc_hand"));
  EXPECT_TRUE(rings->holes.empty());
  Tour::tapAt({500, 1000});
  ASSERT_EQ(rings->holes.size(), 1u);
  EXPECT_EQ(rings->holes[0]->x, 500);
}

TEST_F(GameRoom, QuittingDuringTheCountDownNeverStartsPlay) {
  playMiniGame(MiniGameType::GAME_TAODAE);
  tapSoon("MiniGameTipPanel/btn_yes");
  Tour::wait(2000);
  Tour::tap("MiniGamePanel/btn_close");
  // A count-down that ran on would go further during this wait and could begin play, but the state
  // must stay ENDING.
  Tour::wait(2000);
  EXPECT_EQ(game()->state(), ArcadeGame::State::ENDING);
  Tour::until("MinigameOverPanel/btn_yes");
}
