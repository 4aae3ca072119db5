/*
 * Lets a number jump away from a hit for one second and then gives it back to its pool.
 */
#include "minigames/brick/match/jump_number.h"

#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "runtime/time/tween.h"

JumpNumber::JumpNumber() : BitNumber(FF::getFC("BIT_NUMBER"), -4, "center") {}

void JumpNumber::jump(int number, Point from, const Ref<BasePool<JumpNumber>>& pool) {
  value(number);
  moveTo(from.x, from.y);
  tween(refTo(this), 1, {To::y(-20).by(), To::x(Random::integer(-20, 20)).by()},
        {.onComplete = on<&JumpNumber::land>(this, Weak<BasePool<JumpNumber>>(pool))});
}

void JumpNumber::land(const Weak<BasePool<JumpNumber>>& pool) {
  removeFromStage();
  // The pool is held weakly, so a number that lands after the pool has gone is simply not
  // returned.
  if (auto home = pool.lock()) home->drop(refTo(this));
}
