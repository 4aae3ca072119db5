#pragma once
// One level of the bond: the affection that it requires, its quest, and the slot for its skill.
#include "ui/controls/ui_component.h"

class Clip;
class MonsterVo;
struct EntangleSkillUI;

class EntangleRoadUI : public UIComponent {
 public:
  static constexpr auto CHANGED = "bondChanged";  // sent when the level has been reached or its skill has been chosen
  Ref<Clip> mc_pointFeel, mc_pointTask, mc_task;
  Ref<EntangleSkillUI> ui_skill;
  FIELDS_IN_CPP

  int level = 1;
  void updateByMonster(const Ref<MonsterVo>& mon);
  void onSkinComplete() override;

 private:
  std::string quest() const;
  bool reached() const;
  bool fondEnough() const;
  bool passed() const;
  bool refusedAsUnwritten() const;
  void questHandler();
  void slotHandler();
  void choose(const std::string& skill);
  void chosen();
  void raised();

  Ref<MonsterVo> vo_;
};
