#pragma once
// The way from a town out to its fights: the map of its wild, or of one area, with stages, bosses and special places.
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

  // No area: the whole map. The map stays as it was dragged while city and area are the same. transArea: it fades in.
  void setWild(int cityId, const std::string& area = {}, bool transArea = false);
  void updateBottom();  // after an expedition has begun or ended

  Ref<AreaVo> curAreaVo;  // none on a city's whole map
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
