#include "minigames/moles/mini_game2_hole.h"

#include "framework/effects/shake_effect.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "runtime/time/tween.h"

namespace {
// The area around a hole in which touches count for the hole. The areas of neighbouring holes adjoin, so every touch
// belongs to a hole.
constexpr Rect REACH{-96, -152, 192, 192};
constexpr int HITS = 2, HIT_FRAME = 2;
constexpr double LOW_SCALE = 0.6;
const std::vector<To> UP_POSE{To::y(0), To::scaleX(1), To::scaleY(1)};
}  // namespace

bool MiniGame2Hole::reaches(Point onField) const { return REACH.contains({onField.x - x, onField.y - y}); }

std::vector<To> MiniGame2Hole::lowPose() const {
  return {To::y(depth_ * LOW_SCALE), To::scaleX(0.9), To::scaleY(LOW_SCALE)};
}

void MiniGame2Hole::showMon(Kind kind, int time, int movtime) {
  curType = kind;
  hitnum = HITS;
  movtime_ = movtime / 1000.0;
  body_ = make<VuSprite>();
  body_->addChild(bmc_ = FF::getBMC("ui.FarmGame2Mon" + std::to_string(kind)));
  bmc_->gotoAndStop(1);
  depth_ = bmc_->height();
  if (mc_front)
    mc_front->parent()->addChildAt(body_, mc_front->parent()->childIndex(mc_front.get()));
  else
    addChild(body_);
  tween(body_, 0, lowPose());
  course_ = make<Sequence>();
  course_->then(body_, movtime_, UP_POSE).wait(time / 1000.0).call(on<&MiniGame2Hole::monOut>(this)).start();
}

void MiniGame2Hole::hit() {
  --hitnum;
  bmc_->gotoAndStop(HIT_FRAME);
  bmc_->y += 17;
  bmc_->scaleY -= 0.05;
  shake();
}

void MiniGame2Hole::hold() {
  course_->kill();
  tween(body_, 0, UP_POSE);  // moves the animal to the pose for which the stuck hammer is drawn
  bmc_->gotoAndStop(HIT_FRAME);
  make<ShakeEffect>(5)->startEffect(bmc_);
}

void MiniGame2Hole::shake() { make<ShakeEffect>(0, 5)->startEffect(bmc_); }

void MiniGame2Hole::monOut() {
  curType = NOBODY;
  tween(body_, movtime_, lowPose(), {.onComplete = on<&MiniGame2Hole::outOver>(this)});
}

void MiniGame2Hole::outOver() {
  bmc_ = nullptr;
  std::exchange(body_, nullptr)->dispose();
}
