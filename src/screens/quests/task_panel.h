#pragma once
// The list of the keeper's quests. It replaces the screen that opened it, and opens that screen again when it closes:
//   TaskPanel::getIns()->popInWith(hub);
#include "screens/shared/places/page_panel.h"

struct TaskPanelUI;

class TaskPanel : public PagePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<TaskPanel>(); }
  void init() override;

 private:
  void created() override;
  void update();
  void select();
  Ref<TaskPanelUI> ui_;
};
