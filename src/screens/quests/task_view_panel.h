#pragma once
// The details of one quest, above the current screen. The player can accept a commission here, or complete a quest.
#include "ui/popups/trel_pop_panel.h"

class TaskVo;
struct TaskViewUI;

class TaskViewPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<TaskViewPanel>(); }
  void view(const Ref<TaskVo>& task);  // a quest of the keeper, or a commission that is offered

  Ref<TaskVo> curvo;
  void init() override;
  void reset() override { curvo = nullptr; }

 private:
  void created() override;
  void update();
  void teach();
  void renewed();
  void accept();
  void accepted(const Ref<TaskVo>& task);
  void finish();
  void showBond(int monType);
  Ref<TaskViewUI> ui_;
};
