#pragma once
// Exchanges the growth values of two monsters of the same species, for gold. Offered by the keepers' association.
#include "ui/popups/trel_pop_panel.h"

class GrowthMonUI;
class MonsterVo;
struct GrowthSwitchPanelUI;

class GrowthSwitchPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<GrowthSwitchPanel>(); }

 private:
  void created() override;
  void init() override;
  GrowthMonUI& card(bool first) const;
  void pick(bool first);
  void update();
  int price() const;
  void switchHandler();
  void switched();
  void showNewValues();

  Ref<GrowthSwitchPanelUI> ui_;
};
