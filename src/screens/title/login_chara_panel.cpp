/*
 * Shows the keeper of the chosen server and leads on to the game, or to the form for a new keeper
 * if there is none. init() takes the keeper from MasterCenter if one is loaded and otherwise
 * requests it. Both ways end in update(), which fills the skin and then enables the start button.
 * Closing the panel drops the remembered server, returns to the title and logs out of the SDK.
 */
#include "screens/title/login_chara_panel.h"

#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/game_sound.h"
#include "game/net/net_master.h"
#include "screens/title/arrival.h"
#include "screens/title/create_chara_panel.h"
#include "screens/title/server_select_panel.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(CharaDataCardUI, UIComponent, text_name, text_level, ui_avatarCard)
FIELDS_OF(LoginCharaPanelUI, UIComponent, btn_login, btn_close, btn_userCenter, text_username, text_time, mc_nodata,
          ui_chara)

void LoginCharaPanelUI::onSkinComplete() {
  ui_chara->text_name->scaleMode = true;
  ui_chara->visible = mc_nodata->visible = false;
  text_username->text("");
  text_time->text("");
  // Stays disabled until update() has run, because start() reads `masterInfo` without checking
  // that it holds a value.
  btn_login->enabled(false);
  btn_userCenter->visible = QelCenter::channel == QelCenter::CHANNEL_TELMARK;
}

void LoginCharaPanelUI::modeMaster(const MasterInfoVo& keeper) {
  ui_chara->visible = true;
  ui_chara->text_name->text(keeper.roleName);
  ui_chara->text_level->text(std::to_string(keeper.level));
  ui_chara->ui_avatarCard->onDataByAvatarType(keeper.avatar);
  text_username->text("CharaID:" + std::to_string(keeper.masterId));
  text_time->text(lang("注册时间:") + Paster::timestampFormat(keeper.createTime));
}

void LoginCharaPanelUI::modeNone() {
  mc_nodata->visible = true;
  text_username->text("CharaID:" + lang("未创建"));
}

void LoginCharaPanel::created() {
  TitlePopup::created();
  wearAtBottom(ui);
  ui->btn_close->sound_click = GameSound::effect_click1;
  ui->btn_login->onClick(on<&LoginCharaPanel::start>(this));
  ui->btn_userCenter->onClick(on<&LoginCharaPanel::openUserCenter>(this));
}

void LoginCharaPanel::init() {
  dim(0);
  closeOnBack();
  leaveOnUserChange();
  if (MasterCenter::getIns()->masterInfo)
    update();
  else
    NetMaster::getIns()->loadMasterInfo(on<&LoginCharaPanel::infoCame>(this), on<&LoginCharaPanel::backToTitle>(this));
}

void LoginCharaPanel::infoCame(const Value& info) {
  // Replaces any earlier keeper with an empty one before the reply is read into it.
  auto& keeper = MasterCenter::getIns()->masterInfo.emplace();
  keeper.loadMasterInfoData(info);
  auto server = AccountCenter::getIns()->curServer;
  // `curServer` is an entry of the server list, so the list also learns of the keeper.
  // lastServer() in ServerSelectPanel accepts a server only if its `masterId` is above 0.
  server->masterId = keeper.masterId;
  server->masterName = keeper.roleName;
  // The server entry counts in thousandths of the keeper's unit: 1700000000 becomes 1700000000000.
  server->masterCreateTime = keeper.createTime * 1000;
  update();
}

void LoginCharaPanel::update() {
  auto& keeper = *MasterCenter::getIns()->masterInfo;
  // A loaded `masterInfo` doesn't prove that a keeper exists: the id 0 stands for none.
  if (keeper.masterId > 0)
    ui->modeMaster(keeper);
  else
    ui->modeNone();
  ui->btn_login->enabled(true);
}

void LoginCharaPanel::start() {
  showOut();
  if (MasterCenter::getIns()->masterInfo->masterId > 0)
    Arrival::begin();
  else
    make<CreateCharaPanel>()->popIn();
}

void LoginCharaPanel::closeHandler() {
  // The save key contains `sdkUserId`, so the choice is removed before the logout. Afterwards
  // lastServer() finds nothing to enter by itself.
  ServerSelectPanel::rememberServer(nullptr);
  backToTitle();
  AccountCenter::getIns()->logoutOfSdk();
}

void LoginCharaPanel::openUserCenter() {
  if (!onPhoneOf(QelCenter::CHANNEL_TELMARK)) return;
  // A logout inside the user centre has the same effect as closing this panel.
  whileShown(QelBridge->eventer(), QelBridgeEvent::LOGOUT_COMPLETE, on<&LoginCharaPanel::closeHandler>(this));
  QelBridge->common("showUserCenter", "");
}
