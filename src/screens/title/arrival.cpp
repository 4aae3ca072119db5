#include "screens/title/arrival.h"

#include "framework/drivers/caller.h"
#include "game/bridge/qel_bridge.h"
#include "game/bridge/role_report.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/game_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/master_center.h"
#include "game/net/net_master.h"
#include "runtime/system/file.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/title/login_bg.h"
#include "screens/title/press_start_panel.h"
#include "story/story_panel.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/sound/bgm_player.h"
#include "ui/sound/sound_center.h"

static constexpr int STEP_DELAY = 100;  // ms between two steps, so that the effects of the first one can finish
static constexpr int TITLE_FADE = 1000, USUAL_FADE = 500;

void Arrival::begin() {
  auto arrival = getInstanceOrCreate<Arrival>().get();
  if (auto sdk = QelBridge->eventer(); sdk && PressStartPanel::usesSdk())
    sdk->addEventListener(QelBridgeEvent::USER_CHANGE, on<&Arrival::userChanged>(arrival));
  NetMaster::getIns()->loadMaster(on<&Arrival::loaded>(arrival),
                                  on<&PressStartPanel::start>(PressStartPanel::getIns().get()));
}

// Called when the player has changed the account in the publisher's SDK. Closes all screens before the dialog opens,
// because another person may be using the phone now, who mustn't see or use anything of the previous keeper.
void Arrival::userChanged() {
  PressStartPanel::reload();
  GameCenter::getIns()->userChangeInGame();
}

void Arrival::loaded(const Value& record) {
  record_ = record;
  Caller::delayCall(on<&Arrival::cover>(this), STEP_DELAY);
}

void Arrival::cover() { Blacker::getIns()->show(on<&Arrival::build>(this)); }

void Arrival::build() {
  // On the web page, reading art that isn't downloaded yet would stop the game without a message.
  if (!File::resolve("app:/ui").downloaded()) return Caller::delayCall(on<&Arrival::build>(this), STEP_DELAY);
  Alert::pauseMsg();
  MasterCenter::getIns()->loadMasterData(std::exchange(record_, {}));
  PressStartPanel::getIns()->showOutAndRemove();
  LoginBg::getIns()->showOutAndRemove();
  Game::getIns()->beforeGroundCheck();
  Caller::delayCall(on<&Arrival::run>(this), STEP_DELAY);
}

void Arrival::run() {
  BgmPlayer::getIns()->setDelay(TITLE_FADE);
  SoundCenter::getIns()->bgmStop();
  BgmPlayer::getIns()->setDelay(USUAL_FADE);
  GameCenter::getIns()->startGame();

  bool firstTime = GuideCenter::getIns()->checkCur(GMain::firstStory);
  if (firstTime)
    StoryPanel::getIns()->start("sys_guide_1", on<&Arrival::openFarm>(this));
  else
    Caller::delayCall(on<&Arrival::openFarm>(this), STEP_DELAY);
  // The key contains createTime, because ids are only unique within a server.
  auto reported = std::to_string(Master->id) + "registered" + std::to_string(Master->createTime);
  // Reports a new keeper only once, even if the first story is played again.
  RoleReport::entered(firstTime && !Saver::getAuto(reported).flag());
  if (firstTime) Saver::saveAuto(reported, true);
}

void Arrival::openFarm() {
  auto guide = GuideCenter::getIns();
  // The step is finished only after the story, so that a player who leaves during the story sees it again.
  if (guide->checkCur(GMain::firstStory)) guide->fin();
  StoreGroundPanel::getIns()->popIn();
  Blacker::getIns()->hide(on<&Arrival::arrived>(this));
}

void Arrival::arrived() {
  Alert::resumeMsg();
  MonsterCenter::getIns()->startSecondListener();
  MasterCenter::getIns()->autoCheckLevelUp();
}
