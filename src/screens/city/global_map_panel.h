#pragma once
// The map of the home country, with its five towns, an island off its coast, and a cloud whale that flies by.
#include "screens/city/map_panel.h"

struct GlobalMapUI;

class GlobalMapPanel : public MapPanel {
 public:
  static Ref<GlobalMapPanel> getIns() { return Singleton::getInstanceOrCreate<GlobalMapPanel>(); }
  static constexpr const char* COUNTRY = "1";

  void update();
  void guide();
  void reset() override;

 private:
  void created() override;
  void init() override;
  void goBack() override;
  void launchFlyer(int direction, double fromY);
  void fly();
  Ref<GlobalMapUI> ui_;
  Point flySpeed_;
};
