#pragma once
// Finds values inside others by their path.
#include <functional>

#include "runtime/core/value.h"

const Value& valueAt(const Value& root, std::string_view path);  // "part.name"; none when it isn't there

// Of many: "datas.*.steps.*.name". A star stands for every entry of a list or map, two stars for all that lies anywhere
// below. Calls `visit` with each value that is there, and with its own path for messages. It may change the value,
// which changes it for all who share the table.
void eachAt(const Value& root, std::string_view path,
            const std::function<void(Value& value, const std::string& place)>& visit);
