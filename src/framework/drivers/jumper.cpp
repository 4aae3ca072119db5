/*
 * Filters calls at random or by counting; when counting, the first call passes.
 */
#include "framework/drivers/jumper.h"

#include "runtime/core/random_source.h"

bool Jumper::jump() {
  if (random_) return uniform() < value;
  if (curValue < value) {
    ++curValue;
    return false;
  }
  curValue = 0;
  return true;
}
