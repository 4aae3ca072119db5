#pragma once
// What whoever writes a battle's scripts can choose from: the kinds of each record, and the "para" with which a new one
// begins. Some of its texts are prompts. A fight reads only what the record itself has.
#include <vector>

#include "runtime/core/value.h"

struct ScriptKind {
  std::string type, des;
  Value para;
  double sort = 0;
};
using ScriptKinds = std::vector<ScriptKind>;
