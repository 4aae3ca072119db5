#pragma once
// The title: the game's name over the backdrop. A tap anywhere logs in, on a phone through the publisher's SDK, else
// with the account form.
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"

class Clip;
class SetUpMode;
class Tween;

class PressstartPanelUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Clip> mc_logo;  // a frame for each script
  Ref<Node> img_copyright;
  Ref<VuLightButton> btn_pressstart;  // only to be looked at: the whole screen takes the tap
  FIELDS_IN_CPP

  void onSkinComplete() override;
  void hideButton();  // and the logo makes room
  void showButton();

 private:
  double omclogoY_ = 0;
  bool raised_ = false;
};

class PressStartPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PressStartPanel>(); }
  static inline bool localLoginMode = false;  // the set-up mode chose the account form
  static bool usesSdk();
  Ref<PressstartPanelUI> ui = make<PressstartPanelUI>("ui.StartMenuPanelUI");

  void start();  // waits for a tap, with nobody logged in
  // From anywhere in the game: every screen closes, the keeper is logged out, and the title is back.
  static void reload();
  static void leave();  // the same without the title
  void init() override;

 private:
  void created() override;
  void pressstart();
  void rest();
  void logoTapped(Event& tap);
  void footerTapped(Event& tap);
  void sdkLogin();
  void userChanged() { userChanged_ = true; }
  bool sdkAnswered(bool success, const std::string& uid);
  void loggedIn(bool success, const std::string& uid, const std::string& token, bool isVisitor);
  void loggedInTelmark(bool success, const std::string& uid, const std::string& sign, const std::string& timestamp);
  void centerAnswered(const Value& reply);

  Ref<SetUpMode> setUp_;
  Ref<Tween> pulse_;
  bool armed_ = false, firstOpen_ = true;
  bool userChanged_ = false;  // since the SDK named him
};
