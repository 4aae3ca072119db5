/*
 * Shows a skill's cost, level, picture and remaining cooldown. onSkill() fills in what is read
 * once per skill, and autoCheckMode() runs on each frame to follow the cooldown.
 */
#include "battle/screen/battle_skill_ui.h"

#include "battle/skills/base_skill.h"
#include "framework/display/colorator.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"

FIELDS_OF(BattleSkillUI, UIComponent, mc_container, text_level, text_cost, text_cd)

void BattleSkillUI::onSkinComplete() {
  mc_container->setSize(89, 91);
  mc_container->x += 5;
  childrenTakeTaps = visible = false;
  addEventListener(Event::ENTER_FRAME, on<&BattleSkillUI::autoCheckMode>(this));
}

void BattleSkillUI::onSkill(const Ref<BaseSkill>& skill) {
  // Passing the same skill again returns here, so a changed level or cost isn't shown by that.
  if (std::exchange(curSkill, skill) == skill) return;
  TipCenter::hide(refTo(this));
  visible = skill != nullptr;
  if (!skill) return;
  text_cost->text(std::to_string(skill->cost()));
  text_level->text(std::to_string(skill->lv));
  mc_container->fillNetBitImg(skill->imgsrc());
  TipCenter::registTextTipLeft(refTo(this), skill->getTip());
  autoCheckMode();
}

void BattleSkillUI::autoCheckMode() {
  if (!curSkill) return;
  auto& rest = curSkill->cder;
  dark = !rest.cooldown();
  // Rounds up, so that the number doesn't reach 0 before the cooldown ends: 1 ms left shows 1, and
  // 2001 ms shows 3.
  int seconds = dark ? (rest.leftTime() + 999) / 1000 : 0;
  mc_container->colour(dark ? Colorator::createDarkTrans(0.3) : Colorator::emptyColorTrans);
  // Runs each frame, so the text is set only when the number has changed.
  if (auto text = seconds > 0 ? std::to_string(seconds) : ""; text != text_cd->text()) text_cd->text(text);
}
