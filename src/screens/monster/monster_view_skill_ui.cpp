/*
 * Turns a skill type and level into a picture, a level label and a tip, and hides the icon if the
 * table doesn't have the type.
 */
#include "screens/monster/monster_view_skill_ui.h"

#include "battle/skills/base_skill.h"
#include "framework/effects/tween_effects.h"
#include "game/tables/skill_row.h"
#include "game/tables/table.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"

FIELDS_OF(MonsterViewSkillUI, UIComponent, text_level, container_img)

void MonsterViewSkillUI::onSkinComplete() { container_img->setSize(69.5, 70); }

void MonsterViewSkillUI::setSkillType(int skillType, int level) {
  type = skillType;
  lv = level;
  container_img->reset();
  visible = Table::monster_skill.has(type);
  // Also removes the tip, which would otherwise still describe the previous skill.
  if (!visible) return TipCenter::remove(refTo(this));
  auto skill = make<BaseSkill>();  // the base class is enough, because picture and tip come from the table
  skill->type = type;
  // Only the skill behind the tip is limited; the label keeps the given level. Level 0 shows "0"
  // with the tip for level 1.
  skill->lv = std::clamp(lv, 1, BaseSkill::TOP_LEVEL);
  container_img->loadNetBitImg(skill->imgsrc());
  text_level->text(std::to_string(lv));
  TipCenter::registTextTipLeft(refTo(this), skill->getTip());
}

void MonsterViewSkillUI::updateLevel(int level) {
  if (type == 0) return;
  setSkillType(type, level);
  make<LightingEffect>(500)->startEffect(container_img);
}
