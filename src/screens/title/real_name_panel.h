#pragma once
// The form for the account holder's legal name and id number, which are required in some editions.
#include "screens/title/title_popup.h"
#include "ui/controls/vu_light_button.h"

struct RealNamePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_realName, text_realID;
  Ref<VuLightButton> btn_yes, btn_close;
  FIELDS_IN_CPP
};

class RealNamePanel : public TitlePopup {
 public:
  Ref<RealNamePanelUI> ui = make<RealNamePanelUI>("ui.RealNamePanelUI");
  void init() override;

 private:
  void created() override;
  void send();
  void answered(const std::string& name, const std::string& id, const Value& reply);
};
