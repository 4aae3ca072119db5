#pragma once
// Calls buff operations that records give by name, with a list of arguments. Arguments missing at the end take their
// defaults.
#include "runtime/core/value.h"

class BattleMonBuff;

// Calls one of the `buff_…` and `stop_…` operations. Other names are ignored.
void callBuff(BattleMonBuff& buff, const std::string& operation, const Value& arguments);
void callAddBuffMov(BattleMonBuff& buff, const Value& arguments);
