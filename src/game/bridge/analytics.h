#pragma once
// Events for the publishers' statistics. Each event is only sent on phones, in the edition of its publisher, so callers
// don't need to check the edition:
//   Analytics::trace("common_activities", {{"action", "sign"}, {"level", Master->level}});
#include "runtime/core/value.h"

class Analytics {
 public:
  using Fields = std::initializer_list<std::pair<std::string, Value>>;

  // Sends an event to Halvern's statistics, with the additional fields `os` and `install_source`.
  static void trace(const std::string& event, Fields fields = {}) { traceMap(event, Value::object(fields)); }
  static void traceMap(const std::string& event, Value fields);
  static void activity(const std::string& action);  // reports a routine action of the keeper
  // `change` is negative if the keeper has lost something.
  static void resourceChange(const std::string& name, int change, Fields more = {});
  // Reports an event that measures the success of advertising: "level4", "level8", "created" or "tutorial". Other names
  // are ignored.
  static void attribute(const std::string& moment);

  static void telmark(const std::string& event);
};
