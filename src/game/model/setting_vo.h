#pragma once
// The player's settings on this device. Game owns the only instance and saves it. Logins and logouts don't change it.
#include "framework/data/vu_object.h"

class SettingVo : public VuObject {
 public:
  int quality = 3;  // 3: high, 1: low; below 3, some effects are left out
  bool openBgm = true, openEffect = true;
  bool liuhaiMode = false;  // keeps the top of the screen free for a notch
  bool openVocal = true;    // voices of monsters
  bool quickSkill = false;

  double notch() const { return liuhaiMode ? 50 : 0; }  // px that the main menu leaves free at the top

  FIELDS(VuObject, quality, openBgm, openEffect, liuhaiMode, openVocal, quickSkill)
};
