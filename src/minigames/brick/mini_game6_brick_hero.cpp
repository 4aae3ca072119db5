/*
 * Leads the brick game from loading to leaving. After a successful load, realstart() opens the
 * start menu and waits for GAME_OVER, which leads through leave() to a save. Both outcomes of the
 * save end in saved(), which sets the score and finishes the mini-game. The volumes are kept in
 * realstart() and put back in dispose().
 */
#include "minigames/brick/mini_game6_brick_hero.h"

#include "framework/frames/ff.h"
#include "game/centers/adventure/mini_game_center.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_event.h"
#include "minigames/brick/brick_game.h"
#include "minigames/brick/brick_master_vo.h"
#include "minigames/brick/screens/brick_start_menu_panel.h"
#include "runtime/display/clip.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

static const bool brickHeroKnown = Makers<BaseMiniGame, int>::add<MiniGame6_BrickHero>(MiniGameType::GAME_BRICK);

void MiniGame6_BrickHero::gamestart() {
  // If loading fails, the mini-game ends at once and realstart() isn't called.
  BrickDataCenter::getInstance()->loadBrickGame(on<&MiniGame6_BrickHero::realstart>(this),
                                                on<&BaseMiniGame::gameover>(this));
}

void MiniGame6_BrickHero::realstart() {
  for (auto movie : {"mov.boom", "mov.boom1", "mov.boomboom", "mov.gedang", "mov.hit", "mon.hitHero", "BIT_NUMBER"})
    FF::getFC(movie);  // fills the frame cache now, because doing so during a match would cause a delay
  addChild(FF::getMC("ui.BrickBgUI"));
  // This must be read before soundOff(), so that the program's own volumes are kept.
  volumes_ = {SoundCenter::getIns()->bgmVolume(), SoundCenter::getIns()->effectVolume};
  if (!BrickGame::sound()) BrickGame::soundOff();
  BrickEvent::GAME_OVER.subscribe(on<&MiniGame6_BrickHero::leave>(this));
  BrickStartMenuPanel::getInstance()->popIn();
}

void MiniGame6_BrickHero::leave() {
  // Unsubscribing first keeps a second GAME_OVER from starting another save while this one is
  // under way.
  BrickEvent::GAME_OVER.unsubscribe(on<&MiniGame6_BrickHero::leave>(this));
  BrickDataCenter::getInstance()->save(on<&MiniGame6_BrickHero::saved>(this), on<&MiniGame6_BrickHero::notSaved>(this));
}

void MiniGame6_BrickHero::notSaved() {
  Alert::showMsg(lang("进度先存在本机，下次来玩再上传。"));
  saved();
}

void MiniGame6_BrickHero::saved() {
  score = BrickDataCenter::master().getPoint();
  BrickStartMenuPanel::getInstance()->showOut();
  gameover();
}

// Called when the player leaves the game, and also when all panels are closed, for example at a logout.
void MiniGame6_BrickHero::dispose() {
  // Needed for a game that is closed without GAME_OVER, where leave() hasn't run.
  BrickEvent::GAME_OVER.unsubscribe(on<&MiniGame6_BrickHero::leave>(this));
  // The exchange empties volumes_, so a second call restores nothing. A game that never reached
  // realstart() leaves the sound as it is.
  if (auto before = std::exchange(volumes_, {})) {
    SoundCenter::getIns()->bgmVolume(before->music);
    SoundCenter::getIns()->effectVolume = before->effects;
  }
  BaseMiniGame::dispose();
}
