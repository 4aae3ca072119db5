#pragma once
// A row of the monster table. Costumes have rows, too, for their pictures, movement and attacks.
#include "runtime/core/fields.h"

struct MonsterRow : IFields {
  int type = 0;
  std::string name, shortName, des;
  int element = 0, star = 0, sort = 0;              // sort: order in lists
  int group = 0, job = 0;                           // group: key in monster_setting; job: key in potential_info
  bool npc = false, hideLib = false, pifu = false;  // pifu: the row is a costume
  int sell_exp = 0, sell_money = 0;
  int time_1 = 0, time_2 = 0;  // duration of the egg stage and of the young stage, in seconds
  int hp = 0, atk = 0, def = 0, dex = 0;
  double atk_grow_min = 0, atk_grow_max = 0, def_grow_min = 0, def_grow_max = 0;
  double hp_grow_min = 0, hp_grow_max = 0, dex_grow_min = 0, dex_grow_max = 0;
  double spd_move = 0;
  int spd_atk = 0;  // ms between attacks
  int atk_dis = 0, pow = 0, powdef = 0;
  int skill_1 = 0, skill_2 = 0;
  int atk_type1 = 0, atk_type2 = 0;  // attack types of the young and of the grown monster
  Value move_1, move_2;              // {type, spd, dis, freq}
  Value entangleTask;                // ids of the bond quests by level, from 0
  Value entangleSkills;              // bond skills to choose from, by bond level
  Value imgFix, ornamentFix;         // offsets of the pictures, and of equipment worn on them
  std::string voice;                 // prefix from which the table's defaults build `sound`
  Value sound;                       // sound files by name

  FIELDS(IFields, type, name, shortName, des, element, group, star, job, sort, npc, hideLib, pifu, sell_exp, sell_money,
         time_1, time_2, hp, atk, def, dex, atk_grow_min, atk_grow_max, def_grow_min, def_grow_max, hp_grow_min,
         hp_grow_max, dex_grow_min, dex_grow_max, spd_move, spd_atk, atk_dis, pow, powdef, skill_1, skill_2, atk_type1,
         atk_type2, move_1, move_2, entangleTask, entangleSkills, imgFix, ornamentFix, voice, sound)
};
