#pragma once
// The player's settings on this device. Game keeps the one record and saves it; it outlives every login.
#include "framework/data/vu_object.h"

class SettingVo : public VuObject {
 public:
  int quality = 3;  // 3 high, 1 low; below high some effects are left out
  bool openBgm = true, openEffect = true;
  bool liuhaiMode = false;  // keeps the top clear of a screen's notch
  bool openVocal = true;    // voices of monsters
  bool quickSkill = false;

  double notch() const { return liuhaiMode ? 50 : 0; }  // px that the main menu leaves free at the top

  FIELDS(VuObject, quality, openBgm, openEffect, liuhaiMode, openVocal, quickSkill)
};
