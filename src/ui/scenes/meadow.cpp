// A meadow with round monsters that can be dragged.
#include "framework/app_layer.h"
#include "framework/stage_driver.h"
#include "framework/vu_sprite.h"
#include "runtime/input.h"
#include "runtime/shape.h"
#include "ui/scenes/scenes.h"

namespace {
// A round monster that follows the pointer from the touch on it until the release.
class Ball : public VuSprite {
 public:
  explicit Ball(uint32_t rgb) : rgb_(rgb) {}

 protected:
  void created() override {
    VuSprite::created();
    auto body = make<Shape>();
    // The centre is at y = -60 and the radius is 60, so the origin of the ball is its lowest
    // point.
    body->fillPath(Path().ellipse(0, -60, 60, 60), Paint::solid(rgb_), Paint::solid(0x4a2e1a), 4);
    for (double side : {-22.0, 22.0}) body->fillCircle({side, -70}, 9, 0x4a2e1a);
    addChild(body);
    addEventListener(PointerEvent::TOUCH_BEGIN, on<&Ball::grab>(this));
    // Listens on the stage, because the pointer may no longer be over the ball when it is
    // released.
    Stage::getIns()->addEventListener(PointerEvent::TOUCH_END, on<&Ball::stopMoveDrag>(this));
  }

 private:
  void grab() { startMoveDrag(); }
  uint32_t rgb_;
};
}  // namespace

void openMeadow() {
  auto stage = Stage::getIns();
  StageDriver::startup(stage);
  StageDriver::autoScaleMode();
  auto app = AppLayer::app();
  stage->addChild(app);
  app->addColorBg(0xbfe3a0);
  // The balls stand at x = 150, 320 and 490.
  int x = 150;
  for (uint32_t rgb : {0x3fa7e0, 0xf2683c, 0x69b34c}) {
    auto ball = make<Ball>(rgb);
    // The name is formed before the ball is added, hence the + 1: on an empty layer the names run
    // from monster_1 to monster_3.
    ball->name = "monster_" + std::to_string(app->LAYER_MAIN->childCount() + 1);
    ball->moveTo(x, 600);
    app->LAYER_MAIN->addChild(ball);
    x += 170;
  }
}
