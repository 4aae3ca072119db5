#include "screens/farm/farm_ground.h"

#include "framework/display/stage_locator.h"
#include "framework/frames/net_img.h"
#include "framework/vu_event.h"
#include "monsters/farm/ground_area.h"
#include "screens/shared/places/drag_glide.h"

void FarmGround::lay(const Ref<Node>& art) {
  auto drawing = art ? art->asContainer() : nullptr;
  auto bg = drawing ? drawing->childByName("mc_bg") : nullptr,
       area = drawing ? drawing->childByName("mc_area") : nullptr;
  if (!bg || !area) throw std::runtime_error("a ground needs a drawing with mc_bg and mc_area");
  floor_->addChild(art);
  drawing->removeChild(area);  // the area must not intercept the touches that drag the floor
  layFloor(bg, area->matrix() * area->bounds(area.get()));
  floorComplete();
}

void FarmGround::lay(const std::string& picture, const Rect& area) {
  auto image = make<NetImg>();
  floor_->addChild(image);
  layFloor(image, area);
  glide_->locked = true;
  image->addEventListener(Event::COMPLETE, on<&FarmGround::floorComplete>(this));
  image->load(picture);
}

void FarmGround::layFloor(const Ref<Node>& handle, const Rect& area) {
  mc_bg_ = handle;
  groundArea = make<GroundArea>(area);
  floor_->addChild(groundArea);
  floor_->scaleX = floor_->scaleY = StageLocator::area().fullScale;
  addChild(floor_);
  moveTo(StageLocator::stageLeft(), StageLocator::stageTop());
  glide_ = make<DragGlide>(refTo(this), handle);
  glide_->addEventListener(DragGlide::START, on(this, [this] { dispatchEvent(VuEvent(DRAGGED, {}, true)); }));
}

void FarmGround::floorComplete() {
  // Grounds are wider than the design size. On a tablet, the scale at which the design size covers the screen would
  // hide half of a ground. So the scale is reduced until the ground just covers the screen.
  Rect art = mc_bg_->bounds(floor_.get());
  double across = StageLocator::stageRight() - StageLocator::stageLeft(),
         down = StageLocator::stageBottom() - StageLocator::stageTop();
  floor_->scaleX = floor_->scaleY = std::min(floor_->scaleX, std::max(across / art.width, down / art.height));
  glide_->area = mc_bg_->bounds(this);  // only the background, because a monster at its edge extends beyond it
  glide_->locked = false;
  // If the ground is taller than the screen, the sky is cut off, because the monsters live at the bottom.
  y = std::min(y, StageLocator::stageBottom() - glide_->area->bottom());
}

void FarmGround::pause() {
  glide_->stop();
  groundArea->pause();
}

void FarmGround::resume() {
  if (inStage()) groundArea->resume();
}

void FarmGround::dispose() {
  pause();
  groundArea->dispose();
  VuSprite::dispose();
}
