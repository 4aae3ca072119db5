#pragma once
// The launcher's screen: a title, a message, and two buttons when it is a question. Both texts are markup.
#include "ui/controls/text_scroller.h"
#include "ui/controls/vu_light_button.h"

class Clip;

class QELLoaderUI : public UIComponent {
 public:
  QELLoaderUI() : UIComponent("ui.QELLoaderUI") {}
  Ref<Clip> mc_logo;  // a frame for each script
  Ref<TextField> text_title, text_content;
  Ref<VuLightButton> btn_yes, btn_no;
  FIELDS_IN_CPP

  void modeWaiting(const std::string& title = "", const std::string& content = "");
  // It stays, and can be answered again, until another mode takes its place.
  void modeYesNo(const std::string& title = "", const std::string& content = "", const Callback<>& onYes = {},
                 const Callback<>& onNo = {});
  void onSkinComplete() override;
  void dispose() override;

 private:
  void answer(bool yes);
  Callback<> onYes_, onNo_;
  Ref<TextScroller> scroller_;  // what publishers say to old builds may be long
};
