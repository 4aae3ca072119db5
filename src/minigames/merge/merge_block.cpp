/*
 * Draws and animates the sweets, while the game decides where they are and what they become. A
 * sweet has no picture until its first show(); later calls play the change that the last move left
 * in its flags.
 */
#include "minigames/merge/merge_block.h"

#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "game/model/game_sound.h"
#include "minigames/frame/arcade_game.h"
#include "runtime/time/tween.h"
#include "ui/popups/alert.h"

int MergeBlock::points() const {
  constexpr int MOST = 2048;
  // Doubles with each level: level 1 gives 1, level 5 gives 16, level 12 gives 2048. Higher levels
  // stay at 2048.
  return std::min(1 << (level - 1), MOST);
}

void MergeBlock::moveTarget(const Node& marker, const Callback<>& done) {
  tween(refTo(this), 0.25, {To::x(marker.x), To::y(marker.y)}, {.onComplete = done});
}

void MergeBlock::changePic() {
  if (pic_) pic_->dispose();
  addChild(pic_ = FF::getBMC(picture(level)));
}

void MergeBlock::show() {
  // A new sweet only fades in; its flags matter from the second call on.
  if (!pic_) {
    changePic();
    tween(pic_, 0.2, {To::alpha(0)}, {.from = true});
  } else if (n_hide) {
    ArcadeGame::sound(GameSound::effect_hit_slime2);
    // The sweet disposes itself when it has shrunk, so the game needn't remove it from the
    // display.
    tween(refTo(this), 0.2, {To::alpha(0), To::scaleX(0.1), To::scaleY(0.1)},
          {.onComplete = on<&VuSprite::dispose>(this)});
  } else if (n_up) {
    changePic();
    tween(pic_, 0.5, {To::scaleX(0.3), To::scaleY(0.3)}, {.ease = Ease::elasticOut, .from = true});
  }
}

void MergeBlockPointShow::start(int point, const Node& marker) {
  tappable(false);
  addChild(Alert::showOnceBMC("mc_break", 7, 36));
  addChild(FF::getBMC("game3.point_" + std::to_string(point)));
  moveTo(marker.x - 20, marker.y - marker.height() / 3);
  tween(refTo(this), 1.5, {To::y(-50).by(), To::alpha(0)}, {.onComplete = on<&VuSprite::dispose>(this)});
}
