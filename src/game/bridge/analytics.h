#pragma once
// Events for the publishers' statistics. Each goes out only on a phone of the edition that wants it, so callers needn't
// ask:  Analytics::trace("common_activities", {{"action", "sign"}, {"level", Master->level}});
#include "runtime/core/value.h"

class Analytics {
 public:
  using Fields = std::initializer_list<std::pair<std::string, Value>>;

  // Halvern's. `os` and `install_source` are added.
  static void trace(const std::string& event, Fields fields = {}) { traceMap(event, Value::object(fields)); }
  static void traceMap(const std::string& event, Value fields);
  static void activity(const std::string& action);  // one of the keeper's everyday doings
  static void resourceChange(const std::string& name, int change, Fields more = {});  // gained, or below 0 lost
  // A moment that advertising is measured by: "level4", "level8", "created", "tutorial". Others have no token.
  static void attribute(const std::string& moment);

  static void telmark(const std::string& event);
};
