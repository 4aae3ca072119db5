#pragma once
// The town in which the keeper stands: its houses, marked where a quest waits, and the ways to ranch, wilds and maps.
#include "screens/shared/places/venue_panel.h"

struct CityPanelUI;

class CityPanel : public VenuePanel {
 public:
  static Ref<CityPanel> getIns() { return Singleton::getInstanceOrCreate<CityPanel>(); }
  Ref<CityVo> curCityVo;  // that it shows; none before the first visit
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
