#pragma once
// What the three screens about rooms have in common: a wall that fills the screen, with a way back at its foot.
#include "ui/popups/trel_pop_panel.h"

class RoomWallPanel : public TRELPopPanel {
 protected:
  void init() override;
  static bool teaching();  // the quest that shows how to rebuild a room is under way, and can be done
};
