#pragma once
// The top bar of the main menu. It shows the keeper's portrait, level and currencies, and the buttons for events.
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

  void update();  // updates everything; called automatically when the keeper's numbers change
  void updateAvatar();
  void updateTask();
  void updateMail();
  void showBtn(bool vis);  // the buttons for events, for today's event and for purchases
  void eventsSeen();       // the player has closed the event list: hides the "new" marks until the program ends
  void onSkinComplete() override;

 private:
  void updateMoney();
  void updateNewMarks();
  bool firstOpen_ = true;
  std::string avatarShown_;
  Weak<Object> keeperShown_;  // the keeper at the last update; for another keeper, the money isn't counted up
  Ref<JumpToNumEffect> counting_;
};
