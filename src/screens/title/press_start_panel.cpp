/*
 * Runs the title from the first tap to a finished login. start() logs out and arms the screen, and
 * pressstart() disarms it and opens either the account form or the publisher's SDK. The SDK's
 * answer passes through sdkAnswered() to AccountCenter, whose reply reaches centerAnswered(),
 * which opens the server list. Cancelled or refused logins lead back to start(), which is what
 * makes the screen react to taps again.
 */
#include "screens/title/press_start_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/device/mobi_tools.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "game/bridge/analytics.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/model/game_sound.h"
#include "game/net/net_system.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/task_start_panel.h"
#include "screens/title/login_bg.h"
#include "screens/title/login_panel.h"
#include "screens/title/server_select_panel.h"
#include "screens/title/set_up_mode.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/reusable_panels.h"
#include "ui/resources/start_resources.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/lang_center.h"

FIELDS_OF(PressstartPanelUI, UIComponent, mc_logo, img_copyright, btn_pressstart)

void PressstartPanelUI::onSkinComplete() {
  constexpr double DROP = 100;
  // The button and the copyright notice stay together at the lower edge, where the status of loading was.
  double lower = StageLocator::stageBottom() - StageLocator::buildHeight;
  // With a `buildHeight` of 1200 and a stage that ends at 1300, both move down by 100.
  img_copyright->y += lower;
  btn_pressstart->y += lower;
  mc_logo->gotoAndStop(LangCenter::getInstance()->targetLang);
  // Keeps the logo's resting place. The later movements start from this value, because `y` itself
  // may be in the middle of a tween.
  omclogoY_ = mc_logo->y += StageLocator::stageTop() / 2;
  // With `from`, the values are the beginning and not the end: the logo fades in while it drops
  // 100 units to its resting place.
  tween(mc_logo, 2, {To::y(omclogoY_ - DROP), To::alpha(0)}, {.ease = Ease::backOut, .from = true});
}

void PressstartPanelUI::hideButton() {
  constexpr double RAISE = 90;
  btn_pressstart->visible = false;
  raised_ = true;
  tween(mc_logo, 1, {To::y(omclogoY_ - RAISE)}, {.ease = Ease::cubicOut});
}

void PressstartPanelUI::showButton() {
  btn_pressstart->visible = true;
  // Moves the logo only if hideButton() has raised it. At the first start() this leaves the
  // opening drop undisturbed.
  if (std::exchange(raised_, false)) tween(mc_logo, 1, {To::y(omclogoY_)}, {.ease = Ease::cubicOut});
}

bool PressStartPanel::usesSdk() { return MobiTools::isMobi() && !localLoginMode; }

void PressStartPanel::created() {
  TRELPopPanel::created();
  addChild(ui);
  setUp_ = make<SetUpMode>(installedSettings()["setUpCode"].text());
  addEventListener(MobiEvent::CLICK(), on<&PressStartPanel::pressstart>(this));
  ui->mc_logo->addEventListener(MobiEvent::CLICK(), on<&PressStartPanel::logoTapped>(this));
  ui->img_copyright->addEventListener(MobiEvent::CLICK(), on<&PressStartPanel::footerTapped>(this));
}

void PressStartPanel::init() {
  dim(0);
  // Taps beside the panel's own content land on the mask, so it needs the same handler.
  whileShown(PopCenter::getIns()->mask(), MobiEvent::CLICK(), on<&PressStartPanel::pressstart>(this));
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_theme);
  start();
}

void PressStartPanel::leave() {
  PopCenter::getIns()->closeAll(true);
  AccountCenter::getIns()->loginOut();
  ReusablePanels::getIns()->end();
  Singleton::removeIns<MainMenu>();
  // Cancels a quest's step that waits for the black cover to close. Otherwise it would start after the logout.
  Singleton::removeIns<TaskStartPanel>();
  Blacker::getIns()->hide();
}

void PressStartPanel::reload() {
  leave();
  // The background goes in first so that the title lies in front of it. leave() has closed both
  // before.
  LoginBg::getIns()->popIn();
  getIns()->popIn();
}

void PressStartPanel::start() {
  if (GameMath::ModeTraceServer) NetCenter::CENTER_SERVER = Table::server_info["ANDROID"]["TEST"].text();
  // start() also runs after failed logins and after SetUpMode, so an old pulse is ended before a
  // new one begins.
  rest();
  AccountCenter::getIns()->loginOut();
  // The title switches this off, and ServerSelectPanel::entered() switches it on once a server has
  // been entered.
  if (usesSdk()) AccountCenter::getIns()->endWithSdkLogout(false);
  armed_ = true;
  ui->showButton();
  // Runs from half alpha to the button's present alpha, which is why rest() must have set that
  // back to 1.
  pulse_ = tween(ui->btn_pressstart, 0.6, {To::alpha(0.5)}, {.repeat = 20, .yoyo = true, .from = true});
}

// Makes the screen ignore taps until the next start(), and leaves the button fully opaque.
void PressStartPanel::rest() {
  armed_ = false;
  if (auto pulse = std::exchange(pulse_, nullptr)) pulse->kill();
  ui->btn_pressstart->alpha = 1;
}

void PressStartPanel::footerTapped(Event& tap) {
  tap.stop();
  // Only counts. Whether the count is enough is decided by enter(), when the logo is tapped.
  setUp_->count();
}

void PressStartPanel::logoTapped(Event& tap) {
  tap.stop();
  // The order matters: while a login is running, enter() isn't even asked.
  if (!armed_ || !setUp_->enter()) return;
  rest();
  LoginBg::getIns()->stopAnimation();
  // start() is the callback, because rest() has disarmed the screen and only start() arms it
  // again.
  setUp_->open(on<&PressStartPanel::start>(this));
}

void PressStartPanel::pressstart() {
  // The mask also serves other panels, so a tap on it counts only while the title is on top.
  if (!armed_ || PopCenter::getIns()->topPanel().get() != this) return;
  // Reports only the first accepted tap of this panel. On other devices the flag stays untouched.
  if (MobiTools::isMobi() && std::exchange(firstOpen_, false)) NetSystem::getIns()->firstOpen();
  rest();
  if (usesSdk()) return sdkLogin();
  ui->hideButton();
  make<LoginPanel>()->popIn();
}

// ---- login through the publisher -------------------------------------------------------------------------------

void PressStartPanel::sdkLogin() {
  auto account = AccountCenter::getIns().get();
  // Without an eventer the login still goes on, but the exit and a change of user aren't listened
  // for here.
  if (auto sdk = QelBridge->eventer()) {
    sdk->addEventListener(QelBridgeEvent::EXIT, on<&Game::exit>());
    sdk->addEventListener(QelBridgeEvent::USER_CHANGE, on<&PressStartPanel::userChanged>(this));
    if (QelBridge->ver >= 3)
      sdk->addEventListener(QelBridgeEvent::USER_UPGRADE, on<&AccountCenter::userUpgrade>(account));
  }
  if (QelBridge->ver >= 3) QelBridge->setUserUpgrade(on<&AccountCenter::userUpgrade>(account));
  // Blocks taps until the SDK answers. sdkAnswered() also relies on this: a screen that takes taps
  // means that no answer is due.
  AppLayer::block();
  if (onPhoneOf(QelCenter::CHANNEL_TELMARK))
    QelBridge->loginTelmark("ui", on<&PressStartPanel::loggedInTelmark>(this));
  else
    QelBridge->login(on<&PressStartPanel::loggedIn>(this));
}

bool PressStartPanel::sdkAnswered(bool success, const std::string& uid) {
  // Ignores a second answer of the SDK: the first one has unlocked the screen again.
  if (AppLayer::app()->takesTaps) return false;
  AppLayer::unblock();
  // A change of user before this answer is already covered by the `uid` that came with it. Only
  // later changes count.
  userChanged_ = false;
  if (success) {
    AccountCenter::getIns()->sdkUserId = uid;
  } else {
    Alert::showMsg(lang("取消登录。"));
    // After a cancelled login the title is armed again here, so the callers just return.
    start();
  }
  return success;
}

void PressStartPanel::loggedIn(bool success, const std::string& uid, const std::string& token, bool isVisitor) {
  if (!sdkAnswered(success, uid)) return;
  AccountCenter::getIns()->isVisitor = isVisitor;
  AccountCenter::getIns()->sdkLogin(uid, token, on<&PressStartPanel::centerAnswered>(this));
  // The level is 0, because no keeper is loaded yet.
  Analytics::trace("common_activities", {{"action", "login"}, {"level", "0"}});
}

void PressStartPanel::loggedInTelmark(bool success, const std::string& uid, const std::string& sign,
                                      const std::string& timestamp) {
  if (!sdkAnswered(success, uid)) return;
  // This login passes no visitor flag, so the value of an earlier login must not remain.
  AccountCenter::getIns()->isVisitor = false;
  AccountCenter::getIns()->sdkTelmarkLogin(uid, sign, timestamp, on<&PressStartPanel::centerAnswered>(this));
  Analytics::telmark("login");
}

void PressStartPanel::centerAnswered(const Value& reply) {
  int code = reply["resCode"].whole();
  if (code == AccountCenter::SDK_MUST_LOG_OUT) AccountCenter::getIns()->logoutOfSdk();
  if (code == 1) Alert::yes(lang("登录"), lang("登录失败！code:") + std::to_string(code));
  // All codes except 0 end here, whether or not a message was shown above.
  if (code != 0) return start();
  // The user changed while the reply was on its way, so it belongs to the previous account and the
  // login has to begin again.
  if (userChanged_) {
    Alert::showMsg(lang("切换账号"));
    return start();
  }

  Alert::showMsg(lang("登录成功！"));
  if (QelCenter::platform == QelCenter::PLATFORM_IOS) QelBridge->iosVerifyPay();
  if (onPhoneOf(QelCenter::CHANNEL_PEXO)) {
    auto ids = installedSettings()["pexo"];
    QelBridge->initDataPexo(AccountCenter::getIns()->sdkUserId, ids["appId"].text(), ids["serverId"].text(),
                            ids["merchantId"].text());
  }
  // The title stays open below the server list, without its button. It remains disarmed until
  // start() runs again.
  ui->hideButton();
  make<ServerSelectPanel>()->popIn();
}
