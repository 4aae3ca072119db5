/*
 * Lets a new keeper choose a name, creates the keeper on the server and enters the game with it.
 * suggest() offers a random name, and confirm() checks the text and sends it. answered() either
 * explains the refusal and leaves the panel open, or stores the new keeper in the current server's
 * entry and hands over to ServerSelectPanel.
 */
#include "screens/title/create_chara_panel.h"

#include "game/bridge/analytics.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/game_tools.h"
#include "game/net/net_master.h"
#include "game/net/reply_code.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "screens/shared/keepers/name_panel.h"
#include "screens/title/server_select_panel.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

FIELDS_OF(CreateCharaPanelUI, UIComponent, text_name, btn_yes, btn_random, rare(btn_close))

static constexpr int FIRST_AVATAR = 1;

void CreateCharaPanel::created() {
  TitlePopup::created();
  wearForm(ui, 70, {ui->text_name}, on<&CreateCharaPanel::confirm>(this));
  ui->text_name->maxLength = NamePanel::LONGEST_NAME;
  ui->text_name->addEventListener(Event::FOCUS_IN, on<&CreateCharaPanel::awaitLift>(this));
  ui->btn_yes->onClick(on<&CreateCharaPanel::confirm>(this));
  ui->btn_random->onClick(on<&CreateCharaPanel::suggest>(this));
  // The button is declared as rare, so a skin may lack it and the pointer may be null.
  if (ui->btn_close) ui->btn_close->visible = false;
}

void CreateCharaPanel::init() {
  dim(0);
  leaveOnUserChange();
  suggest();
}

// offered_ remembers the suggestion, so that selectOffered() can tell it from a name that the
// player typed.
void CreateCharaPanel::suggest() { ui->text_name->text(offered_ = GameTools::makeRandomName()); }

// Selects the offered name, so that typing replaces it: many offered names already have the maximum length. It is
// selected when the touch ends, because a press or a movement sets the caret or selects a part of the text.
void CreateCharaPanel::awaitLift() {
  // Listens on the stage and not on the field, because the finger may be lifted outside the field.
  Stage::getIns()->addEventListener(PointerEvent::MOUSE_UP, on<&CreateCharaPanel::selectOffered>(this));
}

void CreateCharaPanel::selectOffered() {
  // Removes itself first, so it runs once for each time the field gets the focus. A changed name
  // isn't selected, as typing would then erase it.
  Stage::getIns()->removeEventListener(PointerEvent::MOUSE_UP, on<&CreateCharaPanel::selectOffered>(this));
  if (ui->text_name->text() == offered_) ui->text_name->select(0, ui->text_name->length());
}

void CreateCharaPanel::confirm() {
  auto name = ui->text_name->text();
  if (!NamePanel::allows(name)) return;
  if (name.empty()) return Alert::showMsg(lang("角色名不能为空！"));
  // From here until answered() both buttons are disabled, so that a further tap on them sends no
  // second request and doesn't replace the name.
  sending(true);
  NetMaster::getIns()->createMaster(name, FIRST_AVATAR, on<&CreateCharaPanel::answered>(this, name));
}

void CreateCharaPanel::sending(bool on) {
  ui->btn_yes->enabled(!on);
  ui->btn_random->enabled(!on);
}

void CreateCharaPanel::answered(const std::string& name, const Value& reply) {
  sending(false);
  // A resCode of 0 means success. With any other code the buttons work again and the player can
  // try another name.
  if (int code = reply["resCode"].whole()) {
    Alert::yes(lang("创建角色"), code == ReplyCode::TAKEN ? lang("角色名字 {0} 已经被使用了！再想一个吧。", name)
                                                          : lang(whyRefused(reply)));
    return;
  }
  // The entry must be complete before enterServer() gets it below, since it is what tells that
  // this server now has a keeper.
  auto server = AccountCenter::getIns()->curServer;
  auto& keeper = reply["masterInfo"];
  server->masterName = keeper["roleName"].text();
  server->masterCreateTime = keeper["createTime"].num();
  server->masterId = keeper["masterId"].whole();
  server->masterStatus = 1;
  server->hasMaster = true;
  MasterCenter::getIns()->masterInfo.reset();  // the cached reply may still say that there is no keeper
  Analytics::attribute("created");

  showOut();
  auto list = make<ServerSelectPanel>();
  list->popIn();
  list->enterServer(server);
}
