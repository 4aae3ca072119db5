/*
 * Shows the settings and applies each change as it is made. created() fills the controls from the
 * setting object that Game holds, and the handlers write to that same object, save it and tell the
 * sound, the menu or the display. The remaining buttons open other forms or pages of the platform
 * bridge, and which of them appear depends on platform, channel, store tag and server notice.
 */
#include "screens/home/setting_panel.h"

#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/tables/table.h"
#include "launcher/qel_update_center.h"
#include "runtime/display/stage.h"
#include "screens/home/developer_console.h"
#include "screens/home/gift_code_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/title/real_name_panel.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_switch.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

struct SettingPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_bgm, btn_effect, btn_vocal, btn_liuhai;
  Ref<VuLightSwitch> switch_quality;
  Ref<TextField> text_name, text_masterId, text_cheat;
  Ref<VuBitTextField> text_version;
  Ref<VuLightButton> btn_giftCode, btn_realName, btn_userCenter, btn_support, btn_bbs, btn_cheat;
  Ref<Node> mc_cheat, btn_xiaba;  // btn_xiaba has no function and is always hidden
  FIELDS(UIComponent, btn_close, btn_bgm, btn_effect, btn_vocal, btn_liuhai, switch_quality, text_name, text_masterId,
         text_cheat, text_version, btn_giftCode, btn_realName, btn_userCenter, btn_support, btn_bbs, btn_cheat,
         mc_cheat, rare(btn_xiaba))
};

namespace {
// These numbers are stored in the setting as the quality, so changing them would change the
// meaning of settings already saved.
constexpr int HIGH = 3, MEDIUM = 2, LOW = 1;

bool onPhoneAbroad() { return onPhoneOf(QelCenter::CHANNEL_HALVERN) || onPhoneOf(QelCenter::CHANNEL_TELMARK); }
}  // namespace

void SettingPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<SettingPanelUI>("ui.GameSettingUI"));
  // Name and id are read once, at creation. Nothing here refreshes them while the panel is open.
  ui_->text_name->text(Master->name);
  ui_->text_masterId->text(std::to_string(Master->id));
  ui_->text_version->scaleMode = true;
  ui_->text_version->text(lang("版本:") + QelUpdateCenter::versionText());

  // Each switch is tied to its field by a pointer to member, so one handler serves all four.
  bindSwitch(*ui_->btn_bgm, &SettingVo::openBgm);
  bindSwitch(*ui_->btn_effect, &SettingVo::openEffect);
  bindSwitch(*ui_->btn_vocal, &SettingVo::openVocal);
  bindSwitch(*ui_->btn_liuhai, &SettingVo::liuhaiMode);
  ui_->switch_quality->setValues(HIGH, MEDIUM, LOW);
  ui_->switch_quality->addEventListener(UIEvent::CHANGE, on<&SettingPanel::qualityChosen>(this));
  ui_->switch_quality->selectByValue(Game::getIns()->setting->quality);

  ui_->btn_giftCode->onClick(on(this, [] { make<GiftCodePanel>()->popIn(); }));
  ui_->btn_realName->onClick(on<&SettingPanel::openRealName>(this));
  ui_->btn_userCenter->onClick(on<&SettingPanel::openUserCenter>(this));
  ui_->btn_support->onClick(on<&SettingPanel::openSupport>(this));
  ui_->btn_bbs->onClick(on<&SettingPanel::openForum>(this));
  // The field is declared as rare and can be null, hence the test.
  if (ui_->btn_xiaba) ui_->btn_xiaba->visible = false;
  hideWhatTheEditionLacks();

  // Outside trace mode the function ends here, with console_ null and no handler on the button.
  // Set up anything that every player needs above this line.
  ui_->btn_cheat->visible = ui_->text_cheat->visible = ui_->mc_cheat->visible = GameMath::ModeTrace;
  if (!GameMath::ModeTrace) return;
  console_ = make<DeveloperConsole>();
  // The field is both input and output: its text is the command, and the answer of run() replaces
  // it.
  ui_->btn_cheat->onClick(
      on(this, [this] { ui_->text_cheat->text(console_->run(std::string(ui_->text_cheat->text()))); }));
}

void SettingPanel::init() { asPopup(); }

// Decides which buttons this edition shows. For example, CHANNEL_HALVERN on iOS gets the user
// centre but no support, forum or identity check, while CHANNEL_TELMARK gets user centre, support
// and forum on every platform.
void SettingPanel::hideWhatTheEditionLacks() {
  auto& notice = AccountCenter::getIns()->noticeData;
  bool ios = QelCenter::platform == QelCenter::PLATFORM_IOS;
  bool halvern = QelCenter::channel == QelCenter::CHANNEL_HALVERN,
       telmark = QelCenter::channel == QelCenter::CHANNEL_TELMARK;
  auto store = Table::channel_tag["channelTag"].text();
  // For these store tags the button for the identity check stays hidden, whatever the notice says.
  bool storeChecksNames = store == "ostra" || store == "dravik" || store == "korvale";
  // The notice matters only on iOS, where the button is hidden unless the flag is set. Elsewhere
  // it is always shown.
  ui_->btn_giftCode->visible = !ios || notice["iosOpenGift"].flag();
  // A single reason is enough to hide the button: one of the two channels, one of the stores, or
  // the flag in the notice.
  ui_->btn_realName->visible = !halvern && !telmark && !storeChecksNames && !notice["closeRealName"].flag();
  ui_->btn_userCenter->visible = halvern || telmark;
  ui_->btn_support->visible = telmark || (halvern && !ios);
  ui_->btn_bbs->visible = telmark;
}

// ---- switches --------------------------------------------------------------------------------------------------

void SettingPanel::bindSwitch(VuButton& button, bool SettingVo::*field) {
  // Shows the stored value before the first tap. From then on switched() flips the button and
  // copies its state to the field, so the two must start out equal.
  button.selected(*Game::getIns()->setting.*field);
  button.onClick(on<&SettingPanel::switched>(this, &button, field));
}

// Flips the button, stores its new state, saves, and then applies the one effect that belongs to
// the field. If the music is on, a tap makes selected() false, openBgm becomes false and
// setBgmEnable(false) follows.
void SettingPanel::switched(VuButton* button, bool SettingVo::*field) {
  button->switchSelectStatus();
  // The assignments run from right to left: the button's state goes into the setting and then into
  // the local variable.
  bool on = *Game::getIns()->setting.*field = button->selected();
  Game::getIns()->saveSetting();
  auto sound = SoundCenter::getIns();
  if (field == &SettingVo::openBgm) sound->setBgmEnable(on);
  if (field == &SettingVo::openEffect) sound->setEffectEnable(on);
  if (field == &SettingVo::openVocal) sound->setVocalEnable(on);
  // updateLiuhai() isn't given the new value, so the setting has to be written before this call.
  if (field == &SettingVo::liuhaiMode) MainMenu::getIns()->updateLiuhai();
}

void SettingPanel::qualityChosen() {
  // Stored first, because showQuality() takes no argument. The value is 3, 2 or 1, as passed to
  // setValues().
  Game::getIns()->setting->quality = ui_->switch_quality->value().whole();
  Game::getIns()->showQuality();
  Game::getIns()->saveSetting();
}

// ---- buttons ---------------------------------------------------------------------------------------------------

void SettingPanel::openRealName() {
  // A name that is already recorded means the check is done, so the form isn't opened a second
  // time.
  if (!AccountCenter::getIns()->realName.empty()) return Alert::showMsg(lang("已完成实名！"));
  make<RealNamePanel>()->popIn();
}

void SettingPanel::openUserCenter() {
  // The button can be visible where the bridge page isn't available, so the handler tests again
  // and does nothing there.
  if (!onPhoneAbroad()) return;
  // On this channel a logout in the user centre ends in Game::exit. The listener is added before
  // the page opens, so that it can't miss the event, and it lasts only while this panel is shown.
  if (onPhoneOf(QelCenter::CHANNEL_TELMARK))
    whileShown(QelBridge->eventer(), QelBridgeEvent::LOGOUT_COMPLETE, on<&Game::exit>());
  QelBridge->common("showUserCenter", "");
}

void SettingPanel::openSupport() {
  if (onPhoneAbroad()) QelBridge->common("showFAQs", "");
}

void SettingPanel::openForum() {
  // Does nothing if there is no bridge.
  if (QelBridge) QelBridge->common("naver", "");
}
