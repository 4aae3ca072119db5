/*
 * Builds a summoned unit in stages. copy() or twin() clones the caster and overwrites some
 * attributes. The static helpers then adjust the clone, and release() or join() puts it on the
 * field. release() ends in join(), so both ways lead to the same addSummon() call.
 */
#include "battle/skills/summoning.h"

#include "battle/unit/battle_mon_info_ui.h"

namespace {
// About 27.8 hours, so in practice the drain lasts until the unit dies.
constexpr int FOR_LIFE = 99'999'999;  // ms
}

BattleMon* Summoning::copy(const CloneOptions& look, const CopyAttributes& attributes) const {
  auto unit = mon->clone(look);
  unit->moveTo(mon->x, mon->y);
  unit->faceTo(-mon->curFaceto());
  unit->scaleAbility(attributes.ability);
  // Must follow scaleAbility(), which also scales the hit points. With ability 0.3 and hp 500, the
  // unit gets 500, not 150.
  if (attributes.hp) setLife(unit, *attributes.hp);
  auto& record = *unit->monVo;
  record.atk_dis = attributes.reach.value_or(record.atk_dis);
  record.apCost = attributes.apCost.value_or(record.apCost);
  record.controlImmune = attributes.controlImmune;
  return unit;
}

BattleMon* Summoning::twin(const CloneOptions& look, const CopyAttributes& attributes) const {
  auto unit = copy(look, attributes);
  unit->container->y = mon->container->y;
  return unit;
}

void Summoning::setLife(BattleMon* unit, double hp) { unit->monVo->hp = unit->monVo->hpMax = std::max(toInt(hp), 1); }

void Summoning::rename(BattleMon* unit, const std::string& name) { label(unit, unit->monVo->name = name); }
void Summoning::label(BattleMon* unit, const std::string& name) { unit->ui->showName(name); }

void Summoning::giveBlast(BattleMon* unit, double damage, int pow) {
  auto& blast = unit->buff->deadBoom;
  // Without an earlier explosion, the radius is the default one of DeadBoom.
  blast = DeadBoom{toInt(damage), pow, blast.value_or(DeadBoom{}).length};
}

void Summoning::scatter(BattleMon* unit, Point around, int distance) {
  unit->x = around.x + Random::integer(-distance, distance);
  unit->y = around.y + Random::integer(-distance, distance);
}

void Summoning::holdFire(BattleMon* unit, double inSeconds) {
  unit->cd_atk.activity();
  unit->cd_atk.quickCountDown(inSeconds);
}

void Summoning::drain(BattleMon* unit, double eachSecond, uint32_t colour) {
  // The negative sign turns the buff into a loss, which is at least 1 per second.
  unit->buff->buff_hps(-std::max(eachSecond, 1.0), FOR_LIFE, {.color = colour, .no2 = true});
}

void Summoning::release(BattleMon* unit, Point speed) const {
  flash(unit, 600, WHITE);
  unit->addSpd(speed.x, speed.y);
  join(unit);
}

void Summoning::join(BattleMon* unit) const {
  unit->status(BattleMon::WALKING);
  ground().addSummon(unit);
}
