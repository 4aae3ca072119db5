#pragma once
// The base of every place that fills the screen and wears the main menu: ranch, town, maps, stages.
//
//   void StoreGroundPanel::created() { HubPanel::created(); scenery->addChild(ground); … }
//   void StoreGroundPanel::init() {
//     if (!enter(MenuLayout::STORE_GROUND, "farm", {ui})) return;
//     Tutorial::guide(*this);
//   }
//   void StoreGroundPanel::goOutside() { goTo(CityPanel::getIns(), Way::OUT); }
//
// It fades in, with those who want to talk there, around the menu, which stands still, and takes no input meanwhile.
// When it closes it lets go of the menu and stays drawn until the next screen covers it.
#include "screens/shared/menu/menu_layout.h"
#include "ui/popups/trel_pop_panel.h"

class HubPanel : public TRELPopPanel {
 public:
  enum class Way { STAY, IN, OUT };  // going closer, or stepping back: the zooms of both places follow it

  HubPanel();
  Ref<VuSprite> scenery = make<VuSprite>();  // the lowest child, for ground or background

  void goTo(const Ref<TRELPopPanel>& next, Way way = Way::STAY);  // closes, and opens that one with this as its opener
  void leave(Way way);                                            // only closes
  void showIn() override;
  void showOut() override { leave(Way::STAY); }
  void dispose() override;

 protected:
  void created() override;

  // What comes nearer on the way in, by its scale, so don't move it. Without any, a place only fades in.
  struct Zoom {
    Ref<Node> layer;
    double far, rest, near;
    bool keepsWidth = false;  // when it is left behind
  };
  std::vector<Zoom> zooms;

  // For init(): takes the menu over, lifts `above` over it, and reports the place. False when that began a quest's
  // step, which has closed this screen again.
  bool enter(MenuLayout layout, const std::string& place, const std::vector<Ref<Node>>& above = {});
  void zhanzhengHandler();  // to the battle teams, and back here

 private:
  void fadeIn();
  void zoom(Way way, double seconds, bool leaving = false);
  void pass(const Callback<>& done);
  void settle();
  std::vector<Ref<Tween>> fades_;
  Ref<Tween> passing_;
  Way left_ = Way::STAY, came_ = Way::STAY;
  bool menuWasShown_ = false;
};
