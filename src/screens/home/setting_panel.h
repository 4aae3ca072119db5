#pragma once
// The settings for sound, quality and the notch, with buttons for gift codes, the identity check and the publisher's
// pages. Every switch takes effect immediately and is saved. Create a new instance for each showing.
#include "ui/popups/trel_pop_panel.h"

class DeveloperConsole;
class SettingVo;
class VuButton;
struct SettingPanelUI;

class SettingPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void hideWhatTheEditionLacks();
  void bindSwitch(VuButton& button, bool SettingVo::*field);
  void switched(VuButton* button, bool SettingVo::*field);
  void qualityChosen();
  void openRealName();
  void openUserCenter();
  void openSupport();
  void openForum();
  Ref<SettingPanelUI> ui_;
  Ref<DeveloperConsole> console_;  // null unless the game is in trace mode
};
