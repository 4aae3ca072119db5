#pragma once
// A row of the skill table.
#include <algorithm>
#include <array>

#include "runtime/core/fields.h"

struct SkillLevel : IFields {
  int cd = 0, cost = 0;  // ms; action points
  Value para;            // the skill's own numbers
  FIELDS(IFields, cd, cost, para)
};

struct SkillRow : IFields {
  static constexpr int TOP_LEVEL = 5;

  std::string name;
  // What it does. In braces stand names of `para` or "lv", alone or in a calculation from left to right; a % at the end
  // makes a percentage of it: {num}, {damage%}, {stunTime/1000}, {1+damage%}, {atkAdd*ability%}.
  std::string des;
  std::array<SkillLevel, TOP_LEVEL> levels;  // lv1 to lv5

  const SkillLevel& level(int lv) const { return levels[std::clamp(lv, 1, TOP_LEVEL) - 1]; }
  std::string desOf(int lv) const;  // with that level's numbers; a name that it lacks stays in its braces

  void fields(FieldMap& to) override;
};
