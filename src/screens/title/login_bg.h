#pragma once
// The title's picture, which drifts behind the whole way into the game, with the version and how far loading has come.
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
  Ref<Clip> bg, giant;  // the land that drifts, and who stands before it, whole on every screen
  Ref<VersionUI> ui_version = make<VersionUI>("ui.VersionUI");

  void trace(const std::string& text);  // the status line; empty: none
  void standStill();                    // stops whatever moves in the picture
  void init() override;
  void dispose() override;

 private:
  void created() override;
  void coverWith(const std::string& picture);
  void drift();
};
