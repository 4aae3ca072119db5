#pragma once
// The skin of a monster's detail screen, and its small menu.
#include "screens/shared/next_tap.h"
#include "ui/controls/vu_light_button.h"

class EquipListUI;
class MonCardBigViewUI;
class Sequence;
class VuBar;
class VuBitTextField;
struct MonsterViewSkillUI;

// Closes at the next tap anywhere, and then calls `gone`.
class MonsterViewCmenuUI : public UIComponent {
 public:
  Ref<VuLightButton> btn_sell, btn_move;
  FIELDS_IN_CPP
  void show(const Callback<>& gone);
  void hide();
  void onSkinComplete() override { hide(); }

 private:
  Ref<NextTap> nextTap_ = make<NextTap>();
};

class MonsterViewPanelUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_feed, btn_gift, btn_sell, btn_get, btn_spd, btn_control;
  Ref<VuLightButton> btn_lock, btn_lib, btn_skin, btn_jxh, btn_potential, btn_entangle;
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_level, text_tplevel, text_tpexp, text_mode, text_timeOrExp, text_fhtime, text_zdl;
  Ref<TextField> text_feel, text_gifttime, text_potentialLevel, text_entangleLevel;
  Ref<TextField> text_hp, text_atk, text_def, text_dex, text_ghp, text_gatk, text_gdef, text_gdex;
  Ref<Clip> mc_rankhp, mc_rankatk, mc_rankdef, mc_rankdex;
  Ref<Node> mc_yn, mc_inteam, mc_feel, mc_giftTimeBg, mc_potential, mc_entangle;
  Ref<Clip> mc_shooter;
  Ref<VuBar> bar_bar;
  Ref<MonsterViewCmenuUI> ui_cmenu;
  Ref<MonsterViewSkillUI> mc_skill1, mc_skill2;
  Ref<MonCardBigViewUI> ui_card;
  Ref<EquipListUI> ui_equip;
  FIELDS_IN_CPP

  enum Stat { HP, ATK, DEF, DEX, STATS };
  struct StatRow {
    Ref<TextField> value, growth;
    Ref<Clip> rank;
  };
  std::array<StatRow, STATS> stats;

  // Reveals the ranks one after the other, and calls `done` after a short pause.
  void showGrowUp(const Callback<>& done);
  void showEntangle();
  void endShows();
  void onSkinComplete() override;

 private:
  void revealRank(Stat stat);
  Ref<Sequence> ranks_;
};
