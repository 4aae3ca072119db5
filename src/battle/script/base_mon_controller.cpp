/*
 * Builds unit controllers from records: the record's type picks a maker, and the empty controller
 * it gives then takes its fields and its owner. Equipment behaviours go the same way, with a
 * record put together in code.
 */
#include "battle/script/base_mon_controller.h"

namespace {
constexpr int AURA_REACH = 160, AURA_INTERVAL = 5000;

const bool baseMonControllerKnown = MonControllers::add<BaseMonController>("none");

Ref<BaseMonController> ofEquipment(BattleMon& unit, const char* type, double hp) {
  auto para = Value::object({{"area", AURA_REACH}, {"hp", hp}, {"interval", AURA_INTERVAL}});
  return MonControllerType::buildByObject(Value::object({{"type", type}, {"para", para}}), unit);
}
}  // namespace

void BaseMonController::buildByObject(const Value& record, BattleMon& owner) {
  id = record["id"].text();
  type = record["type"].text();
  para = record["para"];
  mon = &owner;
  // Runs last, so that an override of init() can already read `para` and `mon`.
  init();
}

Ref<BaseMonController> MonControllerType::buildByObject(const Value& record, BattleMon& unit) {
  auto controller = MonControllers::make(record["type"].text());
  if (controller) controller->buildByObject(record, unit);
  return controller;
}

Ref<BaseMonController> MonControllerType::buildSunFire(BattleMon& unit, int sunFire) {
  // The sign picks the effect: a sunFire of 30 becomes an "hp" of -30, which "hpArea" treats as
  // burning for 30.
  return ofEquipment(unit, "hpArea", -sunFire);
}

Ref<BaseMonController> MonControllerType::buildMoonHeal(BattleMon& unit, int moonHeal) {
  return ofEquipment(unit, "hpArea", moonHeal);
}

Ref<BaseMonController> MonControllerType::buildSelfCure(BattleMon& unit, double selfCure) {
  return ofEquipment(unit, "hp", selfCure);
}
