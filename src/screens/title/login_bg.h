#pragma once
// The drifting picture behind the title and the login, with the version and the progress of loading.
#include "ui/controls/vu_bit_text_field.h"
#include "ui/popups/trel_pop_panel.h"

class Clip;

struct VersionUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_version, text_trace;
  Ref<Clip> mc_load;
  FIELDS_IN_CPP
};

class LoginBg : public TRELPopPanel {
 public:
  LoginBg() : TRELPopPanel(0.5) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<LoginBg>(); }
  // The landscape, which drifts, and the giant in front of it, who is completely visible on every screen.
  Ref<Clip> bg, giant;
  Ref<VersionUI> ui_version = make<VersionUI>("ui.VersionUI");

  void trace(const std::string& text);  // shows a status text; an empty text hides it
  void stopAnimation();                 // stops all movement in the picture
  void init() override;
  void dispose() override;

 private:
  void created() override;
  void coverWith(const std::string& picture);
  void drift();
};
