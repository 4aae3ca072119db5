#pragma once
// The display over a match: the hero's hit points, defence and skill, and the creature that was hit last.
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_button.h"

struct BrickMonsterVo;

class MonInfoUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<TextField> text_name;
  Ref<VuBar> bar_hp;
  FIELDS_IN_CPP

  void showHurt(const BrickMonsterVo& mon, int damage);  // call it after reducing mon.hp; visible for a second
  void onSkinComplete() override { hide(); }

 private:
  void hide() { visible = false; }
};

class BrickGroundUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_back, btn_menu;
  Ref<VuBar> bar_hp;
  Ref<TextField> text_hp, text_def, text_stage, text_p1skill;
  Ref<MonInfoUI> ui_moninfo;
  Ref<Node> mc_hurt, mc_top, mc_bottom;
  Ref<Clip> mc_skill, mc_p1skill;
  Ref<Node> ui_info, mc_p2skill, text_p2skill;  // for a second player, which this game doesn't have
  FIELDS_IN_CPP

  void prepare(int stage, int heroType, int def);
  void updateInfo(int hp, int hpmax);
  void updateCd(int cd);
  void onHurt();

 private:
  void hideHurt() { mc_hurt->visible = false; }
};
