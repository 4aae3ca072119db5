/*
 * Runs the hints as a chain: start() shows one for 3.2 seconds in all, then is called again, until
 * no hint is left and the object disposes itself.
 */
#include "minigames/brick/match/tip_show.h"

#include "runtime/time/tween.h"

void TipShow::start() {
  constexpr double FADE = 0.6, STAY = 2;
  auto& tip = tips_[next_++];
  if (tip.none()) return dispose();
  moveTo(tip["x"].num(), tip["y"].num());
  text_text->text(tip["text"].text());
  alpha = 0;
  auto self = refTo(this);
  make<Sequence>()
      ->then(self, FADE, {To::alpha(1)})
      .wait(STAY)
      .then(self, FADE, {To::alpha(0)})
      .call(on<&TipShow::start>(this))
      .start();
}
