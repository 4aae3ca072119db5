#pragma once
// The bond with one monster of a species: first the promise, then the road of four levels.
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
struct EntanglePanelUI;

class EntanglePanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<EntanglePanel>(); }
  Ref<MonsterVo> cur;  // the opener sets it before popIn()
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
