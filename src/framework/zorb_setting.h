#pragma once
// Settings of the framework. They can be changed at start-up, before their first use. Other code reads them each time
// it needs them.
#include <string>

struct ZorbSetting {
  static inline std::string VER = "1.0";
  static inline bool traceMode = true;  // false: the tracer writes nothing
  static inline double UIScale = 1;     // scale of every skin component
  // Bytes of storage to request from the platform; not used by any platform so far.
  static inline int maxLocalSpace = 0;
};
