// Unit controllers that change only how a unit looks.
#include "battle/script/base_mon_controller.h"
#include "battle/unit/battle_mon.h"
#include "framework/drivers/caller.h"
#include "framework/frames/bit_movie_clip.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/base_move.h"
#include "runtime/core/random_source.h"
#include "runtime/time/tween.h"

namespace {
// The record's "when" picks the trigger. "born" calls show() once, "delay" after start(), while
// "hurt" draws against "chance" at each BE_HURT event. Other texts, such as the hint "born/hurt"
// in MonControllerType::dic(), match neither test, so no face appears.
class MonControllerShowFace : public BaseMonController {
  void start() override {
    auto when = para["when"].text();
    if (when == "born") Caller::delayCall(on<&MonControllerShowFace::show>(this), para["delay"].whole());
    if (when == "hurt") mon->addEventListener(BattleMon::BE_HURT, on<&MonControllerShowFace::hurt>(this));
  }
  void hurt() {
    if (uniform() < para["chance"].num()) show();
  }
  void show() { mon->showFace(para["face"].whole()); }
};

class MonControllerStatusMov : public BaseMonController {
  void start() override {
    if (para["mov"].text() == "walk") mon->monMov->statusWalk(para["delay"].whole());
  }
};

// A lasting aura. If its owner is still entering the field, the aura waits for the end of the entrance and then fades
// in.
class MonControllerBuffMovie : public BaseMonController {
  static constexpr int RETRY = 100;
  static constexpr double FADE = 0.5;

  void start() override {
    // Tested again at each retry, so a unit that dies while its aura waits ends the chain of
    // calls.
    if (mon->dead()) return;
    if (mon->leg->readyActioning || mon->cacheHeight == -1) {
      wait = true;
      return Caller::delayCall(on<&MonControllerBuffMovie::start>(this), RETRY);
    }
    auto movie =
        mon->buff->addBuffMov(para["mov"].text(), para["type"].text(), para["time"].whole(), BuffMovie::of(para));
    // Only an aura that had to wait fades in. One added at the first attempt finds wait false,
    // returns here and keeps the alpha it was created with.
    if (!movie || !std::exchange(wait, false)) return;
    movie->alpha = 0;
    tween(movie, FADE, {To::alpha(1)});
  }
  // Cancels a retry that is still pending, which would otherwise call start() on a disposed
  // controller.
  void dispose() override { Caller::stopCall(on<&MonControllerBuffMovie::start>(this)); }

  bool wait = false;
};

// Initialising this constant registers the controllers. The chain stops at the first add() that
// returns false.
const bool looksKnown = MonControllers::add<MonControllerShowFace>("showFace") &&
                        MonControllers::add<MonControllerStatusMov>("statusMov") &&
                        MonControllers::add<MonControllerBuffMovie>("buffMovie");
}  // namespace
