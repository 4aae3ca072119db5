#pragma once
// The skins of the stage screen: the path with its three levels, and the bar with a level's cost and rewards.
#include "ui/controls/vu_light_button.h"

class StageVo;
class VuBitTextField;
class VuLoopMC;
class VuSliderList;

class StagePanelCenterUI : public UIComponent {
 public:
  static constexpr int LEVELS = 3;
  std::vector<Ref<VuLightButton>> levelButtons;  // level 1 first

  void show(const StageVo& stage);
  void select(int level);
  void onSkinComplete() override;

 private:
  Ref<Node> child(const char* name, int number) const { return childOfSkin(name + std::to_string(number)); }
};

struct StagePanelBottomUI : UIComponent {
  Ref<VuLightButton> btn_start, btn_zhanzheng;
  Ref<VuSliderList> list_drop;
  Ref<VuBitTextField> text_ti, text_money, text_exp;
  Ref<VuLoopMC> mc_tipTeam;
  FIELDS_IN_CPP

  void open(bool on);  // shows or hides the bar and the button for the team, which the screen has moved out of the bar
  void show(const StageVo& stage, int level);
  void onSkinComplete() override;
};

struct StagePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<StagePanelCenterUI> ui_center;
  Ref<StagePanelBottomUI> ui_bottom;
  Ref<VuLightButton> btn_close, btn_next;
  FIELDS(UIComponent, ui_center, ui_bottom, btn_close, btn_next)
};
