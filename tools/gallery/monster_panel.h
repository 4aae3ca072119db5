#pragma once
// A typical popup of the game: the cards of four monsters, one of each element.
#include "gallery/monster_view.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_switch.h"
#include "ui/popups/trel_pop_panel.h"

class Clip;

class MonsterValuesUI : public UIComponent {  // the first tab: four bars with their numbers
 public:
  using UIComponent::UIComponent;
  void onSkinComplete() override;
  void show(const int* values);

 private:
  std::vector<Ref<VuBar>> bars_;
};

struct MonsterPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_prev, btn_next, btn_raise, btn_fight;
  Ref<TextField> text_title, text_element, text_level, text_about;
  Ref<MonsterView> ui_monster;
  Ref<Clip> mc_element, mc_quality, mc_stars;
  Ref<MonsterValuesUI> ui_values;
  Ref<VuBar> bar_exp;
  Ref<VuLightSwitch> switch_tab;
  FIELDS_IN_CPP
};

class MonsterPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<MonsterPanel>(); }
  Ref<MonsterPanelUI> ui = make<MonsterPanelUI>("gallery.MonsterPanelUI");
  void init() override;

 protected:
  void created() override;

 private:
  void previous();
  void next();
  void show();
  void showTab();
  void raise();
  void fight();
  int kind_ = 1;  // index of the shown monster
};
