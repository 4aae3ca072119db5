// The effects of triggers.
#include "battle/field/battle_ground.h"
#include "battle/script/base_battle_controller.h"
#include "battle/script/battle_trigger.h"
#include "battle/script/trigger_effect.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/drivers/caller.h"
#include "framework/effects/shake_effect.h"

namespace {
void buff(BattleMon& unit, const Value& para) { unit.buff->activityByObjectType2(para); }
void monBuff(BattleMon& unit, const Value& para) { unit.buff->activityByObject(para); }
void monJoin(BattleMon& unit, const Value&) { unit.forceToStage = true; }

void buffMov(BattleMon& unit, const Value& para) {
  auto look = BuffMovie::of(para);
  look.stopMove = para["stopMovie"].flag();  // in triggers, the field has this name instead of "stopMove"
  look.preCheck = true;
  unit.buff->addBuffMov(para["mov"].text(), para["type"].text(), para["time"].num(), look);
}

void none(BattleGround&, const Value&) {}
void story(BattleGround& ground, const Value& para) { ground.storyStart(para["script"].text()); }

void unlockWave(BattleGround& ground, const Value& para) {
  // A team that the battle doesn't have is skipped.
  if (auto team = ground.vo->getTeam(para["team"].whole())) team->waveUnlock[para["wave"].whole()] = true;
}

void showFace(BattleGround& ground, const Value& para) {
  auto target = para["target"].text();
  // An unknown target leaves the list empty, so nothing is shown. "mon" starts empty too and is
  // filled below if the unit is found.
  Mons shown = target == "all"    ? ground.monsters
               : target == "team" ? ground.findMonsByTeam(para["id"].whole())
                                  : Mons();
  if (auto one = target == "mon" ? ground.findMonByMid(para["id"].big()) : nullptr) shown = {one};
  for (auto unit : shown) unit->showFace(para["face"].whole(), para["time"].whole(BattleMon::FACE_TIME));
}

template <bool ON>
void switchController(BattleGround& ground, const Value& para) {
  // Switches just the first controller with this id; an unknown id changes nothing.
  auto found = std::ranges::find(ground.controllers, para["id"].text(), &BaseBattleController::id);
  if (found != ground.controllers.end()) (*found)->activited = ON;
}
}  // namespace

// Maps the type in a record to a member function. All entries share one signature, so plain
// functions are wrapped by onField() or onUnit(). A new effect needs an entry here, or effect()
// will skip it and hasEffect() will deny it.
BattleTrigger::Effect BattleTrigger::effectOf(const std::string& type) {
  static const std::map<std::string, Effect> all = {
      {"none", &BattleTrigger::onField<none>},
      {"monSkill", &BattleTrigger::monSkill},
      {"story", &BattleTrigger::onField<story>},
      {"buff", &BattleTrigger::onUnit<buff>},
      {"monBuff", &BattleTrigger::onUnit<monBuff>},
      {"buffMov", &BattleTrigger::onUnit<buffMov>},
      {"event", &BattleTrigger::raise},
      {"monJoin", &BattleTrigger::onUnit<monJoin>},
      {"unlockWave", &BattleTrigger::onField<unlockWave>},
      {"shake", &BattleTrigger::shake},
      {"showFace", &BattleTrigger::onField<showFace>},
      {"startController", &BattleTrigger::onField<switchController<true>>},
      {"stopController", &BattleTrigger::onField<switchController<false>>}};
  auto found = all.find(type);
  return found == all.end() ? nullptr : found->second;
}

// `run` is a template argument, so each function yields its own member function and the table can
// hold it without extra state.
template <void (*run)(BattleGround&, const Value&)>
void BattleTrigger::onField(const Value& record) {
  run(ground_, record["para"]);
}

template <void (*run)(BattleMon&, const Value&)>
void BattleTrigger::onUnit(const Value& record) {
  // The unit is looked up when the effect runs, so one that isn't found then is passed over.
  if (auto unit = ground_.findMonByMid(record["para"]["mid"].big())) run(*unit, record["para"]);
}

// Fires the fitting triggers at once, nested inside the current one: their effects finish before
// the next effect of this trigger begins.
void BattleTrigger::raise(const Value& record) { checkEventTrigger(record["para"]["event"].text()); }

void BattleTrigger::monSkill(const Value& record) {
  auto& para = record["para"];
  auto unit = ground_.findMonByMid(para["mid"].big());
  // Any number other than 1 or 2 gives no skill, and the effect ends without a cast.
  auto skill = !unit ? nullptr : para["skill"] == 1 ? unit->skill_1 : para["skill"] == 2 ? unit->skill_2 : nullptr;
  if (!skill) return;
  bool ownShow = skill->startShow;
  // -1 stands for a record without "startShow" and keeps the skill's setting. 0 turns it off,
  // other numbers turn it on. The old value in `ownShow` is put back after the cast.
  if (int show = para["startShow"].whole(-1); show != -1) skill->startShow = show != 0;
  int delay = para["delay"].whole();
  if (delay <= 0) return delayChangeSkillShow(skill.get(), ownShow);

  // The stun lasts as long as the delay, so the unit is held until the cast is due.
  unit->buff->buff_stun(delay);
  if (auto mov = para["mov"].text(); !mov.empty()) unit->buff->addBuffMov(mov, para["type"].text(), delay);
  auto later = make<DelayTriggerEffect>(record);
  later->init(delay, on<&BattleTrigger::delayChangeSkillShow>(this, skill.get(), ownShow), unit);
  // The list keeps the delayed cast alive and lets step() drive it until it is completed.
  effects.push_back(later);
}

void BattleTrigger::delayChangeSkillShow(BaseSkill* skill, bool show) {
  // The cast has to come first: restoring the setting earlier would undo the record's choice
  // before activity() could use it.
  skill->activity();
  skill->startShow = show;
}

void BattleTrigger::shake(const Value& record) {
  auto& para = record["para"];
  // A named unit only decides whether there is a shake at all. It is looked up now, not after the
  // delay, and the shake itself moves the whole field.
  if (para["target"].text() == "all" || ground_.findMonByMid(para["target"].big()))
    Caller::delayCall(on<&BattleTrigger::shakeNow>(this, para), para["delay"].whole());
}

void BattleTrigger::shakeNow(const Value& para) {
  make<ShakeEffect>(para["xd"].num(), para["yd"].num(), para["damping"].num())->startEffect(refTo(&ground_));
}
