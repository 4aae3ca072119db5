/*
 * Checks the length of both entries, sends them to the server, and stores them in AccountCenter
 * only after the server has accepted them. A refusal shows the reason and leaves the form open for
 * another attempt.
 */
#include "screens/title/real_name_panel.h"

#include "game/centers/session/account_center.h"
#include "game/net/net_user.h"
#include "runtime/text/text_field.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

FIELDS_OF(RealNamePanelUI, UIComponent, text_realName, text_realID, btn_yes, btn_close)

static constexpr int SHORTEST_NAME = 2, SHORTEST_ID = 17, LONGEST_ID = 18;

void RealNamePanel::created() {
  TitlePopup::created();
  wearForm(ui, 0, {ui->text_realName, ui->text_realID}, on<&RealNamePanel::send>(this));
  ui->text_realID->maxLength = LONGEST_ID;
  ui->btn_yes->onClick(on<&RealNamePanel::send>(this));
}

void RealNamePanel::init() {
  dim();
  closeOnBack();
}

void RealNamePanel::send() {
  // Tests only lengths, not the content: a name of 2 characters with an id of 17 or 18 passes,
  // while a name of 1 or an id of 16 is refused without a request.
  if (ui->text_realName->length() < SHORTEST_NAME || ui->text_realID->length() < SHORTEST_ID) {
    Alert::yes(lang("提示"), lang("格式错误！请检查填写的资料是否正确。"));
    return;
  }
  auto name = ui->text_realName->text(), id = ui->text_realID->text();
  // Both values travel with the callback, so answered() stores what the server has checked and not
  // what the fields contain by then.
  NetUser::getIns()->setRealName(name, id, on<&RealNamePanel::answered>(this, name, id));
}

void RealNamePanel::answered(const std::string& name, const std::string& id, const Value& reply) {
  if (reply["resCode"].whole() != 0) {
    Alert::yes(lang("认证失败"), lang(whyRefused(reply)));
    return;
  }
  AccountCenter::getIns()->realName = name;  // the settings offer this form as long as `realName` is empty
  AccountCenter::getIns()->realID = id;
  // The form closes when the player confirms this message, not before.
  Alert::yes(lang("设置完毕"), lang("恭喜，已完成实名制认证！"), on<&RealNamePanel::closeHandler>(this));
}
