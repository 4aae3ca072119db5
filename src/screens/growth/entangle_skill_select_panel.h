#pragma once
// The skills that one level of a monster's bond offers. If there is a callback, the player chooses one of them.
// Otherwise the list is only for information.
//   make<EntangleSkillSelectPanel>()->startSelect(*mon, level, chosen);
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
struct EntangleSkillSelectPanelUI;

class EntangleSkillSelectPanel : public TRELPopPanel {
 public:
  void startSelect(const MonsterVo& mon, int level, const Callback<const std::string&>& onComplete = {});

 private:
  void created() override;
  void init() override;
  void selectHandler();

  Ref<EntangleSkillSelectPanelUI> ui_;
  Callback<const std::string&> onComplete_;
};
