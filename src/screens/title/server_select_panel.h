#pragma once
// The list of game servers for this account. When it first opens after the program's start, it shows the server's
// notice if the notice is new, and then automatically enters the server that was chosen last.
#include "screens/title/title_popup.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"

class ServerVo;

class ServerListItem : public VuListItem {
 public:
  Ref<TextField> text_name;
  Ref<Clip> mc_status, mc_new;
  FIELDS_IN_CPP
  void onSkinComplete() override;
  void onData(const Value& server) override;

 private:
  void tapped();
};

struct ServerSelectPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuDataList> list_servers;
  Ref<VuListStepper> ui_pages;
  Ref<VuLightButton> btn_notice, btn_close;
  Ref<Clip> mc_board, mc_head, mc_guests;
  FIELDS_IN_CPP
  void fitTo(int servers);  // lowers the upper edge of a short list, so that more of the title's picture is visible
};

class ServerSelectPanel : public TitlePopup {
 public:
  Ref<ServerSelectPanelUI> ui = make<ServerSelectPanelUI>("ui.ServerSelectPanelUI");
  void enterServer(const Ref<ServerVo>& server);
  static void rememberServer(const Ref<ServerVo>& server);  // saves the choice for this account; null removes it
  void init() override;

 private:
  void created() override;
  void closeHandler() override { changeAccount(); }
  void changeAccount() override;
  void showNoticeAgain();
  void fetchNotice();
  void noticeCame(const Value& notice);
  void afterNotice();
  void chosen();
  void entered();
  void clockSet();
  void showKeeper();
  void refused(const std::string& why);
  void showList();
  static void stopWaiting();
};
