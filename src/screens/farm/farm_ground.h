#pragma once
// The base of the grounds of ranch rooms and the hatchery: a floor wider than the screen, which the player can drag,
// with an area for monsters on it.
#include "framework/display/vu_sprite.h"

class DragGlide;
class GroundArea;

class FarmGround : public VuSprite {
 public:
  static constexpr auto DRAGGED = "groundDragged";  // sent to the parents when a drag of the floor begins

  Ref<GroundArea> groundArea;

  void pause();
  virtual void resume();  // does nothing while the ground isn't on the stage
  void dispose() override;

 protected:
  void lay(const Ref<Node>& art);                          // `art` is a drawing with mc_bg and mc_area
  void lay(const std::string& picture, const Rect& area);  // can be dragged once the picture has loaded
  Ref<DragGlide> glide_;

 private:
  void layFloor(const Ref<Node>& handle, const Rect& area);
  void floorComplete();
  Ref<Container> floor_ = make<Container>();
  Ref<Node> mc_bg_;
};
