#pragma once
// The form for the name of a new keeper. The player can't close it without creating one.
#include "screens/title/title_popup.h"
#include "ui/controls/vu_light_button.h"

struct CreateCharaPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_name;
  Ref<VuLightButton> btn_yes, btn_random;
  Ref<Node> btn_close;  // always hidden
  FIELDS_IN_CPP
};

class CreateCharaPanel : public TitlePopup {
 public:
  Ref<CreateCharaPanelUI> ui = make<CreateCharaPanelUI>("ui.CreateCharaPanelUI");
  void init() override;

 private:
  void created() override;
  void suggest();
  void awaitLift();
  void selectOffered();
  void confirm();
  void answered(const std::string& name, const Value& reply);
  void sending(bool on);
  std::string offered_;
};
