#pragma once
// The account form, with a name that begins with "qel_", and a password. An unknown name creates a new account.
#include "screens/title/title_popup.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"

struct LoginPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_username, text_password;
  Ref<VuLightButton> btn_login, btn_register;
  Ref<VuBitTextField> text_version;
  FIELDS_IN_CPP
};

class LoginPanel : public TitlePopup {
 public:
  Ref<LoginPanelUI> ui = make<LoginPanelUI>("ui.LoginBoardPanelUI");
  void init() override;

 private:
  void created() override;
  void closeHandler() override { backToTitle(); }
  void login();
  void answered(const std::string& name, const Value& reply);
  void sending(bool on);
};
