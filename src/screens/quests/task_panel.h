#pragma once
// The list of the quests that the keeper has received. It takes the place of the screen that opened it, and brings that
// one back:  TaskPanel::getIns()->popInWith(hub);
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
