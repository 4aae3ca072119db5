#pragma once
// The first screen of the brick game, with buttons for start, rules and exit.
#include "minigames/brick/screens/brick_screen.h"

struct BrickStartMenuUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<BrickSoundButton> btn_start, btn_help, btn_exit;
  Ref<Node> mc_logo;
  FIELDS_IN_CPP
};

class BrickStartMenuPanel : public BrickScreen {
 public:
  static auto getInstance() { return Singleton::getInstanceOrCreate<BrickStartMenuPanel>(); }
  Ref<BrickStartMenuUI> ui = make<BrickStartMenuUI>("ui.BrickStartMenuUIMobi");
  void init() override;

 protected:
  void created() override;
  void closeHandler() override;

 private:
  void start();
  void help();
  bool leaving_ = false;
};
