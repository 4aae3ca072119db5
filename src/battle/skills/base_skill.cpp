/*
 * Carries a skill from creation to cast: getSkill() makes the object and sets its type and level,
 * init() ties it to a caster, and activity() starts the cooldown and tells listeners and the
 * field. The type and level must be set before init(), because cd() looks up the table row through
 * them.
 */
#include "battle/skills/base_skill.h"

#include "battle/field/battle_ground.h"
#include "battle/unit/battle_mon.h"
#include "framework/makers.h"
#include "game/model/img_center.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "runtime/core/random_source.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr double USUAL_CHANCE = 0.2;
constexpr const char* TIP_COLOUR = "#ff008a";
}  // namespace

void BaseSkill::init(BattleMon* caster) {
  mon = caster;
  // cdReduce has to be set before this line. A cd() of 8000 with a cdReduce of 0.25 gives 6000 ms.
  cder = Cooldowner(int(cd() * (1 - cdReduce)));
  cder.speedup = caster->monVo->skillCooldown / 100;
  onInit();
}

void BaseSkill::activity() {
  if (mon->dead()) return;
  cder.activity();
  {
    InnerLoop::LeaveLoop outside;
    announce(BattleEvent::MONSTER_SKILL, refTo(this));
  }
  mon->ground.someOneUseSkill(*this);
}

bool BaseSkill::skillAi() { return uniform() < (chance == -1 ? USUAL_CHANCE : chance); }

const SkillRow& BaseSkill::rowOf(int type) { return Table::monster_skill[type]; }

std::string BaseSkill::imgsrc() const { return ImgCenter::skillIcon(type); }

std::string BaseSkill::getTip() const {
  return Paster::font(name(), TIP_COLOUR, {}, true) + "<br/>" +
         Paster::font(lang("消耗:{0}   冷却:{1}s", cost(), cd() / 1000), TIP_COLOUR, {}, true) + "<br/>" +
         Paster::font(des(), "", 22);
}

Ref<BaseSkill> SkillType::getSkill(int type, int lv, double chance) {
  auto skill = type > 0 ? Makers<BaseSkill, int>::make(type) : nullptr;
  if (!skill) return nullptr;
  skill->type = type;
  // Keeps the level within the table's range: a level of 0 becomes 1.
  skill->lv = std::clamp(lv, 1, BaseSkill::TOP_LEVEL);
  skill->chance = chance;
  return skill;
}
