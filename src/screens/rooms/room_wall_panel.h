#pragma once
// The base of the three screens about rooms. They show a wall that fills the screen, with a way back at the bottom.
#include "ui/popups/trel_pop_panel.h"

class RoomWallPanel : public TRELPopPanel {
 protected:
  void init() override;
  // True during the quest that explains how to rebuild a room, until the player has been shown how.
  static bool teaching();
};
