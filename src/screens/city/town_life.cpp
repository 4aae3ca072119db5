/*
 * Gives a town its drifting art, its recurring sound and walkers that hop and speak when tapped.
 * created() hooks up the walkers, which stand in a container handed in from outside, and begin()
 * starts each visit, with the sound's timer tied to that visit's scope.
 */
#include "screens/city/town_life.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/scope.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr int SOUND_EVERY = 17000;  // ms
constexpr double HOP = 34, HOP_TIME = 0.16;
constexpr std::pair<const char*, const char*> WALKERS[] = {{"mc_ember", "spark"},
                                                           {"mc_sprig", "whistle"}};  // and voice
}  // namespace

void TownLife::created() {
  Container::created();
  tappable(false);
  for (auto [name, voice] : WALKERS)
    if (auto walker = walkers_ ? walkers_->childByName(name) : nullptr)
      walker->addEventListener(MobiEvent::CLICK(), on<&TownLife::greet>(this, std::string(voice)));
}

void TownLife::begin(int city, Scope& visit) {
  // True only if the town differs from the last one, so coming back to the same town doesn't play
  // its sound at once. city_ starts at 0, so a first visit to town 1 counts as an arrival.
  bool arrived = std::exchange(city_, city) != city;
  auto art = "ui.TownLife" + std::to_string(city);
  // Cleared before the test, or a town without art would keep the previous town's. Such a town
  // gets no sound either.
  removeChildren();
  if (!Art::has(art)) return;
  if (!Game::LQ()) addChild(FF::getMC(art));
  if (arrived) sound();
  visit.every(SOUND_EVERY, on<&TownLife::sound>(this));
}

void TownLife::sound() const {
  auto top = PopCenter::getIns()->topPanel();
  // The timer goes on under a popup, but the sound stays silent unless this layer is inside the
  // top panel.
  if (top && top->contains(this)) SoundCenter::getIns()->play(GameSound::soundName("town_" + std::to_string(city_)));
}

void TownLife::greet(const std::string& voice, Event& tap) {
  if (Game::getIns()->setting->openVocal)
    SoundCenter::getIns()->play("data/snd/voice/" + voice + "_hello" + std::to_string(Random::integer(1, 3)) + ".mp3");
  auto walker = refTo(static_cast<Node*>(tap.currentTarget));
  // Starts each hop from 0, so a tap in mid-hop doesn't make the next one begin and end higher up.
  walker->y = 0;
  tween(walker, HOP_TIME, {To::y(-HOP)}, {.repeat = 1, .yoyo = true});
}
