#pragma once
// The controls above a battlefield, which stay in place while the field shakes or scrolls. They show what the field
// reports through BattleHud, and pass the player's taps and drags on to the field.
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
  static constexpr const char* AREA = "fs2";  // the area of the screen whose edges the bars stick to

  explicit BattleGroundUI(Ref<BattleGround> built);
  Ref<BattleGroundBottomUI> ui_bottom;
  Ref<BattleGroundTopUI> ui_top;
  FIELDS_IN_CPP
  Ref<VuLightButton> btn_pause;

  void countBossPoints(const std::string& pointName);
  void dropTouch();  // cancels an order that is being dragged, which then costs nothing
  void fadeOut();
  void dispose() override;

 protected:
  void created() override;

 private:
  void updateApInfo() override;
  void apRecovered() override;
  void apRequested(bool paid) override;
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
  void cellDragged(BattleMon* mon, PointerEvent& touch);
  bool takesCommands() const;

  Ref<BattleGround> ground_;
  Ref<FieldTouch> touch_;
};
