/*
 * Creates the decorations of the battlefield and keeps them moving. createGroundObjectByType()
 * chooses a class by the motion named in the settings, and init() places the picture and starts
 * the first swing. From then on each swing starts the opposite one at its end, until dispose()
 * stops the chain.
 */
#include "battle/field/ground_object.h"

#include "framework/frames/net_bit_img.h"
#include "framework/maths/random.h"
#include "game/tables/table.h"
#include "runtime/time/tween.h"
#include "ui/texts/lang.h"

namespace {
constexpr double MOST_DELAY = 1.5;  // seconds; a random delay keeps similar objects from moving in step

// The record holds an object's place and scale; this row, found by its type, holds what all
// objects of the type share: picture, offset and motion.
const Value& rowOf(const Value& record) { return Table::setting.groundObject[record["type"].text()]; }

class GroundObjectFlash : public BaseGroundObject {
  Ref<Tween> swing(bool back, double delay, const Callback<>& next) override {
    return tween(container, 1, {To::alpha(back ? 1 : 0.6)}, {.delay = delay, .rests = true, .onComplete = next});
  }
};

class GroundObjectSlowShake : public BaseGroundObject {
  // Both directions end at scaleY 0.9, so only the first swing changes the height; later ones just
  // shear between −0.17 and 0.17.
  Ref<Tween> swing(bool back, double delay, const Callback<>& next) override {
    return tween(container, 3, {To::scaleY(0.9), To::shear(back ? -0.17 : 0.17)},
                 {.ease = Ease::cubicInOut, .delay = delay, .rests = true, .onComplete = next});
  }
};
}  // namespace

void BaseGroundObject::init(const Value& record) {
  data = record;
  tappable(false);
  moveTo(data["x"].num(), data["y"].num());
  auto& row = rowOf(data);
  img = make<NetBitImg>();
  img->loadNow(row["img"].text());
  // The offset moves the picture inside `container`, so it also sets the point around which the
  // picture sways.
  img->moveTo(row["floatX"].num(), row["floatY"].num());
  img->scaleX = data["scaleX"].num(1);
  img->scaleY = data["scaleY"].num(1);
  container->addChild(img);
  addChild(container);
  // Only the first swing is delayed; nextSwing() passes 0 to those that follow.
  nextSwing(false, Random::number(0, MOST_DELAY));
}

void BaseGroundObject::nextSwing(bool back, double delay) {
  // For an object that stands still, swing() returns null and never calls `next`, so the chain
  // ends here.
  swing_ = swing(back, delay, on<&BaseGroundObject::nextSwing>(this, !back, 0.0));
}

void BaseGroundObject::dispose() {
  // Otherwise the end of the tween would start another swing on a disposed object.
  if (swing_) swing_->kill();
  VuSprite::dispose();
}

// The keys must match the names that createGroundObjectByType() compares.
ScriptKinds GroundObjectType::typedic() {
  return {{"slowShake", lang("缓慢摇摆"), {}}, {"flash", lang("透明度闪烁"), {}}};
}

Ref<BaseGroundObject> GroundObjectType::createGroundObjectByType(const Value& record) {
  auto motion = rowOf(record)["actionType"].text();
  Ref<BaseGroundObject> object = motion == "slowShake" ? make<GroundObjectSlowShake>()
                                 : motion == "flash"   ? make<GroundObjectFlash>()
                                                       : make<BaseGroundObject>();
  // Called after construction, because init() reaches the virtual swing(), which a base
  // constructor couldn't dispatch to the derived class. An unknown motion gives an object that
  // stands still.
  object->init(record);
  return object;
}
