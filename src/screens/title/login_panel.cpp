/*
 * Checks the typed name and password, sends them to AccountCenter, and opens the server list after
 * a success. The form and both buttons lead to login(). It disables the buttons through sending()
 * until answered() enables them again, so a failed attempt can be repeated on the same panel.
 */
#include "screens/title/login_panel.h"

#include "game/centers/session/account_center.h"
#include "game/model/game_math.h"
#include "game/net/reply_code.h"
#include "launcher/qel_update_center.h"
#include "screens/title/server_select_panel.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

FIELDS_OF(LoginPanelUI, UIComponent, text_username, text_password, btn_login, btn_register, text_version)

static const std::string PREFIX = "qel_";

void LoginPanel::created() {
  TitlePopup::created();
  wearForm(ui, 90, {ui->text_username, ui->text_password}, on<&LoginPanel::login>(this));
  ui->text_username->maxLength = ui->text_password->maxLength = 40;
  ui->text_password->password = true;
  ui->text_version->scaleMode = true;
  ui->text_version->text(lang("版本:") + QelUpdateCenter::versionText());
  ui->btn_login->onClick(on<&LoginPanel::login>(this));
  ui->btn_register->onClick(on<&LoginPanel::login>(this));
}

void LoginPanel::init() {
  dim(0);
  closeOnBack();
  // Offers the name of the saved account with the prefix that login() demands.
  ui->text_username->text(PREFIX + AccountCenter::getIns()->account()["username"].text());
}

void LoginPanel::login() {
  auto name = ui->text_username->text(), password = ui->text_password->text();
  // The prefix is only a key to this form and isn't part of the account: "qel_anna" is sent as
  // "anna", while "anna" alone is refused here.
  if (!name.starts_with(PREFIX)) return Alert::showMsg(lang("已关闭调试登录和注册！"));
  name.erase(0, PREFIX.size());
  ui->text_username->text(name);
  // Checked after the prefix is cut off, so that "qel_" alone counts as an empty name.
  if (name.empty() || password.empty()) return Alert::showMsg(lang("用户名与密码不能为空！"));
  if (!GameMath::ModeCrypto) Alert::showMsg(lang("未加密模式"));
  if (GameMath::ModeTrace) Alert::showMsg(lang("调试模式"));
  sending(true);
  // The name travels with the callback, so answered() saves what was sent, even if the field has
  // changed since.
  AccountCenter::getIns()->login(name, password, on<&LoginPanel::answered>(this, name));
}

void LoginPanel::sending(bool on) {
  ui->btn_login->enabled(!on);
  ui->btn_register->enabled(!on);
}

void LoginPanel::answered(const std::string& name, const Value& reply) {
  sending(false);
  int code = reply["resCode"].whole();
  // Only a wrong password has its own text. Other codes except 0 are shown with their number and
  // the server's message.
  if (code == ReplyCode::WRONG_PASSWORD) {
    Alert::yes(lang("登录"), lang("登录失败，密码错误！"));
  } else if (code != 0) {
    Alert::yes(lang("登录"), lang("登陆失败，code:") + std::to_string(code) + ":" + lang(reply["resMsg"].text()));
  } else {
    Alert::showMsg(lang("登录成功！"));
    // Must be set before the server list opens, because the list builds the keys for the
    // remembered server from it.
    AccountCenter::getIns()->sdkUserId = name;
    AccountCenter::getIns()->saveAccount(name);
    showOut();
    make<ServerSelectPanel>()->popIn();
  }
}
