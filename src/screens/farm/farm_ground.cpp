#include "screens/farm/farm_ground.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/caller.h"
#include "framework/frames/net_img.h"
#include "framework/maths/random.h"
#include "framework/vu_event.h"
#include "game/model/game_sound.h"
#include "monsters/farm/ground_area.h"
#include "runtime/display/clip.h"
#include "screens/shared/places/drag_glide.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr std::string_view TOUCH = "mc_touch_";

void playPlace(const std::string& name) { SoundCenter::getIns()->play(GameSound::soundName("place_" + name)); }
}  // namespace

void FarmGround::lay(const Ref<Node>& art) {
  auto drawing = art ? art->asContainer() : nullptr;
  auto bg = drawing ? drawing->childByName("mc_bg") : nullptr,
       area = drawing ? drawing->childByName("mc_area") : nullptr;
  if (!bg || !area) throw std::runtime_error("a ground needs a drawing with mc_bg and mc_area");
  floor_->addChild(art);
  drawing->removeChild(area);  // it would take the finger from the floor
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
  handle->addEventListener(MobiEvent::CLICK(), on<&FarmGround::touched>(this));
}

void FarmGround::floorComplete() {
  // Grounds are wider than the design: what covers a tablet with that would hide half of them.
  Rect art = mc_bg_->bounds(floor_.get());
  double across = StageLocator::stageRight() - StageLocator::stageLeft(),
         down = StageLocator::stageBottom() - StageLocator::stageTop();
  floor_->scaleX = floor_->scaleY = std::min(floor_->scaleX, std::max(across / art.width, down / art.height));
  glide_->area = mc_bg_->bounds(this);  // a monster at its edge stands out over it
  glide_->locked = false;
  // Where the screen is wider than the design, the sky goes: monsters live at the bottom.
  y = std::min(y, StageLocator::stageBottom() - glide_->area->bottom());
}

void FarmGround::touched(Event& tap) {
  if (glide_->dragging()) return;
  for (Node* node = tap.targetAs<Node>().get(); node && node != mc_bg_.get(); node = node->parent()) {
    auto thing = dynamic_cast<Clip*>(node);
    if (!thing || !thing->name.starts_with(TOUCH)) continue;
    thing->gotoAndPlay("touch");
    return playPlace(thing->name.substr(TOUCH.size()));
  }
}

void FarmGround::murmur() {
  playPlace(ambience_);
  Caller::delayCall(on<&FarmGround::murmur>(this), Random::integer(11000, 22000));
}

void FarmGround::pause() {
  glide_->stop();
  groundArea->pause();
  Caller::stopCall(on<&FarmGround::murmur>(this));
}

void FarmGround::resume() {
  if (!inStage()) return;
  groundArea->resume();
  Caller::stopCall(on<&FarmGround::murmur>(this));
  if (!ambience_.empty()) Caller::delayCall(on<&FarmGround::murmur>(this), 1500);
}

void FarmGround::dispose() {
  pause();
  groundArea->dispose();
  VuSprite::dispose();
}
