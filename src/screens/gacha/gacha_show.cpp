/*
 * Plays the show as a chain of callbacks, each of which starts the next. After the first tap the
 * machine's clip runs, and its EGG_LEAVES event leads eggLeaves() to a rabbit or to flyOut(). The
 * egg then passes through fall(), land() and reveal(), and a tap calls goOn(), which restarts the
 * clip for the next egg or ends the show. flyOut() raises shown_, so from then on the current egg
 * is eggs_[shown_ - 1]. skip() cuts the chain and hands all eggs to RewardShowPanel.
 */
#include "screens/gacha/gacha_show.h"

#include <algorithm>

#include "framework/display/stage_locator.h"
#include "framework/drivers/caller.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/egg_vo.h"
#include "game/model/game_sound.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_button.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr auto EGG_LEAVES = "GET";  // the event that the machine's clip sends when an egg comes out
constexpr int HINT_DELAY = 100;     // ms
constexpr Point BACKDROP{-40, -88}, CHUTE{324, 520};
constexpr double HIGHEST = 92, LANDING = 475;  // y of the egg during its flight
// The empty frame of mc_star, shown between two eggs. It makes the next stars count up from the first one, even if both
// eggs have the same number of stars.
constexpr int NO_STARS = 6;
constexpr uint32_t RING_COLOURS[] = {0xFFFFFF, 0xE1FF98, 0x98FFF9, 0xFF98F9, 0xFDFF58};

// A tween of zero length, used to set the colour at once.
void tint(const Ref<Node>& node, uint32_t rgb) { tween(node, 0, {To::tint(rgb, 1)}); }
void sound(const char* name, double volume = 1, int times = 1) {
  SoundCenter::getIns()->play(GameSound::soundName(name), volume, 0, -1, true, times);
}
}  // namespace

void GachaShow::buildView(std::vector<Ref<EggVo>> eggs, const Ref<VuButton>& btnJump, const std::string& showType) {
  eggs_ = std::move(eggs);
  btnJump_ = btnJump;
  StageLocator::setfull(refTo(this), 0.5);
  // Needs the scale that setfull() has set. With a build width of 1000 and a scale of 0.8, x
  // becomes 100.
  x = StageLocator::buildWidth * (1 - scaleX) / 2;  // centred, also on wide screens

  machine_ = FF::getMC(showType == "3" ? "ui.GachaShowLnp" : "ui.GachaShow1");
  addChild(machine_);
  opening_ = std::dynamic_pointer_cast<Container>(machine_->childByName("mc_container"));
  machine_->addEventListener(EGG_LEAVES, on<&GachaShow::eggLeaves>(this));

  backdrop_ = FF::getMC("ui.EggBg");
  backdrop_->stop();
  backdrop_->x = BACKDROP.x;
  backdrop_->y = BACKDROP.y;
  backdrop_->addEventListener(Event::COMPLETE, on<&GachaShow::reveal>(this));
  stars_ = std::dynamic_pointer_cast<Clip>(backdrop_->childByName("mc_star"));
  ring_ = backdrop_->childByName("mc_hole");
  hideStars();

  Caller::delayCall(on<&GachaShow::showHint>(this), HINT_DELAY);
}

void GachaShow::showHint() {
  // An empty draw ends here and not in buildView(), because GachaPanel adds its SHOW_OVER listener
  // after calling buildView().
  if (eggs_.empty()) return over();
  addChild(hint_ = FF::getMC("ui.GachaTip"));
  nextTap_->await(on<&GachaShow::start>(this));
  offerSkip(true);
}

void GachaShow::start() {
  sound("effect_gachaTouch", 1, 2);
  offerSkip(false);
  removeChild(std::exchange(hint_, nullptr));
  machine_->play();
}

void GachaShow::eggLeaves() {
  auto& egg = *eggs_[shown_];
  // If the first egg has five stars, it gets both rabbits: the first raises rabbits_ to 1, the
  // second to 2, and at the next event the egg flies out. Rabbits don't change shown_, so the same
  // egg is examined each time.
  if (egg.star() > 3 && rabbits_ == 0)
    jump("ui.GachaRabbit1", "getStar4");
  else if (egg.star() > 4 && rabbits_ == 1)
    jump("ui.GachaRabbit2", "getStar5");
  else
    flyOut(egg);
}

void GachaShow::jump(const char* rabbitClass, const char* voice) {
  ++rabbits_;
  opening_->addChild(rabbit_ = FF::getMC(rabbitClass));
  // The tap is awaited only after the rabbit's clip has ended, so an early tap can't cut the jump
  // short.
  rabbit_->addEventListener(Event::COMPLETE, on(this, [this] { nextTap_->await(on<&GachaShow::passRabbit>(this)); }));
  rabbit_->gotoAndPlay(2);  // the first frame stands still
  GameSound::playSysVoice(voice);
}

void GachaShow::passRabbit() {
  rabbit_->nextFrame();
  machine_->addChild(rabbit_);
  machine_->gotoAndPlay("getPoint");
}

void GachaShow::flyOut(const EggVo& egg) {
  ++shown_;
  sound("effect_gachaJump");
  picture_ = make<NetBitImg>(egg.imgsrc());
  // The picture's own offset is applied inside egg_, so the flight can move and scale egg_ without
  // regard to it.
  picture_->x = egg.imgFix()["x"].num();
  picture_->y = egg.imgFix()["y"].num();
  tint(picture_, 0x000000);
  egg_ = make<Container>();
  egg_->addChild(picture_);
  egg_->x = CHUTE.x;
  egg_->y = CHUTE.y;
  opening_->addChild(egg_);
  // The egg rises from 520 to 92 and slows down towards the top. fall() then speeds it up to 475,
  // like a thrown object.
  tween(egg_, 0.3, {To::y(HIGHEST)}, {.ease = Ease::cubicOut, .onComplete = on<&GachaShow::fall>(this)});
}

void GachaShow::fall() {
  tween(egg_, 0.4, {To::y(LANDING), To::scaleX(1.2), To::scaleY(1.2)},
        {.ease = Ease::cubicIn, .onComplete = on<&GachaShow::land>(this)});
}

void GachaShow::land() {
  // The backdrop is added before the egg, so that the egg lies on top of it.
  machine_->addChild(backdrop_);
  machine_->addChild(egg_);
  backdrop_->gotoAndPlay(2);
  tween(egg_, 0.8, {To::scaleX(1.5), To::scaleY(1.5)}, {.ease = Ease::elasticOut});
  // After the last egg there is nothing left to skip.
  offerSkip(shown_ < eggs_.size());
}

void GachaShow::reveal() {
  // The limits protect the index into RING_COLOURS and keep clear of the frame NO_STARS. An egg
  // with 0 stars is shown with 1.
  int stars = std::clamp(eggs_[shown_ - 1]->star(), 1, 5);
  sound("effect_gachaShow", 0.5);

  stars_->visible = ring_->visible = true;
  ring_->scaleX = ring_->scaleY = 0.1;
  ring_->alpha = 1;
  tint(ring_, RING_COLOURS[stars - 1]);
  tween(ring_, 0.8, {To::scaleX(3.5), To::scaleY(3.5), To::alpha(0)});

  stars_->gotoAndStop(stars);
  stars_->scaleX = stars_->scaleY = 2;
  tint(stars_, 0xFFFFFF);
  retween(starPop_, stars_, 0.3, {To::scaleX(1.4), To::scaleY(1.4), To::noColour()});

  auto burst = FF::getBMC("ui.StarShow", 60);
  burst->x = egg_->x;
  burst->y = egg_->y + 45;
  burst->scaleX = burst->scaleY = 1.5;
  burst->rotation = 45;
  burst->takesTaps = false;
  addChild(burst);
  Director::playOnce(burst);

  // The black shadow turns white and then fades to the egg's real colours.
  tint(picture_, 0xFFFFFF);
  tween(picture_, 0.9, {To::noColour()});
  nextTap_->await(on<&GachaShow::goOn>(this));
}

void GachaShow::hideStars() {
  stars_->gotoAndStop(NO_STARS);
  stars_->visible = ring_->visible = false;
}

void GachaShow::goOn() {
  hideStars();
  offerSkip(false);
  if (shown_ == eggs_.size()) return over();
  machine_->removeChild(egg_);
  machine_->removeChild(backdrop_);
  machine_->gotoAndPlay("postPoint");
}

void GachaShow::offerSkip(bool offered) {
  btnJump_->visible = offered;
  // The button belongs to the panel and outlives this show, so its handler is changed together
  // with its visibility.
  btnJump_->onClick(on<&GachaShow::skip>(this), !offered);
}

void GachaShow::skip() {
  offerSkip(false);
  // The pending tap and both listeners must go first. Otherwise the show could continue behind
  // RewardShowPanel.
  nextTap_->cancel();
  backdrop_->removeListeners(Event::COMPLETE);
  machine_->removeListeners(EGG_LEAVES);
  if (hint_) removeChild(hint_);
  RewardShowPanel::show({eggs_.begin(), eggs_.end()}, on<&GachaShow::over>(this), true, skipTitle);
}

void GachaShow::over() { dispatchEvent(UIEvent::SHOW_OVER); }

void GachaShow::dispose() {
  // The delayed call may still be pending if the show is disposed early, and must not reach it
  // afterwards.
  Caller::stopCall(on<&GachaShow::showHint>(this));
  if (btnJump_) offerSkip(false);
  nextTap_->cancel();
  VuSprite::dispose();
}
