/*
 * Shows one hero on a card and lets its owner leaf through all of them. fillHero() does the parts
 * that depend on the hero's type and then calls updateInfo(), which covers what a purchase can
 * change. After a purchase the shop therefore calls updateInfo() alone. The card keeps the hero it
 * shows, and the screens read their choice from it, so fillHero() has to come before turn() or
 * updateInfo().
 */
#include "minigames/brick/screens/hero_info_ui.h"

#include "game/model/img_center.h"
#include "minigames/brick/brick_data_center.h"
#include "runtime/display/bitmap_view.h"
#include "ui/hints/tip_driver.h"

FIELDS_OF(HeroInfoUI, UIComponent, mc_type, mc_skill, mc_unlock, img)

namespace {
struct BrickSkillTipUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_title, text_content;
  FIELDS(UIComponent, text_title, text_content)
};
}  // namespace

// The tip of a hero's skill. Its data is a BrickHeroVo.
class BrickSkillTip : public BaseTip {
 public:
  void importData(const Value& hero) override {
    auto& skill = BrickDataCenter::data["skill"]["type" + std::to_string(hero.as<BrickHeroVo>()->skill())];
    ui_->text_title->text(skill["name"].text());
    ui_->text_content->text(skill["des"].text());
    addChild(ui_);
  }

 private:
  Ref<BrickSkillTipUI> ui_ = make<BrickSkillTipUI>("ui.skilltip");
};

void HeroInfoUI::fillHero(const Ref<BrickHeroVo>& vo) {
  heroVo_ = vo;
  mc_type->gotoAndStop(vo->type);
  mc_skill->gotoAndStop(vo->skill());
  img->loadImg(ImgCenter::getBrickHeroImg(vo->type), true, false, 0);
  // The card makes one tip at its first hero and reuses it. The registration is repeated for each
  // hero, because it carries the data that the tip shows.
  if (!tip_) tip_ = make<BrickSkillTip>();
  TipDriver::getInstance()->regist(mc_skill, tip_, vo, TipDirectionType::LEFT, true, false);
  updateInfo();
}

void HeroInfoUI::turn(int by) {
  int count = BrickDataCenter::heroCount();
  // Types count from 1, so the sum is done from 0 and shifted back. With 5 heroes, back from type
  // 1 gives (0 - 1 + 5) % 5 + 1 = 5, and forward from type 5 gives (4 + 1 + 5) % 5 + 1 = 1. Adding
  // count keeps the left side from being negative, as % would then give a negative result.
  fillHero(make<BrickHeroVo>((heroVo_->type - 1 + by + count) % count + 1));
}

void HeroInfoUI::updateInfo() {
  mc_unlock->gotoAndStop(heroVo_->unlock() ? 1 : 2);
  img->alpha = heroVo_->unlock() ? 1 : 0.5;
  for (auto stat : BRICK_STATS) {
    // The labels are found by name: a key "x" fills text_x with the full value, text_xadd with the
    // bonus and text_xlv with the level.
    auto field = std::string("text_") + BRICK_STAT_KEYS[stat];
    write(field, numberText(heroVo_->all(stat)));
    write(field + "add", "(+" + numberText(heroVo_->bonus(stat)) + ")");
    write(field + "lv", "lv" + std::to_string(heroVo_->level(stat)));
  }
}

void HeroInfoUI::write(const std::string& field, const std::string& text) {
  // A skin without this label, or with something else under its name, is skipped: the cast then
  // gives null.
  if (auto label = std::dynamic_pointer_cast<TextField>(childOfSkin(field))) label->text(text);
}
