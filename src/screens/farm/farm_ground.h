#pragma once
// What ranch rooms and the hatchery have in common: a floor wider than the screen that a finger drags, with an area for
// monsters on it.
#include "framework/display/vu_sprite.h"

class DragGlide;
class GroundArea;

class FarmGround : public VuSprite {
 public:
  static constexpr auto DRAGGED = "groundDragged";  // up the tree, when a drag of the floor begins

  Ref<GroundArea> groundArea;

  void pause();
  virtual void resume();  // nothing while it isn't on the stage
  void dispose() override;

 protected:
  void lay(const Ref<Node>& art);                          // a drawing with mc_bg and mc_area
  void lay(const std::string& picture, const Rect& area);  // can be dragged once it has loaded
  Ref<DragGlide> glide_;

 private:
  void layFloor(const Ref<Node>& handle, const Rect& area);
  void floorComplete();
  Ref<Container> floor_ = make<Container>();
  Ref<Node> mc_bg_;
};
