#pragma once
// Finds values inside tables by their path: "datas.*.steps.*.name". A star stands for every entry of a list or map, two
// stars for all that lies anywhere below.
#include <functional>

#include "runtime/core/value.h"

// Calls `visit` with each value that is there, and with its own path for messages. It may change the value, which
// changes it for all who share the table.
void eachAt(const Value& root, std::string_view path,
            const std::function<void(Value& value, const std::string& place)>& visit);
