#pragma once
// The list of current events, with a banner for each entry of the activity table whose condition is met. The list stays
// open below the screen that a banner opens.
#include "ui/popups/trel_pop_panel.h"

struct EventListPanelUI;

class EventListPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<EventListPanel>(); }

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void update();
  void noticeHandler();
  Ref<EventListPanelUI> ui_;
};
