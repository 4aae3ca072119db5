#pragma once
// Lists the texts in the tables that players read. Table translates them; tools/texts collects them for translation.
#include <functional>

#include "runtime/core/value.h"

void eachTableText(const std::string& id, const Value& table, const std::function<void(Value& text)>& visit);
