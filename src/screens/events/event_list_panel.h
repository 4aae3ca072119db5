#pragma once
// What is on: a banner for each entry of the activity table whose condition holds. The list stays open under what a
// banner opens.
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
