#pragma once
// The top bar of the main menu: who the keeper is and what is in the purses, today's buttons and their marks.
#include "screens/shared/menu/main_menu_notice_ui.h"
#include "screens/shared/menu/main_menu_top_right_ui.h"

class JumpToNumEffect;
class QELEventButton;
class VuBitTextField;
class VuImgContainer;

class MainMenuTopUI : public UIComponent {
 public:
  Ref<VuImgContainer> container_avatar;
  Ref<Container> mc_avatarMask, mc_frontMask;
  Ref<VuBitTextField> text_name, text_level, text_exp;
  Ref<Node> mc_barExp;
  Ref<TextField> text_money, text_ke, text_ti;
  Ref<VuLightButton> btn_pay, btn_huodong, btn_dailyGift;
  Ref<QELEventButton> btn_mainMenu;
  Ref<VuLoopMC> mc_huodong, mc_huodong2, mc_tipAchi;
  Ref<MainMenuTopRightUI> ui_right;
  Ref<MainMenuNoticeUI> ui_notice;
  FIELDS_IN_CPP

  void update();  // all of it; follows the keeper's numbers by itself
  void updateAvatar();
  void updateTask();
  void updateMail();
  void showBtn(bool vis);  // events, today's event, top-up
  void eventsSeen();       // the event list was closed: no "new" marks any more in this run
  void onSkinComplete() override;

 private:
  void updateMoney();
  void updateNewMarks();
  bool firstOpen_ = true;
  std::string avatarShown_;
  Weak<Object> keeperShown_;  // another keeper's money isn't counted from the last one's
  Ref<JumpToNumEffect> counting_;
};
