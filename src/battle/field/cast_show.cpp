/*
 * Plays the shows of cast skills one after another. add() queues a skill, beginNext() starts the
 * next show if none is running, and end() closes it, starts the skill and calls beginNext() again.
 * `casting_` marks the running show and keeps the skill alive until then. The portrait is
 * independent of this cycle: it has its own tweens and may outlast the show.
 */
#include "battle/field/cast_show.h"

#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/caller.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "runtime/time/tween.h"

namespace {
constexpr double MOVIE_SCALE = 1.5, DARKEN = 0.2;
constexpr double PORTRAIT_SCALE = 0.7, PORTRAIT_Y = 600, PORTRAIT_X = 200, PORTRAIT_SLIDE = 25, PORTRAIT_FADE = 0.35;
constexpr int SHORTEST = 100;  // ms that a show lasts if its movie has only one frame
}  // namespace

void CastShow::add(const Ref<BaseSkill>& skill) {
  waiting_.push_back(skill);
  beginNext();
}

void CastShow::beginNext() {
  // Casters can die while their skills are queued, so the queue is cleared of them before each
  // start.
  std::erase_if(waiting_, [](auto& skill) { return skill->mon->dead(); });
  if (casting_ || waiting_.empty()) return;
  // Set before the field is told, so that running() is already true when updatePaused() and the
  // callbacks run.
  casting_ = waiting_.front();
  waiting_.pop_front();
  auto& caster = *casting_->mon;
  ground_.notifyHud(&BattleHud::castShowing, true);
  ground_.updatePaused();
  ground_.darken(true, DARKEN);
  if (caster.team() == BattleTeamVo::PLAYER) ground_.playSound(GameSound::effect_skillStart);

  auto play = [&](const std::string& name) {
    return caster.addMovByClassInGround(name, {.scale = MOVIE_SCALE, .layer = Movie::AMONG});
  };
  // Only this movie decides when the show ends; the level movie below plays alongside and isn't
  // tracked.
  movie_ = play(movie(ground_.quickSkill));
  if (movie_->totalFrames() > 1)
    Director::playOnce(movie_, on<&CastShow::end>(this));
  else  // a movie of one frame never reports its end, so a timer calls end()
    Caller::delayCall(on<&CastShow::end>(this), SHORTEST);
  if (casting_->lv > 1) play(levelMovie(casting_->lv));
  auto& species = *caster.vo;
  // Only grown monsters of more than 2 stars that aren't NPCs show a portrait, and only for their
  // skill_1.
  if (species.star() > 2 && !species.npc() && species.mode == MonsterVo::GROWN && casting_ == caster.skill_1)
    showPortrait(caster);
}

void CastShow::end() {
  std::exchange(movie_, nullptr)->dispose();
  // Cleared before the calls below, so that running() is false when the field updates its pause
  // and the skill starts.
  auto skill = std::exchange(casting_, nullptr);
  // While a unit is under control the field stays dark.
  if (!ground_.curControlMon) ground_.darken(false, DARKEN);
  // After the battle has ended, the skill is dropped and the queue isn't continued.
  if (ground_.stop) return;
  ground_.updatePaused();
  if (!casting_) ground_.notifyHud(&BattleHud::castShowing, false);
  // The caster may have died during its own show.
  if (!skill->mon->dead()) skill->start();
  beginNext();
}

// Adds the portrait to the screen around the field, so that it neither shakes nor scrolls.
void CastShow::showPortrait(const BattleMon& caster) {
  auto screen = ground_.parent();
  if (!screen) return;
  InnerLoop::LeaveLoop outside;
  bool own = caster.team() == BattleTeamVo::PLAYER;
  if (own) GameSound::playMonVoice(caster.vo->type, "skill", true, true, -0.3);

  // A portrait from the previous show may still be on the screen.
  dispose();
  portrait_ = make<NetBitImg>();
  portrait_->tappable(false);
  portrait_->setScale(PORTRAIT_SCALE);
  portrait_->alpha = 0;
  auto& offset = caster.vo->imgFix()["l"];
  portrait_->moveTo(std::trunc(offset["x"].num() * PORTRAIT_SCALE),
                    offset["y"].num() * PORTRAIT_SCALE + PORTRAIT_Y + StageLocator::area().fix[2]);
  // Directly above the field, but below whatever the screen shows over it.
  screen->addChildAt(portrait_, screen->childIndex(&ground_) + 1);
  // Added before load(), so that the event isn't missed if the picture is ready at once. The
  // portrait stays transparent until then, because its final place depends on its width.
  portrait_->addEventListener(Event::COMPLETE, on<&CastShow::slidePortrait>(this, own));
  portrait_->load(caster.vo->getImg("l"));
}

// Slides the portrait across its own side of the field. Wide portraits start further in, so that the screen's edge
// doesn't cut them off.
void CastShow::slidePortrait(bool own) {
  double edge = StageDriver::stageWidth();
  // On a stage 1000 wide, an enemy portrait at x 0 would start at 825; if it is 400 wide, it is
  // moved back to 600 to fit. An own portrait that would start left of 0 starts at 0.
  portrait_->x = own ? std::max(portrait_->x + PORTRAIT_X, 0.0)
                     : std::min(portrait_->x + edge - PORTRAIT_X + PORTRAIT_SLIDE, edge - portrait_->width());
  // Relative, and used for both tweens: the portrait moves 25 while fading in and 25 more while
  // fading out, to the right for the player and to the left for others.
  auto slide = To::x(own ? PORTRAIT_SLIDE : -PORTRAIT_SLIDE).by();
  make<Sequence>()
      ->then(portrait_, PORTRAIT_FADE, {slide, To::alpha(1)}, {.ease = Ease::quintOut})
      .then(portrait_, PORTRAIT_FADE, {slide, To::alpha(0)},
            {.ease = Ease::quintIn, .onComplete = on<&NetBitImg::removeFromStage>(portrait_.get())})
      .start();
}

void CastShow::dispose() {
  if (auto old = std::exchange(portrait_, nullptr)) old->dispose();
}
