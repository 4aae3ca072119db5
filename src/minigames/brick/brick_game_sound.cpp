/*
 * Picks the cry for a type of piece and passes sounds on to the program's SoundCenter.
 */
#include "minigames/brick/brick_game_sound.h"

#include "ui/sound/sound_center.h"

const char* BrickGameSound::monsterdie(int type) {
  // Only types 5 to 16 have a cry; those not named below, such as 10 or 13, share the last one.
  if (type < 5 || type > 16) return "";
  if (type == 5 || type == 7 || type == 14) return "data/snd/game6/sound/monster2_die.mp3";
  if (type == 6 || type == 8 || type == 9 || type == 12) return "data/snd/game6/sound/monster3_die.mp3";
  return "data/snd/game6/sound/monster10_die.mp3";
}

void BrickGameSound::play(const std::string& sound, double volume) { SoundCenter::getIns()->play(sound, volume); }
