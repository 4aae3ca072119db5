#pragma once
// What the mine and the weekly dungeon share: a MineMap that is dragged up and down, the menu of its spots, the start
// of their stages, and the lower bar's way back and to the team.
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
  Ref<MineMap> mineMap;  // none before the first showing

 protected:
  void furnish(const Ref<Node>& skin, const Ref<MineBarUI>& bar, const Ref<MineMenuUI>& menu);  // for created()
  bool enter(const std::string& mineType, const std::string& place);                            // for init()
  void buildMap(const std::string& mineType);  // where it has been dragged to; one of another mine at its top
  void dropMap();
  virtual bool opensMenu(const MineObject&) { return true; }  // else it tells the player why not
  void holdAtTop();                                           // by the tutorial, until a spot is tapped

 private:
  void toTop();
  void selectHandler(Event& event);
  void startHandler();
  Ref<VuSprite> container_ = make<VuSprite>();
  Ref<DragGlide> glide_;
  Ref<MineMenuUI> menu_;
  std::string curStageId_;  // of the spot whose menu is open
  std::string builtType_;
};
