/*
 * Holds the sound paths as compile-time constants, which need no object and can be used before
 * startup has run. Effects can also be addressed by file name through soundName, whereas voice
 * lines are chosen from the tables by the two play methods. startup has to run before buttons and
 * panels are to be heard with these sounds, since it hands them their paths.
 */
#pragma once
// The paths of music and effects, and the voices of keepers and monsters. A sound's id is its path.
#include <string>

class GameSound {
 public:
  // Music lies in a folder of its own, so soundName, which always points to the effects, can't
  // build these paths.
  static constexpr const char* bgm_theme = "data/snd/bgm/bgm_theme.mp3";
  static constexpr const char* bgm_battle = "data/snd/bgm/bgm_battle.mp3";
  static constexpr const char* bgm_nervous = "data/snd/bgm/bgm_nervous.mp3";
  static constexpr const char* bgm_brickStart = "data/snd/bgm/bgm_brickStart.mp3";
  static constexpr const char* bgm_brickBattle = "data/snd/bgm/bgm_brickBattle.mp3";
  static constexpr const char* bgm_farm = "data/snd/bgm/bgm_farm.mp3";
  static constexpr const char* bgm_funny = "data/snd/bgm/bgm_funny.mp3";
  // The file is bgm_f2, so the path can't be derived from the name of the constant.
  static constexpr const char* bgm_funny2 = "data/snd/bgm/bgm_f2.mp3";
  static constexpr const char* bgm_daily = "data/snd/bgm/bgm_daily.mp3";
  static constexpr const char* bgm_creepy = "data/snd/bgm/bgm_creepy.mp3";
  static constexpr const char* bgm_danger = "data/snd/bgm/bgm_danger.mp3";
  static constexpr const char* bgm_royal = "data/snd/bgm/bgm_royal.mp3";
  static constexpr const char* bgm_memory = "data/snd/bgm/bgm_memory.mp3";

  // As the path serves as the id, two constants with the same path mean the same sound, and
  // changing a path changes the id as well.
  static constexpr const char* effect_click1 = "data/snd/effect/click_1.mp3";
  // Shares its file, and therefore its id, with effect_click1.
  static constexpr const char* effect_click2 = "data/snd/effect/click_1.mp3";
  static constexpr const char* effect_clickFen = "data/snd/effect/click_fen.mp3";
  static constexpr const char* effect_click_close1 = "data/snd/effect/click_close1.mp3";
  static constexpr const char* effect_click_mon = "data/snd/effect/click_mon.mp3";
  static constexpr const char* effect_battle_win = "data/snd/effect/battle_win.mp3";
  static constexpr const char* effect_levelUp = "data/snd/effect/levelUp.mp3";
  static constexpr const char* effect_monLevelUp = "data/snd/effect/monLevelUp.mp3";
  static constexpr const char* effect_itemGet = "data/snd/effect/itemGet.mp3";
  static constexpr const char* effect_skillStart = "data/snd/effect/skillStart.mp3";
  static constexpr const char* effect_monsterDead = "data/snd/effect/monsterDead.mp3";
  static constexpr const char* effect_skill_cure = "data/snd/effect/skill_cure.mp3";
  static constexpr const char* effect_skill_crit = "data/snd/effect/skill_crit.mp3";
  static constexpr const char* effect_skill_speed = "data/snd/effect/skill_speed.mp3";
  static constexpr const char* effect_skill_slice = "data/snd/effect/skill_slice.mp3";
  static constexpr const char* effect_skill_gunReload = "data/snd/effect/skill_gunReload.mp3";
  static constexpr const char* effect_skill_machineGun = "data/snd/effect/skill_machineGun.mp3";
  static constexpr const char* effect_skill_duang = "data/snd/effect/skill_duang.mp3";
  // The file name differs from the constant: soundName("skill_icehit") would give another path.
  static constexpr const char* effect_skill_icehit = "data/snd/effect/effect_ice.mp3";
  static constexpr const char* effect_maochulai = "data/snd/effect/effect_maochulai.mp3";
  static constexpr const char* effect_hit1 = "data/snd/effect/hit_base.mp3";
  static constexpr const char* effect_hit2 = "data/snd/effect/hit_2.mp3";
  static constexpr const char* effect_hit_bullet1 = "data/snd/effect/hit_bullet1.mp3";
  static constexpr const char* effect_hit_bullet2 = "data/snd/effect/hit_bullet2.mp3";
  static constexpr const char* effect_hit_bullet3 = "data/snd/effect/hit_bullet3.mp3";
  static constexpr const char* effect_hit_slime1 = "data/snd/effect/hit_slime1.mp3";
  static constexpr const char* effect_hit_slime2 = "data/snd/effect/hit_slime2.mp3";
  // The file name is in lower case, unlike the constant. The spelling matters on file systems that
  // distinguish case.
  static constexpr const char* effect_hit_slimeShooter = "data/snd/effect/hit_slimeshooter.mp3";
  static constexpr const char* effect_damutong1 = "data/snd/effect/effect_damutong1.mp3";
  static constexpr const char* effect_damutong2 = "data/snd/effect/effect_damutong2.mp3";
  static constexpr const char* effect_heartjump = "data/snd/effect/effect_heartjump.mp3";
  static constexpr const char* effect_love = "data/snd/effect/effect_love.mp3";
  static constexpr const char* effect_windy = "data/snd/effect/effect_windy.mp3";

  // One value for the whole program; inline allows it to be defined in this header without a
  // separate definition.
  static inline std::string lastBgm;

  static void startup();  // sets the sounds of buttons and panels, and pauses sound while the app is in the background
  // Turns "click_1" into "data/snd/effect/click_1.mp3". The name must come without folder and
  // extension, and nothing checks that the file exists.
  static std::string soundName(const std::string& name) { return "data/snd/effect/" + name + ".mp3"; }

  // Plays a random line from the tables on a channel of its own. With `cd`, no line is played shortly after the
  // previous one. `randomFloat` is added to the chance that a line is played.
  static void playSysVoice(const std::string& name, bool random = false, bool cd = false, double randomFloat = 0);
  // The type selects the row of monster_info, and the name selects the list of lines in its sound
  // entry. An empty list plays nothing. The cooldown is shared by all monster types, so with `cd`
  // one monster's line also holds back another's.
  static void playMonVoice(int type, const std::string& name, bool random = false, bool cd = false,
                           double randomFloat = 0);
};
