#pragma once
// The lower bar of a battle: action points, the keeper's units on the field, the selected unit's skills, and the switch
// for automatic casts.
#include "ui/controls/vu_list_item.h"

class BattleMon;
class BattleSkillUI;
class Clip;
class Gesturer;
class NetBitImg;
class PointerEvent;
class VuBar;
class VuBitTextField;
class VuDataList;
class VuImgContainer;
class VuLightButton;

class BattleMonItem : public VuListItem {
 public:
  Ref<VuBitTextField> text_level;
  Ref<Node> img_select;
  Ref<VuImgContainer> container_img;
  FIELDS_IN_CPP

  BattleMon* curmon = nullptr;
  Callback<BattleMon*> onTap;
  Callback<BattleMon*, PointerEvent&> onDrag;

  void onData(const Value& unit) override;
  using VuListItem::selected;
  void selected(bool on) override;
  void onSkinComplete() override;
  void dispose() override;

 private:
  static constexpr double PICTURE = 75, BOARD = 90;
  Ref<NetBitImg> board_;  // the frame in front of the picture; its colour shows the monster's quality
  Ref<Gesturer> gesture_;
};

struct BattleGroundBottomUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuBitTextField> text_ap;
  Ref<VuBar> bar_ap;
  Ref<VuDataList> list_team1;
  Ref<BattleSkillUI> ui_skill1, ui_skill2;
  Ref<Clip> mc_autoSkill;
  Ref<VuLightButton> btn_autoSkill;
  FIELDS_IN_CPP

  std::vector<BattleMonItem*> cells() const;
  void autoSkillMode(bool open = true);
  void onSkinComplete() override;
};
