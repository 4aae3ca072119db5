/*
 * Runs a jump as a chain of tweens: the end of the way up calls fall, and the end of the way down
 * calls land. jumping_ stays true for these 0.8 seconds and blocks a second jump. That matters
 * because the moves are relative: the hen returns to her lane only if 110 px up are followed by
 * 110 px down.
 */
#include "minigames/runner/mini_game1_jump_man.h"

#include "game/model/game_sound.h"
#include "minigames/frame/arcade_game.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"

namespace {
constexpr double JUMP_TIME = 0.4;  // seconds for the way up, and again for the way down
constexpr double JUMP_HEIGHT = 110, JUMP_SHADOW_SCALE = 0.6;
}  // namespace

// The later members read mc_man, as `man` has been moved from, so mc_man must stay declared before
// them.
MiniGame1JumpMan::MiniGame1JumpMan(Ref<Clip> man, Ref<Node> shadow)
    : mc_man(std::move(man)),
      mc_shadow(std::move(shadow)),
      mc_chara_(std::dynamic_pointer_cast<Clip>(mc_man->childByName("mc_chara"))),
      area_(mc_man->childByName("mc_area")->bounds(mc_man.get())) {}

Rect MiniGame1JumpMan::area() const { return mc_man->matrix() * area_; }

void MiniGame1JumpMan::jump() {
  if (std::exchange(jumping_, true)) return;
  ArcadeGame::sound(GameSound::effect_maochulai);
  mc_chara_->gotoAndStop("jump");
  tween(mc_shadow, JUMP_TIME, {To::scaleX(JUMP_SHADOW_SCALE), To::scaleY(JUMP_SHADOW_SCALE)}, {.ease = Ease::quartOut});
  tween(mc_man, JUMP_TIME, {To::y(-JUMP_HEIGHT).by()},
        {.ease = Ease::quartOut, .onComplete = on<&MiniGame1JumpMan::fall>(this)});
}

void MiniGame1JumpMan::fall() {
  tween(mc_shadow, JUMP_TIME, {To::scaleX(1), To::scaleY(1)}, {.ease = Ease::quartIn});
  tween(mc_man, JUMP_TIME, {To::y(JUMP_HEIGHT).by()},
        {.ease = Ease::quartIn, .onComplete = on<&MiniGame1JumpMan::land>(this)});
}

void MiniGame1JumpMan::land() {
  jumping_ = false;
  mc_chara_->gotoAndPlay("run");
}

void MiniGame1JumpMan::stop() {
  // This also drops the pending fall or land, so jumping_ stays true after a stop in mid-air.
  killTweensOf(mc_man.get());
  killTweensOf(mc_shadow.get());
  mc_chara_->stop();
}
