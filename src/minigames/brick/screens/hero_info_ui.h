#pragma once
// The card of a hero in the hero select and the shop: picture, skill, and the four values with their upgrades.
#include "minigames/brick/brick_hero_vo.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_img_container.h"

class BaseTip;

class HeroInfoUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Clip> mc_type, mc_skill, mc_unlock;
  Ref<VuImgContainer> img;
  FIELDS_IN_CPP

  const Ref<BrickHeroVo>& heroVo() const { return heroVo_; }
  void fillHero(const Ref<BrickHeroVo>& vo);
  void turn(int by);  // shows the next (1) or the previous (−1) hero; wraps around
  void updateInfo();

 private:
  void write(const std::string& field, const std::string& text);
  Ref<BrickHeroVo> heroVo_;
  Ref<BaseTip> tip_;
};
