#pragma once
// The title screen, with the game's name in front of LoginBg. A tap anywhere starts the login: on phones through the
// publisher's SDK, otherwise with the account form.
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"

class Clip;
class SetUpMode;
class Tween;

class PressstartPanelUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Clip> mc_logo;  // one frame per language
  Ref<Node> img_copyright;
  Ref<VuLightButton> btn_pressstart;  // decoration only: the whole screen takes taps
  FIELDS_IN_CPP

  void onSkinComplete() override;
  void hideButton();  // also moves the logo up
  void showButton();

 private:
  double omclogoY_ = 0;
  bool raised_ = false;
};

class PressStartPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<PressStartPanel>(); }
  static inline bool localLoginMode = false;  // the developers have chosen the account form in SetUpMode
  static bool usesSdk();
  Ref<PressstartPanelUI> ui = make<PressstartPanelUI>("ui.StartMenuPanelUI");

  void start();  // logs out and waits for a tap
  // Can be called anywhere in the game. Closes all screens, logs the keeper out, and opens the title.
  static void reload();
  static void leave();  // closes all screens and logs the keeper out, but doesn't open the title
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
  bool userChanged_ = false;  // the account has changed since the SDK answered
};
