#pragma once
// For hints that a keeper gets once: true when this one hasn't been given, and from now on it has.
#include "game/centers/session/guide_center.h"

inline bool firstTime(const char* record) {
  if (GuideCenter::getIns()->checkFin(record)) return false;
  GuideCenter::getIns()->fin(record);
  return true;
}
