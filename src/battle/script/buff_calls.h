#pragma once
// Buff operations as records call them: by name, with their arguments in a list. Those left off the end take their
// defaults.
#include "runtime/core/value.h"

class BattleMonBuff;

// One of the `buff_…` and `stop_…` operations; any other name does nothing.
void callBuff(BattleMonBuff& buff, const std::string& operation, const Value& arguments);
void callAddBuffMov(BattleMonBuff& buff, const Value& arguments);
