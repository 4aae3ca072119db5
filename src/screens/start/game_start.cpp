/*
 * Starts the game as a chain of callbacks: begin() loads the first resources, loadTables() the
 * second group, and finish() sets up tables and services and then calls ready_. An error in either
 * load or in the tables ends in failed(). title_ decides along the way whether progress and the
 * title screen are shown.
 */
#include "screens/start/game_start.h"

#include "framework/device/mobi_tools.h"
#include "framework/drivers/activity_driver.h"
#include "framework/hook.h"
#include "game/centers/session/display_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/game_center.h"
#include "game/model/game_sound.h"
#include "game/net/net_center.h"
#include "game/tables/table.h"
#include "launcher/main_program.h"
#include "launcher/qel_update_center.h"
#include "launcher/start_error.h"
#include "runtime/display/art.h"
#include "screens/title/login_bg.h"
#include "screens/title/press_start_panel.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/loader_center.h"
#include "ui/start_up.h"
#include "ui/texts/lang.h"

namespace {
class GameMain : public MainProgram {
  void start() override { GameStart::openTitle(); }
};
}  // namespace

static const bool gameKnown = Makers<MainProgram, std::string>::add<GameMain>("game");

void GameStart::openTitle() { getInstanceOrCreate<GameStart>()->begin(true, {}); }
void GameStart::prepare(const Callback<>& ready) { getInstanceOrCreate<GameStart>()->begin(false, ready); }

// Keeps both arguments in members, because the later steps need them and failed() may begin again
// with the same ones.
void GameStart::begin(bool title, const Callback<>& ready) {
  title_ = title;
  ready_ = ready;
  // begin() can run more than once, but the user interface must be started only the first time.
  if (!hasIns<PopCenter>()) startUserInterface();
  GameSound::startup();
  Game::getIns()->initSetting();
  LoaderCenter::getIns()->loadWhenStart(on<&GameStart::loadTables>(this), {}, on<&GameStart::failed>(this));
}

void GameStart::loadTables() {
  if (title_) {
    // LoginBg is already open if an update had to be abandoned, because the start then begins again.
    if (!LoginBg::getIns()->showing()) LoginBg::getIns()->popIn();
    LoginBg::getIns()->trace("10%");
  }
  LoaderCenter::getIns()->loadTeam("secondload", on<&GameStart::finish>(this), {}, on<&GameStart::failed>(this));
}

void GameStart::finish() {
  // Progress is reported only if the title is open. The callback is removed right after startUp(),
  // also when the tables are incomplete.
  if (title_) Table::onProgress = [](const std::string& share) { LoginBg::getIns()->trace(share); };
  bool complete = Table::startUp();
  Table::onProgress = nullptr;
  if (!complete) return failed();

  NetCenter::autoSetServer();
  DisplayCenter::getIns()->startUp();
  ActivityDriver::getIns()->regist(on<&GameCenter::inFunction>(), on<&GameCenter::outFunction>());
  Hooks::install();
  if (title_) {
    LoginBg::getIns()->trace("");
    PressStartPanel::getIns()->popIn();
  }
  ready_();
}

// If leaveUpdate() returns true, the whole start is repeated. Otherwise the message is final, and
// its button ends the program.
void GameStart::failed() {
  if (QelUpdateCenter::getIns()->leaveUpdate()) return begin(title_, ready_);
  auto why = lang("游戏文件已损坏，请重新安装。");
  if (!Art::root("baseui")) return StartError::openPage(why);  // without this art, not even a dialog can be drawn
  Alert::yes(lang("错误"), why, on<&MobiTools::exit>(MobiTools::getIns().get()), lang("退出"));
}
