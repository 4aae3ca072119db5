#pragma once
// The screens that taps on monsters and slots lead to.
#include "framework/hook.h"

class EggVo;
class MonsterVo;

inline Hook<const Ref<MonsterVo>&> showFarmMonster{"a monster's details"};
inline Hook<int> showAddStack{"slot purchase"};                         // for this position
inline Hook<const Callback<const Ref<EggVo>&>&> pickEgg{"egg picker"};  // tells a choice; `done` comes in any case
inline Hook<const std::string&> showVipPack{"pack offer"};              // by its row of pay_info
