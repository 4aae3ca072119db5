/*
 * Loads a picture, then lets the player drag it within limits or close it with a tap. The gesture
 * starts only after loading, because the limits depend on the picture's size.
 */
#include "screens/library/lib_img_view_panel.h"

#include "framework/display/locator.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "framework/frames/net_bit_img.h"
#include "ui/controls/gesturer.h"

namespace {
constexpr double DARKNESS = 0.8;
constexpr int SLACK = 40;  // px by which the picture can be dragged beyond its edges
}  // namespace

void LibImgViewPanel::show(const std::string& imgsrc) {
  // Set before popIn(), as init() loads from it.
  getIns()->imgsrc_ = imgsrc;
  getIns()->popIn();
}

void LibImgViewPanel::init() {
  // The instance is shared, so the last picture must go first.
  reset();
  dim(DARKNESS);
  closeOnBack();
  addChild(img_ = make<NetBitImg>());
  // Listens before load(), so that the completion can't be missed.
  whileShown(img_, Event::COMPLETE, on<&LibImgViewPanel::loaded>(this));
  img_->load(imgsrc_);
}

void LibImgViewPanel::reset() {
  // Without a grip, follow() leaves the picture alone, which may be null from here on.
  grip_.reset();
  if (gesture_) std::exchange(gesture_, nullptr)->dispose();
  if (img_) std::exchange(img_, nullptr)->dispose();
}

void LibImgViewPanel::loaded() {
  StageLocator::setSide(img_);
  range_ = Locator::getInStageRectangleByDisplay(img_, SLACK, SLACK, true);
  gesture_ = make<Gesturer>(nullptr, true);
  gesture_->start();
  // With the picture at 100 and the touch at 300, the grip is -200. A touch at 320 then puts the
  // picture at 120.
  whileShown(gesture_, Gesturer::DRAG, on(this, [this] { grip_ = {img_->x - pointer().x, img_->y - pointer().y}; }));
  whileShown(gesture_, Gesturer::TAP_OVER, on<&LibImgViewPanel::released>(this));
  scope().eachFrame(on<&LibImgViewPanel::follow>(this));
}

void LibImgViewPanel::follow() {
  if (!grip_) return;
  img_->moveTo(pointer().x + grip_->x, pointer().y + grip_->y);
  Locator::setInRect(img_, range_);
}

void LibImgViewPanel::released() {
  // Ends a drag if there was one. Only a release without a drag, and not cancelled, closes the
  // panel.
  if (!std::exchange(grip_, std::nullopt) && !gesture_->cancelled) showOut();
}
