#pragma once
// Settings of the framework. Start-up may change them before the first use; readers take them when they need them.
#include <string>

struct ZorbSetting {
  static inline std::string VER = "1.0";
  static inline bool traceMode = true;  // false: the tracer writes nothing
  static inline double UIScale = 1;     // scale that every skin component gives itself
  static inline int maxLocalSpace = 0;  // bytes to ask the platform for; none so far wants to know
};
