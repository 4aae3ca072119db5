#pragma once
// The skins of the boss screen: the board at the top, the boss with its health, and the costs of an attempt.
#include "runtime/display/clip.h"
#include "ui/controls/vu_light_button.h"

class BossVo;
class FloatingNumbers;
class ItemCardUI;
class VuImgContainer;

struct BossStageTopPanelUI : UIComponent {
  Ref<TextField> text_name, text_leftTime, text_element;
  Ref<VuLightButton> btn_help, btn_rank, btn_reward;
  Ref<Clip> mc_element;
  Ref<Node> mc_elementBg;
  FIELDS_IN_CPP

  void update(const BossVo& boss);
  void secondUpdate(const BossVo& boss);
};

class BossStageCenterPanelUI : public UIComponent {
 public:
  Ref<TextField> text_hp, text_damage, text_process;
  Ref<Clip> mc_hpBoard, mc_hpBar, mc_dust, mc_lullaby, mc_lulled;
  Ref<VuLightButton> btn_reward;
  Ref<VuImgContainer> container_img;
  FIELDS_IN_CPP

  void update(const BossVo& boss, bool flash = false);  // flash: flashes if the health has entered another phase
  void hitNumJump(const BossVo& boss, int hitpow, bool isCrit, bool isSelf);
  void hideInDust();  // hides the boss until fallAsleep(true) is called
  bool inDust() const { return mc_dust->currentFrame() > 1; }
  void fallAsleep(bool byKeeper);  // plays the lullaby
  void clearHits();                // removes hits that were still playing when the screen closed
  void onSkinComplete() override;

 private:
  void playHit(const Value& effect, Point at, double scale);
  Ref<FloatingNumbers> numbers_;
  Ref<Container> hits_;
  std::string curImg_;
};

struct BossStageBottom1PanelUI : UIComponent {
  Ref<VuLightButton> btn_start;
  Ref<TextField> text_ti, text_leftNum, text_cd;
  Ref<ItemCardUI> card_needItem;
  Ref<Node> mc_cd;
  FIELDS_IN_CPP

  void update(const BossVo& boss);
  void secondUpdate(const BossVo& boss);
};

struct BossStageBottom2PanelUI : UIComponent {
  Ref<VuLightButton> btn_close, btn_zhanzheng;
  FIELDS(UIComponent, btn_close, btn_zhanzheng)
};

struct BossStagePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<BossStageTopPanelUI> ui_top;
  Ref<BossStageCenterPanelUI> ui_center;
  Ref<BossStageBottom1PanelUI> ui_bottom;
  Ref<BossStageBottom2PanelUI> ui_bottom2;
  FIELDS(UIComponent, ui_top, ui_center, ui_bottom, ui_bottom2)
};
