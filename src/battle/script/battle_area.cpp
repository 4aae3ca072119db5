/*
 * Turns records into areas of the field and applies them to units. The type picks a subclass, and
 * autoMon() runs its activity() on a unit standing inside the rectangle. autoMon() doesn't look at
 * the cooldown, so a caller has to ask cd() beforehand and use activitycd() for the area as a
 * whole.
 */
#include "battle/script/battle_area.h"

#include "battle/unit/battle_mon.h"
#include "framework/makers.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/numbers.h"

namespace {
class BattleAreaHp : public BaseBattleArea {
  void activity(BattleMon& unit) override {
    if (ignores(unit)) return;
    int hp = toInt(amount("hp", unit.monVo->hpMax));
    // With "percentMode" the sign comes from the record, so a positive share that converts to 0
    // points still counts as healing. An "hp" of 0.1 with an hpMax of 2000 heals 200; a plain -50
    // hurts for 50.
    if (para["percentMode"].flag() ? para["hp"].num() > 0 : hp > 0)
      unit.beCure(DamageType::GROUND, hp);
    else
      unit.beHurt(DamageType::GROUND, nullptr, -hp, {.realAtk = para["realAtk"].flag(), .pow = 0, .origin = Point{}});
  }
};

class BattleAreaMoveSpeed : public BaseBattleArea {
  void activity(BattleMon& unit) override {
    if (!ignores(unit)) unit.buff->buff_movespd(amount("speed", unit.all_movespd()), para["time"].num());
  }
};

class BattleAreaPow : public BaseBattleArea {
  void activity(BattleMon& unit) override {
    // Without "fromX" or "fromY", the unit's own coordinate stands in for the missing one.
    unit.givePow(para["pow"].num(), {para["fromX"].num(unit.x), para["fromY"].num(unit.y)}, false);
  }
};

class BattleAreaSpeed : public BaseBattleArea {
  void activity(BattleMon& unit) override {
    unit.addSpd(para["speedX"].num(), para["speedY"].num(), para["maxX"].num(BattleMon::TOP_SPEED),
                para["maxY"].num(BattleMon::TOP_SPEED));
  }
};

class BattleAreaPowDef : public BaseBattleArea {
  void activity(BattleMon& unit) override {
    unit.buff->buff_powdef(amount("powdef", unit.all_powdef()), para["time"].num());
  }
};

using Areas = Makers<BaseBattleArea, std::string>;
const bool battleAreaKnown = Areas::add<BaseBattleArea>("none") && Areas::add<BattleAreaHp>("hp") &&
                             Areas::add<BattleAreaMoveSpeed>("movespd") && Areas::add<BattleAreaPow>("pow") &&
                             Areas::add<BattleAreaSpeed>("speed") && Areas::add<BattleAreaPowDef>("powdef");
}  // namespace

void BaseBattleArea::buildByObject(const Value& record) {
  id = record["id"].text();
  type = record["type"].text();
  para = record["para"];
  rec = BattleVo::rectOf(record);
  // Without a cooldown, cd() stays false, so a mere place never reports that it is due.
  if (type != "none") cooldown.emplace(para["interval"].whole());
}

void BaseBattleArea::activitycd() {
  if (cooldown) cooldown->activity();
}

void BaseBattleArea::autoMon(BattleMon& unit) {
  if (rec.contains(unit.place())) activity(unit);
}

// A record without "team" falls back to the unit's own team, so nobody is ignored.
bool BaseBattleArea::ignores(const BattleMon& unit) const { return para["team"].whole(unit.team()) != unit.team(); }

double BaseBattleArea::amount(const char* key, double whole) const {
  return para[key].num() * (para["percentMode"].flag() ? whole : 1);
}

Ref<BaseBattleArea> BattleAreaType::getByVo(const Value& record) {
  auto area = Areas::make(record["type"].text());
  if (area) area->buildByObject(record);
  return area;
}
