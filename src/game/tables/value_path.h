#pragma once
// Finds values inside others by their path.
#include <functional>

#include "runtime/core/value.h"

const Value& valueAt(const Value& root, std::string_view path);  // "part.name"; returns null if there is no such value

// Calls `visit` for each existing value at a path such as "datas.*.steps.*.name", and passes its own path for messages.
// "*" stands for every entry of a list or map, "**" for any number of levels. `visit` may change the value; the change
// applies to all Values that share this data.
void eachAt(const Value& root, std::string_view path,
            const std::function<void(Value& value, const std::string& place)>& visit);
