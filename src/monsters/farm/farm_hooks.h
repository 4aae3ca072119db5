#pragma once
// The screens that open when the player taps a monster or a slot.
#include "framework/hook.h"

class EggVo;
class MonsterVo;

inline Hook<const Ref<MonsterVo>&> showFarmMonster{"a monster's details"};
inline Hook<int> showAddStack{"slot purchase"};  // argument: the slot's position
// Calls the callback only if the player chooses an egg. The hook's `done` is always called.
inline Hook<const Callback<const Ref<EggVo>&>&> pickEgg{"egg picker"};
inline Hook<const std::string&> showVipPack{"pack offer"};  // argument: the pack's row in pay_info
