#pragma once
// What the world's map and those of the countries share: a picture that is dragged under drifting clouds, a marker on
// the keeper's town, a title, and the journey to a town that is tapped.
#include "screens/shared/places/hub_panel.h"
#include "ui/controls/vu_light_button.h"

class DragGlide;
class NetBitImg;

struct MapUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Container> mc_q, mc_yun1, mc_yun2, mc_yun3, mc_yun4;  // the marker and the clouds
  Ref<VuLightButton> btn_close;
  FIELDS_IN_CPP
  std::array<Ref<Container>, 4> clouds() const { return {mc_yun1, mc_yun2, mc_yun3, mc_yun4}; }
};

class MapPanel : public HubPanel {
 protected:
  void unfold(const Ref<MapUI>& map);                        // for created()
  void pinButton(const Ref<VuButton>& button, double edge);  // it leaves the map for the bar, at stageLeft() or across

  // For init(). `here`: the keeper's town, if it lies on this map. False as HubPanel::enter().
  bool enterMap(const Rect& size, const Ref<Node>& here, const std::string& place);
  void showTitle(const Value& country);
  void travel(int city);
  virtual void goBack();  // to the town, or to the ranch while the keeper has none

  Ref<DragGlide> glide_;
  Rect size_;

 private:
  void closeHandler() override;
  void driftClouds();
  Ref<MapUI> map_;
  Ref<NetBitImg> title_;
  std::vector<Ref<Node>> buttons_;
};
