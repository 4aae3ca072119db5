/*
 * Moves the values of a piece of equipment between its table row, its stored text and its
 * description. buildAuto takes them from the row, readValues from a record, and equipParams writes
 * them as JSON. These three loop over EQUIP_PARAS, so an entry there takes part in all of them,
 * while stun times and effect kinds are assigned one by one. getAbilityEffectDes needs only
 * abilities and kinds, so it also works without a piece.
 */
#include "game/model/equip_vo.h"

#include "game/model/numbers.h"
#include "game/tables/item_row.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

std::string EquipType::partName(int part) {
  constexpr const char* names[] = {"", "武器", "防具", "饰品", "头部装饰", "身体装饰"};
  return lang(names[part >= 1 && part <= 5 ? part : 0]);
}

int EffectKinds::kind(std::string_view name) const {
  // Any name other than the two stun kinds gives atkPoiType.
  return name == "atkStunType" ? atkStunType : name == "defStunType" ? defStunType : atkPoiType;
}

int EquipVo::kindAmong(const std::vector<int>& types, std::string_view attribute, std::string_view kind) {
  for (int type : types) {
    // Builds a temporary piece with the plain values of its type. The first type that has the
    // attribute decides the kind, so the order of `types` matters; 1 is the result if none has it.
    auto piece = make<EquipVo>(type);
    piece->buildAuto();
    if (piece->get(attribute) > 0) return piece->kind(kind);
  }
  return 1;
}

FIELDS_OF(EquipVo, ItemVo, bit(isUsed), as("itemClass", computed<&EquipVo::itemClass>(this)),
          as("equipParams", computed<&EquipVo::equipParams>(this)))

std::string EquipVo::equipParams() const {
  // atkPoiType is always written, the other values only if they aren't 0. readValues assigns every
  // entry of EQUIP_PARAS, so one that was left out doesn't keep an old number.
  auto values = Value::object({{"atkPoiType", atkPoiType}});
  for (auto& one : EQUIP_PARAS)
    if (double value = this->*one.value) values.set(std::string(one.name), value);
  return values.json();
}

bool EquipVo::readValues(const Value& row) {
  auto text = row["equipParams"].text();
  // Without text, or with another itemClass, `values` stays null: the loop below still overwrites
  // the members, and the result is false.
  auto values = !text.empty() && row["itemClass"].whole() == WITH_VALUES ? Value::parse(text, "equipParams") : Value();
  for (auto& one : EQUIP_PARAS) this->*one.value = values[std::string(one.name)].num();
  // Unlike the values above, this keeps its current number if the text doesn't contain it.
  atkPoiType = values["atkPoiType"].whole(atkPoiType);
  atkStunTime = defStunTime = 2;
  // The stun kinds come from the type's row, whatever the text contains.
  atkStunType = table().atkStunType;
  defStunType = table().defStunType;
  return !values.none();
}

void EquipVo::buildAuto(double more) {
  auto& row = table();
  // `more` is a fraction: 0.2 turns 50 into 60.
  for (auto& one : EQUIP_PARAS) this->*one.value = (1 + more) * (row.*one.value);
  apCostSave = row.apCostSave;  // not raised by `more`, because all pieces of a type have the same value
  atkStunTime = row.atkStunTime, defStunTime = row.defStunTime;
  atkStunType = row.atkStunType, defStunType = row.defStunType, atkPoiType = row.atkPoiType;
}

std::vector<std::string> EquipVo::effectDes(bool paraNameMode) const {
  return getAbilityEffectDes(*this, *this, paraNameMode);
}

std::vector<std::string> EquipVo::getAbilityEffectDes(const Abilities& a, const EffectKinds& kinds, bool paraNameMode) {
  std::vector<std::string> all;
  // Adds a line that consists of `name`, `sign`, `number` and `after`.
  auto add = [&](double value, const char* name, const char* sign, const std::string& number, const char* after = "",
                 bool special = false) {
    // Tests the value before rounding. Effects that the piece lacks get no line.
    if (value <= 0) return;
    auto line = lang(name);
    // With paraNameMode a line is only the translated name, without number or colour.
    if (!paraNameMode) {
      line += sign + number + after;
      if (special) line = Paster::font(line, "#ff66ff");
    }
    all.push_back(line);
  };
  auto round = [](double value) { return numberText(roundHalfUp(value)); };
  auto chance = [&](double value, double more, const char* unit) {
    // A chance of 12.4 with 30 damage and the unit "/s" becomes 12%(30/s): only the chance is
    // rounded.
    return round(value) + "%(" + numberText(more) + unit + ")";
  };
  add(a.atk, "攻击", "+", round(a.atk));
  add(a.def, "防御", "+", round(a.def));
  add(a.hp, "生命", "+", round(a.hp));
  add(a.dex, "敏捷", "+", round(a.dex));
  add(a.crit, "暴击", "+", round(a.crit), "%");
  add(a.atkSpd, "攻速", "+", round(a.atkSpd), "%");
  add(a.skillCooldown, "冷却时间", "-", round(a.skillCooldown), "%");
  add(a.apCostSave, "移动消耗", "-", numberText(a.apCostSave));
  add(a.thorns, "反伤", "", numberText(a.thorns), "%");
  add(a.selfCure, "自愈", "", round(a.selfCure), "", true);
  add(a.atkVim, "吸血", "", round(a.atkVim), "%", true);
  add(a.deadBoom, "自爆", "", round(a.deadBoom), "", true);
  // Kind 1 is poisoning, any other kind bleeding. The two stun effects below choose between
  // stunning and freezing in the same way.
  add(a.atkPoi, kinds.atkPoiType == 1 ? "中毒" : "流血", "", chance(a.atkPoi, a.atkPoiDmg, "/s"), "", true);
  add(a.atkStun, kinds.atkStunType == 1 ? "攻击眩晕" : "攻击冰冻", "", chance(a.atkStun, kinds.atkStunTime, "s"), "",
      true);
  add(a.defStun, kinds.defStunType == 1 ? "反击眩晕" : "反击冰冻", "", chance(a.defStun, kinds.defStunTime, "s"), "",
      true);
  add(a.sunFire, "灼烧光环", "", round(a.sunFire), "", true);
  add(a.moonHeal, "治疗光环", "", round(a.moonHeal), "", true);
  return all;
}

std::string EquipVo::getTip() const {
  // Uses the name mode, whose lines carry no colour of their own, so this one colour applies to
  // the whole list.
  return name() + "<br/>" + Paster::font(Paster::join(listOf(effectDes(true))), "#be3cd5", 18, true);
}
