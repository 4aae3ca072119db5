#pragma once
// The choices for authors of battle scripts: the kinds of each record, and the "para" that a new record starts with.
// Some texts in a new "para" only tell the author what to enter. A battle doesn't use these defaults; it reads only the
// record itself.
#include <vector>

#include "runtime/core/value.h"

struct ScriptKind {
  std::string type, des;
  Value para;
  double sort = 0;
};
using ScriptKinds = std::vector<ScriptKind>;
