#pragma once
// One quest in full, over whatever shows. Here a commission is accepted, and a quest whose steps are done is completed.
#include "ui/popups/trel_pop_panel.h"

class TaskVo;
struct TaskViewUI;

class TaskViewPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<TaskViewPanel>(); }
  void view(const Ref<TaskVo>& task);  // held, or a commission on offer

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
