#pragma once
// The keeper's way through the tutorial.
#include "runtime/value.h"

class GuideCenter : public Singleton {
 public:
  static Ref<GuideCenter> getIns();
  bool checkFin(const std::string& guideType) const;
};
