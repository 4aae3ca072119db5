#include "minigames/moles/jump_num_mc.h"

#include "framework/maths/random.h"
#include "runtime/time/tween.h"

void JumpNumMc::jump(const Ref<Node>& sign, Container& holder, Point from, int randomx) {
  // Height of the jump in px; seconds for the way up, and again for the way down.
  constexpr double HEIGHT = 70, HALF = 0.35;
  auto mc = make<JumpNumMc>();
  mc->tappable(false);
  mc->addChild(sign);
  mc->moveTo(from.x, from.y);
  holder.addChild(mc);
  make<Sequence>()
      ->then(mc, HALF, {To::x(Random::integer(-randomx, randomx)).by(), To::y(-HEIGHT).by()}, {.ease = Ease::cubicOut})
      .then(mc, HALF, {To::y(HEIGHT).by()}, {.ease = Ease::cubicIn, .onComplete = on<&VuSprite::dispose>(mc.get())})
      .start();
}
