#pragma once
// A row of the skill table.
#include <algorithm>
#include <array>

#include "runtime/core/fields.h"

struct SkillLevel : IFields {
  std::string name, des;  // des: what the skill does at this level
  int cd = 0, cost = 0;   // cd: in ms; cost: action points
  Value para;             // parameters of this skill's class
  FIELDS(IFields, name, des, cd, cost, para)
};

struct SkillRow : IFields {
  static constexpr int TOP_LEVEL = 5;

  std::array<SkillLevel, TOP_LEVEL> levels;  // lv1 to lv5

  const SkillLevel& level(int lv) const { return levels[std::clamp(lv, 1, TOP_LEVEL) - 1]; }

  void fields(FieldMap& to) override {
    to.list("lv1, lv2, lv3, lv4, lv5", {levels[0], levels[1], levels[2], levels[3], levels[4]});
  }
};
