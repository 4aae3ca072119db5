/*
 * Turns a spawner's record into a unit in two steps, with the spawner's own placing in between.
 * Settings for the AI are written at creation, whereas speed, joinAction and attributes follow
 * just before the unit enters the field.
 */
#include "battle/script/spawning.h"

#include "battle/field/battle_ground.h"
#include "battle/unit/battle_mon.h"
#include "framework/effects/tween_effects.h"
#include "ui/texts/paster.h"

namespace {
constexpr int FLASH_TIME = 600;
// The largest number of units on the field. More would be too slow on a phone, and the player couldn't tell them apart.
constexpr size_t CROWD = 100;
}  // namespace

BattleMon* makeSpawn(BattleGround& ground, const Value& para, const std::string& name) {
  // With 99 units on the field a spawn still succeeds; with 100 it returns null.
  if (ground.monsters.size() >= CROWD) return nullptr;
  auto unit = ground.makeBattleMon(para["monType"].whole(), para["level"].whole(), para["team"].whole(),
                                   para["mode"].whole(), para["oscale"].num() * BattleMon::OSCALE, name);
  if (!unit) return nullptr;
  auto& record = *unit->monVo;
  record.ai = para["ai"].whole();
  record.ai_search = para["ai_search"].whole();
  record.bossPoint = para["bossPoint"].whole(record.bossPoint);
  return unit;
}

void releaseSpawn(BattleMon& unit, const Value& para) {
  auto& record = *unit.monVo;
  unit.addSpd(para["speedX"].num(), para["speedY"].num());
  record.joinAction = para["joinAction"].text(record.joinAction);
  // The order matters: "hp" sets both values, then "hpMax" may replace the maximum. "hp" 50 alone
  // gives 50 of 50, and with "hpMax" 200 it gives 50 of 200.
  if (!para["hp"].none()) record.hp = record.hpMax = para["hp"].whole();
  record.hpMax = para["hpMax"].whole(record.hpMax);
  record.atk = para["atk"].whole(record.atk);
  unit.ground.addMonster(&unit, true);
  // A parsed colour of 0 means no flash.
  if (uint32_t colour = Paster::parseColor(para["flashColor"].text()))
    make<FlashEffect>(FLASH_TIME, colour, para["flashAmount"].num())->startEffect(unit.container);
}
