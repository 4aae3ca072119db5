#pragma once
// The skills that one level of a monster's bond offers. With a callback the keeper chooses one, else only reads.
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
