#pragma once
// The town where the keeper is. A mark on a house means that a quest waits there. Buttons lead to ranch, wild and maps.
#include "screens/shared/places/venue_panel.h"

struct CityPanelUI;

class CityPanel : public VenuePanel {
 public:
  static Ref<CityPanel> getIns() { return Singleton::getInstanceOrCreate<CityPanel>(); }
  Ref<CityVo> curCityVo;  // the town that is shown; null before the first visit
  Ref<CityPanelUI> ui;

  void updateTask();
  void guide();

 private:
  void created() override;
  void init() override;
  void showCity();
  void updateEvents();
  void showNewFunction();
  void mapHandler();
  void wildHandler();
  void familyHandler(const std::string& stageId);
  void weekTaskHandler();
};
