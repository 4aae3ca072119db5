#pragma once
// Which objects live, for tests and tours. What a static list or a service holds for longer than anybody needs it is no
// leak to a leak checker; here it shows.
#include <set>
#include <string>

#include "runtime/core/object.h"

namespace Census {
void begin();                       // from now on objects are noted
void add(const Ref<Object>& born);  // make() calls it
// The classes of those that live, but for the expected: "BagPanel ItemVo". `counts` picks some kind of objects.
std::string living(const std::set<std::string>& expected, bool (*counts)(const Object&) = nullptr);
}  // namespace Census
