#pragma once
// The shop, where the player unlocks heroes and raises their values for brick coins. It opens over the list of chapters
// or stages. If something was bought, closing it sends the save to the server.
#include "minigames/brick/screens/brick_screen.h"
#include "minigames/brick/screens/hero_info_ui.h"
#include "minigames/brick/screens/status_info_ui.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_switch.h"

struct BrickShopPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<BrickSoundButton> btn_back, btn_buy, btn_buyHero;
  Ref<VuButton> btn_prev, btn_next;
  Ref<VuLightSwitch> switch_para;
  Ref<HeroInfoUI> ui_hero;
  Ref<StatusInfoUI> ui_info;
  Ref<VuBitTextField> text_msg;
  FIELDS_IN_CPP
};

class BrickShopPanel : public BrickScreen {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<BrickShopPanel>(); }
  Ref<BrickShopPanelUI> ui = make<BrickShopPanelUI>("ui.BrickShopPanelUI");
  void init() override;

 protected:
  void created() override;
  void closeHandler() override;

 private:
  BrickHeroVo& hero() const { return *ui->ui_hero->heroVo(); }
  BrickStat stat() const { return BrickStat(ui->switch_para->flag() - 1); }
  std::string offer() const;
  void update();
  void turn(int by);
  void raise();
  void unlock();
  void bought();
  bool newdata_ = false;
};
