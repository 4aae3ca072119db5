#pragma once
// A button that a row of the tables describes: whether it shows, its picture, what must be passed first, and what a tap
// opens. A screen names it in its skin and gives it the row at every showing:
//   ui->btn_event->loadByBtnData(Table::activity_info.specialBtn["barBtn"]);
#include "ui/controls/vu_light_button.h"

class NetBitImg;

struct QELEventButtonAction {
  static constexpr const char *STORY = "story", *EXCHANGE = "exchange", *SHOP = "shop", *GACHA = "gacha",
                              *EXPLORE = "explore", *DAZAO = "dazao", *TIMEEGG = "timeEgg", *ROLLGAME = "rollGame",
                              *CZADD = "czAdd", *TIMEPAY = "timePay";
};

class QELEventButton : public VuLightButton {
 public:
  using VuLightButton::VuLightButton;
  void loadByBtnData(const Value& data);     // none: hidden
  static void runAction(const Value& data);  // whatever must be passed first

  Ref<NetBitImg> img;  // none until a row brings one
  Value curData;

 private:
  bool passed() const;
  void showPicture();
  void eventBtnClickHandler();
};
