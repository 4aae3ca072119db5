#pragma once
// All that lies over a field and stays put while it shakes or scrolls: it shows what the field tells, and hands the
// keeper's taps and drags to it.
#include "battle/field/battle_hud.h"
#include "ui/controls/ui_component.h"

class BattleGround;
class BattleGroundTopUI;
class BattleSkillUI;
class FieldTouch;
class PointerEvent;
class VuLightButton;
struct BattleGroundBottomUI;

class BattleGroundUI : public UIComponent, private BattleHud {
 public:
  static constexpr const char* AREA = "fs2";  // of the screen, to whose edges the bars stick

  explicit BattleGroundUI(Ref<BattleGround> built);
  Ref<BattleGroundBottomUI> ui_bottom;
  Ref<BattleGroundTopUI> ui_top;
  FIELDS_IN_CPP
  Ref<VuLightButton> btn_pause;

  void countBossPoints(const std::string& pointName);
  void dropTouch();  // an order that is being dragged costs nothing and does nothing
  void fadeOut();
  void dispose() override;

 protected:
  void created() override;

 private:
  void updateApInfo() override;
  void apRecovered() override;
  void apAsked(bool paid) override;
  void updateWaitMonNum() override;
  void updateStageMonList() override;
  void updateTime() override;
  void updateBossDamage() override;
  void showProtectKill() override;
  void showDestroyKill() override;
  void showSelected(BattleMon* mon) override;
  void updateSelected(BattleMon& mon) override;
  void showAutoSkill(bool on) override;
  void castShowing(bool begins) override;
  void battleStopped() override;

  void place();
  void listen();
  void markSelected();
  void cast(BattleSkillUI* button);
  void cellTapped(BattleMon* mon);
  void cellDragged(BattleMon* mon, PointerEvent& finger);
  bool takesCommands() const;

  Ref<BattleGround> ground_;
  Ref<FieldTouch> touch_;
};
