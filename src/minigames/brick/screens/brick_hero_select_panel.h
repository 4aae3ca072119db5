#pragma once
// Shows the heroes one by one. The player chooses an unlocked one and continues to the stages.
#include "minigames/brick/screens/brick_screen.h"
#include "minigames/brick/screens/hero_info_ui.h"

struct BrickHeroSelectPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<BrickSoundButton> btn_select, btn_back, btn_next, btn_prev;
  Ref<HeroInfoUI> ui_hero;
  FIELDS_IN_CPP
};

class BrickHeroSelectPanel : public BrickScreen {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<BrickHeroSelectPanel>(); }
  Ref<BrickHeroSelectPanelUI> ui = make<BrickHeroSelectPanelUI>("ui.BrickHeroSelectUI");
  void init() override;

 protected:
  void created() override;
  void closeHandler() override;

 private:
  void turn(int by);
  void update();
  void select();
  void goOn(const Ref<BrickHeroVo>& hero);
};
