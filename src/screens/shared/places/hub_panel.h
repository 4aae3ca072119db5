#pragma once
// The base of all places that fill the screen and show the main menu: ranch, town, maps, stages.
//
//   void StoreGroundPanel::created() { HubPanel::created(); scenery->addChild(ground); … }
//   void StoreGroundPanel::init() {
//     if (!enter(MenuLayout::STORE_GROUND, "farm", {ui})) return;
//     Tutorial::guide(*this);
//   }
//   void StoreGroundPanel::goOutside() { goTo(CityPanel::getIns(), Way::OUT); }
//
// When a place opens, it fades in together with the NPCs who want to talk there. The main menu itself doesn't move.
// Until the fade ends, the place takes no input. When the place closes, it releases the menu. The place stays visible
// until the next screen covers it.
#include "screens/shared/menu/menu_layout.h"
#include "ui/popups/trel_pop_panel.h"

class HubPanel : public TRELPopPanel {
 public:
  // IN: the keeper comes closer. OUT: the keeper steps back. The old and the new place zoom accordingly.
  enum class Way { STAY, IN, OUT };

  HubPanel();
  Ref<VuSprite> scenery = make<VuSprite>();  // the lowest child; holds the ground or background

  // Closes this place and opens `next`, with this place as its opener.
  void goTo(const Ref<TRELPopPanel>& next, Way way = Way::STAY);
  void leave(Way way);  // closes without opening another place
  void showIn() override;
  void showOut() override { leave(Way::STAY); }
  void dispose() override;

 protected:
  void created() override;

  // The layers that zoom when the keeper comes or leaves, and their scales as seen from one step further away, from
  // here, and from one step closer. Zooming also sets the position of a layer, so don't move it. Without layers, a
  // place only fades.
  struct Zoom {
    Ref<Node> layer;
    double far, rest, near;
    bool keepsWidth = false;  // when leaving, the layer doesn't become narrower
  };
  std::vector<Zoom> zooms;

  // Call this in init(). Moves the main menu to this place, raises the nodes in `above` over the menu, and reports the
  // place to PosCenter. Returns false if a quest's step has started there and closed this screen again.
  bool enter(MenuLayout layout, const std::string& place, const std::vector<Ref<Node>>& above = {});
  void zhanzhengHandler();  // opens the battle teams, which return to this place

 private:
  void fadeIn();
  void zoom(Way way, double seconds, bool leaving = false);
  void callAfterFade(const Callback<>& done);
  void finishFades();
  std::vector<Ref<Tween>> fades_;
  Ref<Tween> passing_;
  Way left_ = Way::STAY, came_ = Way::STAY;
  bool menuWasShown_ = false;
};
