#pragma once
// The base of screens that replace the screen that opened them, and open it again when they close: the bag, the quests,
// the libraries. The opener has to close first:
//   TaskPanel::getIns()->popInWith(refTo(this));
#include "ui/popups/trel_pop_panel.h"

class PagePanel : public TRELPopPanel {
 protected:
  void init() override;  // derived classes must call it
  void closeHandler() override;
};
