/*
 * Replays a feeding as a chain of delayed steps. The panel's curvo already holds the result, while
 * showmon climbs towards it. start() leads to breakthroughStep(), which repeats itself until
 * breakthroughs and their points have caught up, then levelStage() and levelUp() alternate until
 * the levels match, and end() reports back. The waits between steps all lie in steps_, so
 * stopExpBuff() can cut the chain at any point.
 */
#include "screens/monster/feed_show.h"

#include "framework/drivers/scope.h"
#include "framework/effects/shake_effect.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "runtime/core/random_source.h"
#include "runtime/text/text_field.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/monster/monster_view_panel_ui.h"
#include "screens/monster/monster_view_skill_ui.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "ui/controls/vu_bar.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"

namespace {
// A flash lasts one STEP, so it is over when the next breakthrough step begins.
constexpr int FIRST_PAUSE = 200, STEP = 500;  // ms

void flash(const Ref<Node>& node, double strength = 1) {
  make<FlashEffect>(STEP, 0xFFFFFF, strength)->startEffect(node);
}
}  // namespace

std::string expText(const MonsterVo& mon) { return fraction(mon.showExp(), mon.showExpNext()); }

std::string tpExpText(const MonsterVo& mon) {
  // A need of 0 means that no further breakthrough exists.
  return mon.showTpExpNext() == 0 ? "MAX" : fraction(mon.showTpExp(), mon.showTpExpNext());
}

FeedShow::FeedShow(MonsterViewPanel& panel) : panel_(panel), steps_(make<Scope>()) {}

// The steps change `before`, so it has to be a clone and never the keeper's own record.
void FeedShow::start(const Ref<MonsterVo>& before, const Callback<>& shown) {
  // Has to come first: it ends a show that is still running, and it sets showmon to null.
  stopExpBuff();
  shown_ = shown;
  showmon = before;
  panel_.update();
  // The experience takes its final value at once. Only the level and the breakthrough values
  // climb.
  showmon->exp = panel_.curvo->exp;
  panel_.ui->text_timeOrExp->text(expText(*showmon));
  flash(panel_.ui->text_timeOrExp);
  steps_->after(FIRST_PAUSE, on<&FeedShow::breakthroughStep>(this));
}

void FeedShow::stopExpBuff() {
  showmon = nullptr;
  steps_->end();
  hideMovie();
}

void FeedShow::breakthroughStep() {
  auto& ui = *panel_.ui;
  // A breakthrough that is due goes before further points. With equal tplevel and a tpexp of 2
  // against 5, three passes add one point each, and levelStage() follows 200 + 3 * 500 = 1700 ms
  // after start().
  if (showmon->tplevel < panel_.curvo->tplevel && showmon->canTpLevelUp()) {
    showmon->localTpLevelUp();
    SoundCenter::getIns()->play(GameSound::effect_monLevelUp);
    panel_.showInfo(true);
    ui.mc_skill1->updateLevel(showmon->skill_1_lv());
    ui.mc_skill2->updateLevel(showmon->skill_2_lv());
    shake(3, 5);
    flash(ui.text_tplevel);
    flash(ui.ui_card->img);
  } else if (showmon->tpexp < panel_.curvo->tpexp && showmon->showTpExpNext() > 0) {
    ++showmon->tpexp;
    SoundCenter::getIns()->play(GameSound::effect_monLevelUp, 0.4);
    shake(2, 4);
  } else {
    return levelStage();
  }
  ui.text_tpexp->text(tpExpText(*showmon));
  flash(ui.text_tpexp);
  steps_->after(STEP, on<&FeedShow::breakthroughStep>(this));
}

void FeedShow::levelStage() {
  auto& bar = *panel_.ui->bar_bar;
  auto& real = *panel_.curvo;
  // While levels are missing, the bar fills up completely and levelUp() follows. From level 4 to 6
  // it fills twice, and then a last move shows the real remainder.
  bool rises = real.level > showmon->level;
  panel_.ui->text_timeOrExp->text(expText(rises ? *showmon : real));
  if (rises) {
    GameSound::playMonVoice(real.type, "levelUp", false, true);
    bar.setValue(1, 1);
    // preBuffTime is in seconds, after() takes milliseconds. The wait lets the bar finish its
    // move.
    steps_->after(int(bar.preBuffTime * 1000), on<&FeedShow::levelUp>(this));
  } else {
    bar.setValue(real.showExp(), real.showExpNext());
    steps_->after(int(bar.preBuffTime * 1000), on<&FeedShow::end>(this));
  }
}

void FeedShow::levelUp() {
  auto& ui = *panel_.ui;
  showmon->localLevelUp();
  // The panel is redrawn after localLevelUp(), so that it shows the new level.
  panel_.update(false, true);
  // Emptied here, because levelStage() below fills the bar again from the start.
  ui.bar_bar->setValue(0, 1, 0, false);
  flash(ui.text_level);
  flash(ui.ui_card->img, 0.4);
  shake(3, 5);
  SoundCenter::getIns()->play(GameSound::effect_monLevelUp);
  // The movie of the previous level may still be playing, and only one is held at a time.
  hideMovie();
  levelUpMovie_ = FF::getBMC("ui.LevelUpBarMovie");
  levelUpMovie_->moveTo(ui.bar_bar->x, ui.bar_bar->y);
  levelUpMovie_->tappable(false);
  ui.addChild(levelUpMovie_);
  Director::playOnce(levelUpMovie_, on<&FeedShow::hideMovie>(this));
  levelStage();
}

void FeedShow::hideMovie() {
  // The member is cleared first, so a second call finds null and does nothing. The Director lets
  // go of the movie before it is disposed of.
  if (auto movie = std::exchange(levelUpMovie_, nullptr)) {
    Director::removeOnce(movie);
    movie->dispose();
  }
}

void FeedShow::end() {
  // Cleared before the callback, which therefore runs when no animation counts as playing.
  showmon = nullptr;
  shown_();
}

void FeedShow::shake(double least, double most) {
  // Each axis draws its own size and direction: for 3 to 5, a first draw of 0.5 gives 4, and the
  // second draw makes it 4 or -4.
  auto way = [&] { return (least + uniform() * (most - least)) * (uniform() < 0.5 ? -1 : 1); };
  make<ShakeEffect>(way(), way())->startEffect(panel_.ui);
}
