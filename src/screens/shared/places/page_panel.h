#pragma once
// A screen that takes the place of the one that opened it, and brings that one back when it closes: the bag, the
// quests, the libraries. Its opener closes first:
//   TaskPanel::getIns()->popInWith(refTo(this));
#include "ui/popups/trel_pop_panel.h"

class PagePanel : public TRELPopPanel {
 protected:
  void init() override;  // derived ones call it
  void closeHandler() override;
};
