#pragma once
// Sizes and times that several screens use.
#include "runtime/core/geometry.h"

struct GameSetting {
  static constexpr double Y_DISTANCE_SCALE = 0.5;  // vertical distances on the battle field count half
  static constexpr int attackImgWaitTime = 300;    // ms
  static constexpr int MainUITopHeight = 44, MainUIBottomHeight = 60, BottomMenuSpace = 23;
  static constexpr double PanelTransTime = 0.3;  // seconds
  static constexpr int BattleStartCD = 7;        // seconds

  // Extends the drag area of a map, so that its edges can be moved out from under the bars of the main menu.
  static void fixDragRecWithMainUI(Rect& rec, double scaleY = 1, bool checkHeight = true) {
    if (checkHeight && rec.height == 0) return;
    rec.y -= MainUIBottomHeight / scaleY;
    rec.height += (MainUIBottomHeight + MainUITopHeight) / scaleY;
  }
};
