#pragma once
// Records which objects are alive, for tests and tours. This finds objects that a static list or a service keeps for
// too long. A leak checker doesn't report them, because something still refers to them.
#include <set>
#include <string>

#include "runtime/core/object.h"

namespace Census {
void begin();                       // starts recording new objects
void add(const Ref<Object>& born);  // called by make()
// Returns the class names of all recorded objects that are alive, except the expected ones: "BagPanel ItemVo". If
// `counts` is given, only objects for which it returns true are included.
std::string living(const std::set<std::string>& expected, bool (*counts)(const Object&) = nullptr);
}  // namespace Census
