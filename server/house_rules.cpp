/*
 * Parses the included JSON text once, at the first call, and returns the requested section.
 */
#include "server/house_rules.h"

const Value& houseRule(const char* section) {
  static const Value rules = Value::parse(
#include "house_rules.inc"
      , "house_rules.json");
  return rules[section];
}
