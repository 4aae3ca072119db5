#pragma once
// The sounds of the brick game.
#include <string>

struct BrickGameSound {
  static constexpr auto small_boom = "data/snd/game6/sound/boom3.mp3", big_boom = small_boom;
  static constexpr auto win = "data/snd/game6/sound/win.mp3";
  static constexpr auto lose = "data/snd/game6/sound/fail.mp3";
  static constexpr auto levelup = "data/snd/game6/sound/level_up.mp3", buyHero = levelup;
  static constexpr auto newStage = "data/snd/game6/sound/unlock.mp3";
  static constexpr auto gedang = "data/snd/game6/sound/hitwall2.mp3";  // a bullet is blocked
  static constexpr auto hurt = "data/snd/game6/sound/hitAnimal2.mp3", hitMonster = hurt;
  static constexpr auto hitWall = "data/snd/game6/sound/hitwall.mp3", hitHero = hitWall;
  static constexpr auto skill1_start = "data/snd/game6/sound/skill1.mp3";
  static constexpr auto skill2_start = "data/snd/game6/sound/skill2.mp3";
  static constexpr auto skill4_start = "data/snd/game6/sound/skill4.mp3";
  static constexpr auto yao = "data/snd/game6/sound/yao.mp3";               // the hero catches a power-up
  static constexpr auto monsterDie = "data/snd/game6/sound/wallbreak.mp3";  // a piece of any type breaks
  static const char* monsterdie(int type);                                  // a creature's cry; "" for other pieces

  static void play(const std::string& sound, double volume = 1);
};
