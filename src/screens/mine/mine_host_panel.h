#pragma once
// The base of the mine and the weekly dungeon. It has a MineMap that can be dragged up and down, the menu of the map's
// spots, the start of their stages, and a lower bar that leads back and to the team.
#include "screens/shared/places/venue_panel.h"

class DragGlide;
class MineMap;
class MineMenuUI;
class MineObject;
class VuLightButton;

struct MineBarUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_zhanzheng;
  FIELDS_IN_CPP
};

class MineHostPanel : public VenuePanel {
 public:
  Ref<MineMap> mineMap;  // null before the first showing

 protected:
  // Call it in created().
  void addScenery(const Ref<Node>& skin, const Ref<MineBarUI>& bar, const Ref<MineMenuUI>& menu);
  bool enter(const std::string& mineType, const std::string& place);  // call it in init()
  // Builds the map again. If the mine is the same as before, the scroll position is kept. Otherwise the map starts at
  // its top.
  void buildMap(const std::string& mineType);
  void dropMap();
  // Shows a message and returns false if the spot's menu can't open.
  virtual bool opensMenu(const MineObject&) { return true; }
  void holdAtTop();  // for the tutorial: the map stays at its top until a spot is tapped

 private:
  void toTop();
  void selectHandler(Event& event);
  void startHandler();
  Ref<VuSprite> container_ = make<VuSprite>();
  Ref<DragGlide> glide_;
  Ref<MineMenuUI> menu_;
  std::string curStageId_;  // the stage of the spot whose menu is open
  std::string builtType_;
};
