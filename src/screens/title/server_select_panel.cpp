/*
 * Lets the player choose a server and enters it. The first list since the program's start is
 * preceded by the server's notice, after which the server used last is entered without a tap if it
 * can be played. Entering runs in a fixed order: select the server, set the clock, load the
 * configuration if the settings ask for it, and show the keeper. A server without a keeper leads
 * to the form for a new one instead. The panel stays open but hidden meanwhile, so that showList()
 * can bring it back after a failure.
 */
#include "screens/title/server_select_panel.h"

#include <algorithm>

#include "framework/device/mobi_event.h"
#include "framework/device/mobi_tools.h"
#include "game/bridge/qel_bridge.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/time_center.h"
#include "game/model/game_math.h"
#include "game/net/net_system.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/title/create_chara_panel.h"
#include "screens/title/login_chara_panel.h"
#include "screens/title/notice_panel.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/popups/trel_waiting_panel.h"
#include "ui/texts/lang.h"

FIELDS_OF(ServerListItem, VuListItem, text_name, mc_status, mc_new)
FIELDS_OF(ServerSelectPanelUI, UIComponent, list_servers, ui_pages, btn_notice, btn_close, mc_board, mc_head, mc_guests)

namespace {
// Save key for the text of the notice shown last.
constexpr auto SEEN = "notice";

struct FirstListShown : Singleton {};  // exists if the list has been shown since the program's start

// Contains the channel and the user, so each account on a device remembers its own server.
std::string serverKey() { return QelCenter::channel + "server" + AccountCenter::getIns()->sdkUserId; }
std::string addressKey() { return serverKey() + "address"; }  // different platforms may use the same server id

// Returns the server that was chosen last, or null if it can't be played at the moment.
Ref<ServerVo> lastServer() {
  auto id = Saver::getAuto(serverKey()), address = Saver::getAuto(addressKey());
  Ref<ServerVo> last;
  // The first server with the saved id is taken, but one that also has the saved address replaces
  // it. If id 3 exists at addresses A and B and B was saved, B wins; if neither address matches,
  // the first one stays.
  for (auto& server : AccountCenter::getIns()->userServerList)
    if (!id.none() && server->serverId == id.whole() && (!last || server->gameServerAddress == address.text()))
      last = server;
  // A full server is allowed, because its players with a keeper may still enter, as in tapped().
  bool open = last && last->serverStatus != ServerVo::MAINTENANCE && last->masterId > 0 && last->masterStatus == 1;
  return open ? last : nullptr;
}
}  // namespace

void ServerListItem::onSkinComplete() {
  mc_new->visible = false;
  // The item itself has to receive the tap, whichever of its parts is hit.
  childrenTakeTaps = false;
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  addEventListener(MobiEvent::CLICK(), on<&ServerListItem::tapped>(this));
}

void ServerListItem::onData(const Value& server) {
  text_name->text(lang(server.as<ServerVo>()->serverName));
  mc_status->gotoAndStop(server.as<ServerVo>()->serverStatus);
}

void ServerListItem::tapped() {
  auto server = data().as<ServerVo>();
  // A place in the list can be without a server.
  if (!server) return;
  bool developer = GameMath::ModeTraceOpened || GameMath::ModeTrace;
  // A full server turns away only players without a keeper, while maintenance stops everyone
  // except in the developer modes.
  if (!developer && server->serverStatus == ServerVo::FULL && !server->hasMaster)
    Alert::yes(lang("哎呀"), lang("服务器太火爆，已经挤不进去了，换一个服务器试试吧！"));
  else if (!developer && server->serverStatus == ServerVo::MAINTENANCE)
    Alert::yes(lang("哎呀"), lang("服务器维护中，请稍后再来看看吧。"));
  else
    sendSelect();
}

// Fits the board to the number of servers, with two in a row. The shifts are added to the present
// positions, so this may run only once for a skin.
void ServerSelectPanelUI::fitTo(int servers) {
  constexpr double ROW = 104;
  // Rounds up: 5 servers need 3 rows. No servers still give 1 row, and the board's last frame is
  // the upper limit, as further servers go on other pages.
  int rows = std::clamp((servers + 1) / 2, 1, mc_board->totalFrames());
  mc_board->gotoAndStop(rows);
  for (auto& part : {mc_head, mc_guests}) part->y += ROW * (mc_board->totalFrames() - rows);
  // The parts move down by the height of the unused rows: with 4 frames and 3 rows by 104.
  list_servers->y += ROW * (mc_board->totalFrames() - rows);
  // Moves a single server by half the distance between the two columns, to the middle. The skin
  // needs at least two items for this.
  if (servers == 1) list_servers->x += (list_servers->itemArray()[1]->x - list_servers->itemArray()[0]->x) / 2;
}

void ServerSelectPanel::created() {
  TitlePopup::created();
  wearAtBottom(ui);
  ui->list_servers->itemClass<ServerListItem>();
  ui->list_servers->onSelect(on<&ServerSelectPanel::chosen>(this));
  ui->btn_notice->onClick(on<&ServerSelectPanel::showNoticeAgain>(this));
}

void ServerSelectPanel::init() {
  dim(0);
  closeOnBack();
  leaveOnUserChange();
  auto& servers = AccountCenter::getIns()->userServerList;
  ui->ui_pages->list(ui->list_servers);
  ui->list_servers->setDatas(listOf(servers));
  ui->ui_pages->visible = ui->list_servers->totalPages() > 1;
  ui->fitTo(int(servers.size()));
  // fetchNotice() asks the first server of the list, so the button must not be offered without
  // one.
  ui->btn_notice->visible = !servers.empty();
  if (servers.empty()) {
    Alert::yes(lang("提示"), lang("暂时没有开放的服务器，请稍后再来看看吧。"),
               on<&ServerSelectPanel::backToTitle>(this));
    return;
  }
  // Later lists in the same run appear at once, with neither the notice nor the automatic entry.
  if (Singleton::hasIns<FirstListShown>()) return;
  make<FirstListShown>();
  fetchNotice();
}

void ServerSelectPanel::changeAccount() {
  // The waiting panel is separate and would stay open over the title.
  stopWaiting();
  TitlePopup::changeAccount();
  AccountCenter::getIns()->logoutOfSdk();
}

void ServerSelectPanel::rememberServer(const Ref<ServerVo>& server) {
  // Removing the id is enough: lastServer() ignores a saved address without one.
  if (!server) return Saver::removeAuto(serverKey());
  Saver::saveAuto(serverKey(), server->serverId);
  Saver::saveAuto(addressKey(), server->gameServerAddress);
}

// ---- the notice ------------------------------------------------------------------------------------------------

void ServerSelectPanel::showNoticeAgain() {
  // Otherwise noticeCame() would recognise the text and skip the panel.
  Saver::removeAuto(SEEN);
  fetchNotice();
}

void ServerSelectPanel::fetchNotice() {
  ui->visible = false;
  // No server is chosen yet, so the first one is asked for the notice. The list must not be empty
  // here.
  NetCenter::SERVER = AccountCenter::getIns()->userServerList.front()->gameServerAddress;
  NetSystem::getIns()->getNotice(on<&ServerSelectPanel::noticeCame>(this));
}

void ServerSelectPanel::noticeCame(const Value& notice) {
  if (notice.none()) return afterNotice();
  // Stored before the panel is made, because NoticePanel::init() looks here before it sends a
  // request.
  AccountCenter::getIns()->noticeData = notice;
  Value text = notice["text"].text();
  // Only the text decides whether a notice is new. A different picture with the same text doesn't
  // open it again.
  if (Saver::getAuto(SEEN) == text) return afterNotice();
  Saver::saveAuto(SEEN, text);
  auto panel = make<NoticePanel>();
  // Continues only when the notice has closed, so a notice that blocks the login also holds up the
  // automatic entry.
  panel->addEventListener(PanelEvent::SHOW_OUT_END, on<&ServerSelectPanel::afterNotice>(this));
  panel->popIn();
}

void ServerSelectPanel::afterNotice() {
  // The panel may have been left while the request was running.
  if (!showing()) return;
  ui->visible = true;
  if (auto last = lastServer()) enterServer(last);
}

// ---- entering --------------------------------------------------------------------------------------------------

void ServerSelectPanel::chosen() {
  auto server = ui->list_servers->curSelectedItemData().as<ServerVo>();
  if (!server) return;
  rememberServer(server);
  enterServer(server);
}

void ServerSelectPanel::enterServer(const Ref<ServerVo>& server) {
  if (GameMath::ModeTrace) Alert::showMsg("masterid：" + std::to_string(server->masterId));
  // Set before the cases divide, because the panels that follow work with the current server.
  AccountCenter::getIns()->curServer = server;
  // Any status except 1 means a locked keeper, and confirming the message ends the program.
  if (server->hasMaster && server->masterStatus != 1) {
    Alert::yes(lang("提示"), lang("角色数据由于未知的原因已被封印。"), on<&MobiTools::exit>(MobiTools::getIns().get()));
  } else if (server->hasMaster) {
    ui->visible = false;
    TRELWaitingPanel::getIns()->setPanel(lang("正在进入服务器..."))->popIn();
    // A refusal comes with a reason to show, while the last callback returns to the list without a
    // message.
    AccountCenter::getIns()->selectServer(server, on<&ServerSelectPanel::entered>(this),
                                          on<&ServerSelectPanel::refused>(this),
                                          on<&ServerSelectPanel::showList>(this));
  } else {
    showOut();
    make<CreateCharaPanel>()->popIn();
  }
}

void ServerSelectPanel::entered() {
  // The next step waits for the server's time. If it can't be had, the list returns.
  TimeCenter::getIns()->startTimeSynchro(on<&ServerSelectPanel::clockSet>(this),
                                         on<&ServerSelectPanel::showList>(this));
  AccountCenter::getIns()->endWithSdkLogout(true);
}

// Both branches end in showKeeper(), at once or after the configuration has come.
void ServerSelectPanel::clockSet() {
  if (Table::setting.isOpenQueryConfig)
    NetSystem::getIns()->getConfig(on<&ServerSelectPanel::showKeeper>(this));
  else
    showKeeper();
}

void ServerSelectPanel::showKeeper() {
  // The player may have changed the account during the requests. Without this check the keeper's
  // card would open over the title.
  if (!showing()) return;
  stopWaiting();
  showOut();
  make<LoginCharaPanel>()->popIn();
}

void ServerSelectPanel::stopWaiting() {
  // Can be called at any time, because it closes the waiting panel only if that is showing.
  if (auto waiting = TRELWaitingPanel::getIns(); waiting->showing()) waiting->showOut();
}

void ServerSelectPanel::refused(const std::string& why) {
  stopWaiting();
  // The list comes back only after the reason has been confirmed.
  Alert::yes(lang("提示"), why, on<&ServerSelectPanel::showList>(this));
}

// The common way back from a failed entry: it undoes the hiding and the waiting panel of
// enterServer().
void ServerSelectPanel::showList() {
  stopWaiting();
  ui->list_servers->refresh();
  ui->visible = true;
}
