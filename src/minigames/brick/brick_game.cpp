/*
 * Stores the brick game's values under one common site name, and switches music and effects
 * together while remembering the choice.
 */
#include "minigames/brick/brick_game.h"

#include "ui/io/saver.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr auto SITE = "Corvintelv2_0", SOUND = "sound";

void switchSound(bool on) {
  auto sounds = SoundCenter::getIns();
  sounds->bgmVolume(on);
  sounds->effectVolume = on;
  BrickGame::save(SOUND, on);
}
}  // namespace

void BrickGame::save(const std::string& name, const Value& value) { Saver::save(SITE, name, value); }
Value BrickGame::get(const std::string& name) { return Saver::get(SITE, name); }

// Without a saved choice num() returns the default 1, so the sound is on at first.
bool BrickGame::sound() { return get(SOUND).num(1) != 0; }
void BrickGame::soundOn() { switchSound(true); }
void BrickGame::soundOff() { switchSound(false); }
