/*
 * Shows numbers that jump for damage and rise for healing. Each kind has its own pool: show()
 * takes a display from it, sets the value and adds it to the layer, and the tween's end returns it
 * through putBack(). Displays come back with the state they ended in, so a jump has to undo its
 * tint.
 */
#include "battle/field/floating_numbers.h"

#include "framework/frames/bit_number.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "runtime/time/tween.h"

// The pool keeps the pointer `art` for later, so it must stay valid as long as the pool; string
// literals do.
static auto digitsOf(const char* art) {
  return make<BasePool<BitNumber>>([art] { return make<BitNumber>(FF::getFC(art), 0, "center"); });
}

FloatingNumbers::FloatingNumbers(Ref<Container> layer, JumpSize size)
    : layer_(std::move(layer)),
      size_(size),
      hitNumPool_(digitsOf("ui.HurtBitNumber")),
      cureNumPool_(digitsOf("ui.CureBitNumber")) {}

// A critical hit takes precedence over a counter in both tint and size.
void FloatingNumbers::hitNumJump(Point from, int value, int direction, bool isCrit, bool isCounter) {
  auto number = show(*hitNumPool_, from, value);
  bool strong = isCrit || isCounter;
  // Tints by only 60 %, so that the outline stays visible.
  if (strong) number->colour(ColourTransform::tint(isCrit ? 0xFF0000 : 0xF600FF, 0.6));
  number->setScale(isCrit ? size_.critScale : isCounter ? 2.1 : size_.scale);
  number->scaleY *= 1.3;

  double seconds = strong ? 1 : 0.8;
  // A strong hit doubles the drift: a random 60 to the left becomes −120.
  double drift = Random::number(50, size_.drift) * direction * (strong ? 2 : 1);
  int rise = strong ? Random::integer(70, 90) : Random::integer(30, 50);
  // Up in the first half and back down in the second, so the number returns to its starting height
  // just as the sideways tween ends.
  tween(number, seconds / 2, {To::y(-rise).by()}, {.ease = Ease::cubicOut, .repeat = 1, .yoyo = true});
  std::vector ends{To::x(drift).by(), To::scaleX(1), To::scaleY(1)};
  // Fades the tint out, so that the display is uncoloured when it is reused.
  if (strong) ends.push_back(To::noColour());
  tween(number, seconds, std::move(ends),
        {.ease = Ease::linear, .onComplete = on<&FloatingNumbers::putBack>(this, hitNumPool_.get(), number)});
}

void FloatingNumbers::cureNumJump(Point from, int value) {
  auto number = show(*cureNumPool_, from, value);
  tween(number, 1, {To::y(-50).by()}, {.onComplete = on<&FloatingNumbers::putBack>(this, cureNumPool_.get(), number)});
}

Ref<BitNumber> FloatingNumbers::show(Pool& pool, Point at, int value) {
  auto number = pool.get();
  number->smooth = true;
  number->value(value);
  number->moveTo(at.x, at.y);
  layer_->addChild(number);
  return number;
}

void FloatingNumbers::putBack(Pool* pool, const Ref<BitNumber>& number) {
  number->removeFromStage();
  pool->drop(number);
}
