#pragma once
// A button that is described by a row of the tables: whether it shows, its picture, the conditions for its use, and
// what a tap opens. A screen lists the button in its skin and passes the row at every showing:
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
  void loadByBtnData(const Value& data);  // null: hides the button
  // Does the same as a tap on the button, but without checking the conditions.
  static void runAction(const Value& data);

  Ref<NetBitImg> img;  // null until a row has a picture
  Value curData;

 private:
  void created() override;
  void dayChanged();
  bool passed() const;
  void showPicture();
  void eventBtnClickHandler();
};
