#pragma once
// The base of the maps of the world and of its countries. It shows a picture that can be dragged under drifting clouds,
// a marker on the keeper's town, and a title. A tap on a town takes the keeper there.
#include "screens/shared/places/hub_panel.h"
#include "ui/controls/vu_light_button.h"

class DragGlide;
class NetBitImg;

struct MapUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Container> mc_q, mc_yun1, mc_yun2, mc_yun3, mc_yun4;  // mc_q: the marker on the keeper's town; the others: clouds
  Ref<VuLightButton> btn_close;
  FIELDS_IN_CPP
  std::array<Ref<Container>, 4> clouds() const { return {mc_yun1, mc_yun2, mc_yun3, mc_yun4}; }
};

class MapPanel : public HubPanel {
 protected:
  void addMap(const Ref<MapUI>& map);  // call it in created()
  // Takes the button out of the map and puts it on the lower bar, `edge` px further to the right.
  void pinButton(const Ref<VuButton>& button, double edge);

  // Call this in init(). `here` is the keeper's town, or null if it isn't on this map. Returns the result of
  // HubPanel::enter().
  bool enterMap(const Rect& size, const Ref<Node>& here, const std::string& place);
  void showTitle(const Value& country);
  void travel(int city);
  virtual void goBack();  // opens the town, or the ranch if the keeper isn't in a town

  Ref<DragGlide> glide_;
  Rect size_;

 private:
  void closeHandler() override;
  void driftClouds();
  Ref<MapUI> map_;
  Ref<NetBitImg> title_;
  std::vector<Ref<Node>> buttons_;
};
