// `./play fair` opens the game room. `./play minigame 3` starts one mini-game without payment.
#include "framework/makers.h"
#include "gallery/scenes.h"
#include "minigames/frame/base_mini_game.h"
#include "minigames/room/game_room_panel.h"
#include "screens/shared/places/mini_game_hooks.h"
#include "ui/popups/pop_center.h"

static const bool room = addKeeperScene("fair", [] {
  PopCenter::getIns()->closeAll(true);
  GameRoomPanel::getIns()->popIn();
});
static const bool game = addKeeperScene(
    "minigame", [] { playMiniGame(Value(sceneDetail()).whole(1)); },
    [] { expectDetail(listOf(Makers<BaseMiniGame, int>::ids())); });
