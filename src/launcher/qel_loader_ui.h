#pragma once
// The launcher's screen: a title, a message, and two buttons if the message is a question. Both texts may contain
// markup.
#include "ui/controls/text_scroller.h"
#include "ui/controls/vu_light_button.h"

class Clip;

class QELLoaderUI : public UIComponent {
 public:
  QELLoaderUI() : UIComponent("ui.QELLoaderUI") {}
  Ref<Clip> mc_logo;  // one frame each for simplified and traditional Chinese
  Ref<TextField> text_title, text_content;
  Ref<VuLightButton> btn_yes, btn_no;
  FIELDS_IN_CPP

  void modeWaiting(const std::string& title = "", const std::string& content = "");
  // The question stays visible until another mode is set, so it can be answered more than once.
  void modeYesNo(const std::string& title = "", const std::string& content = "", const Callback<>& onYes = {},
                 const Callback<>& onNo = {});
  void onSkinComplete() override;
  void dispose() override;

 private:
  void answer(bool yes);
  Callback<> onYes_, onNo_;
  Ref<TextScroller> scroller_;  // publishers' messages to players of old builds may be long
};
