#pragma once
// GrowthMonUI shows a monster above its four growth values. GrowthPairUI is a skin with two of them side by side.
#include "ui/controls/ui_component.h"

class Clip;
class JumpToNumEffect;
class MonsterVo;
class Scope;
class TextField;
class VuLightButton;
struct MonCardMidUI;

struct MonCardSetUI : UIComponent {
  Ref<Node> mc_empty;
  Ref<MonCardMidUI> ui_card;
  FIELDS_IN_CPP

  void onData(const MonsterVo& mon);
  void showEmpty();
};

class GrowthMonUI : public UIComponent {
 public:
  Ref<MonCardSetUI> ui_card;
  Ref<Clip> mc_rank_hp, mc_rank_atk, mc_rank_def, mc_rank_dex;
  Ref<TextField> text_hp, text_atk, text_def, text_dex;
  FIELDS_IN_CPP

  struct Row {
    Ref<Clip> rank;
    Ref<TextField> value;
  };
  std::vector<Row> rows;  // in the order of GROWTH_ATTRIBUTES
  Ref<MonsterVo> mon;     // the monster that was shown last, also after setEmpty()

  void ondata(const Ref<MonsterVo>& shown, bool showChange = false);  // showChange: the numbers count up
  void setEmpty();
  void onSkinComplete() override;

 private:
  std::vector<Ref<JumpToNumEffect>> counting_;
};

class GrowthPairUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<GrowthMonUI> ui_growth1, ui_growth2;
  Ref<VuLightButton> btn_close, btn_yes;
  Ref<Node> mc_complete;
  Ref<Clip> mc_switchMov;
  FIELDS_IN_CPP

  // Moves a light along the rows, one after the other.
  void startSwitchShow(size_t firstRow, size_t lastRow, const Callback<>& ended = {});
  void stopSwitchShow();
  void onSkinComplete() override;

 private:
  void light(size_t row);
  void frame();

  Ref<Scope> running_;
  Callback<> ended_;
  size_t row_ = 0, lastRow_ = 0;
  double firstRowY_ = 0;
};
