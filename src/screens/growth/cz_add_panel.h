#pragma once
// Uses a growth potion, which raises one of a monster's growth values. The popup shows the values before and after:
//   make<CzAddPanel>()->popIn();
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
struct CzAddPanelUI;

class CzAddPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void pick();
  void picked(const Ref<MonsterVo>& mon);
  void update(bool result);
  void use();
  void used();
  void continueHandler();

  Ref<CzAddPanelUI> ui_;
};
