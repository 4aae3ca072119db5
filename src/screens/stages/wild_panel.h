#pragma once
// The wild around a town, where the keeper's battles are. It shows the map of the whole wild or of one area, with
// stages, bosses and special places.
//   WildPanel::getIns()->setWild(cityId);
//   goTo(WildPanel::getIns(), Way::OUT);
#include "screens/shared/places/venue_panel.h"

class AreaVo;
class StageMap;
class StageVo;
class VuEvent;
struct WildPanelUI;

class WildPanel : public VenuePanel {
 public:
  static Ref<WildPanel> getIns() { return Singleton::getInstanceOrCreate<WildPanel>(); }

  // If `area` is empty, the whole map is shown. If town and area stay the same, the map keeps its position. With
  // transArea, a new map fades in.
  void setWild(int cityId, const std::string& area = {}, bool transArea = false);
  void updateBottom();  // call it when an expedition has begun or ended

  Ref<AreaVo> curAreaVo;  // null if the whole map is shown
  Ref<StageMap> stageMap;

 private:
  void created() override;
  void init() override;
  void goBack() override;
  std::string here() const;
  void updateTitle();
  void update();
  void guide();
  void stageHandler(VuEvent& event);
  void openHub(const Ref<StageVo>& stage);
  void areaHandler(VuEvent& event);
  void bossHandler(VuEvent& event);
  void positionHandler(VuEvent& event);
  void exploreHandler();
  void mineHandler();
  Ref<WildPanelUI> ui_;
};
