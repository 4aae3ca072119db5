#pragma once
// The four attributes that grow with a monster's level, in the order of the screens, with the fields that store them.
#include <array>

#include "game/model/monster_vo.h"
#include "game/model/stack_vo.h"
#include "game/tables/monster_row.h"

struct GrowthAttribute {
  const char* name;
  Thousandths MonsterState::*potential, MonsterState::*growth;
  int MonsterState::*quality;
  double MonsterRow::*least, MonsterRow::*most;  // range of the species' growth
  int StackVo::*bred;
};

inline constexpr std::array<GrowthAttribute, 4> GROWTH_ATTRIBUTES = {{
    {"hp", &MonsterState::potential_hp, &MonsterState::g_hp, &MonsterState::quality_hp, &MonsterRow::hp_grow_min,
     &MonsterRow::hp_grow_max, &StackVo::hpNum},
    {"atk", &MonsterState::potential_atk, &MonsterState::g_atk, &MonsterState::quality_atk, &MonsterRow::atk_grow_min,
     &MonsterRow::atk_grow_max, &StackVo::atkNum},
    {"def", &MonsterState::potential_def, &MonsterState::g_def, &MonsterState::quality_def, &MonsterRow::def_grow_min,
     &MonsterRow::def_grow_max, &StackVo::defNum},
    {"dex", &MonsterState::potential_dex, &MonsterState::g_dex, &MonsterState::quality_dex, &MonsterRow::dex_grow_min,
     &MonsterRow::dex_grow_max, &StackVo::dexNum},
}};
