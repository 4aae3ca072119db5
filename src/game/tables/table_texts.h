#pragma once
// Which texts of the tables players read: Table shows them in the language of the edition, tools/texts collects them.
#include <functional>

#include "runtime/core/value.h"

void eachTableText(const std::string& id, const Value& table, const std::function<void(Value& text)>& visit);
