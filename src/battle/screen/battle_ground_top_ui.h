#pragma once
// The upper bar of a battle: both sides, the time, the selected unit, the points of a boss battle, and the banners that
// announce the death of a unit that the player had to protect or destroy.
#include "ui/controls/ui_component.h"

class BattleMon;
class Clip;
class VuBar;
class VuBitTextField;
class VuImgContainer;
class VuLightButton;

struct BattleGroundMonInfoUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_name, text_hp, text_level;
  Ref<VuBar> bar_hp;
  Ref<VuImgContainer> container_avatar;
  Ref<Clip> mc_board;  // one frame per quality
  FIELDS_IN_CPP

  void onMon(const BattleMon& mon);
  void update(const BattleMon& mon, bool glide = true);
};

struct BattleBossPointUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_bossPoint, text_pointName;
  FIELDS_IN_CPP
};

class BattleGroundTopUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_time, text_wait1, text_wait2, text_name1, text_name2;
  Ref<BattleBossPointUI> ui_bossPoint;
  // `ui_info1` shows the selected unit of the keeper, `ui_info2` the selected enemy.
  Ref<BattleGroundMonInfoUI> ui_info1, ui_info2;
  Ref<Node> mc_proKill, mc_desKill;
  Ref<VuLightButton> btn_pause;
  FIELDS_IN_CPP

  void updateByMon(const BattleMon* selectedOrNone);
  void updateHpByMon(const BattleMon& mon);
  void showProtectKill();
  void showDestroyKill();
  void onSkinComplete() override;

 private:
  BattleGroundMonInfoUI& infoOf(const BattleMon& mon) const;
  void showBanner(const Ref<Node>& banner, double fromX, double toX, double fadeSeconds);
};
