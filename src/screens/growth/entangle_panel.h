#pragma once
// The bond between the keeper and a monster. It begins with a promise, which is possible with one monster of each
// species, and then has four levels.
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
struct EntanglePanelUI;

class EntanglePanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<EntanglePanel>(); }
  Ref<MonsterVo> cur;  // set by the opener before popIn()
  void update();

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void showPromise();
  void showPortrait();
  void made();
  void welcome();
  void changed();
  void askToReset();
  void resetSkills();

  Ref<EntanglePanelUI> ui_;
  bool hasChange_ = false;
};
