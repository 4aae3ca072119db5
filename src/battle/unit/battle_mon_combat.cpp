// Attacks, damage and death.
#include "battle/field/battle_ground.h"
#include "battle/field/floating_numbers.h"
#include "battle/script/base_mon_controller.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/battle_mon_info_ui.h"
#include "battle/unit/bullet_view.h"
#include "framework/drivers/caller.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/maths/random.h"
#include "game/model/game_math.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_center.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "monsters/attacks/base_attack.h"
#include "monsters/attacks/hit_action.h"
#include "monsters/mon_effect_mov.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/base_move.h"
#include "runtime/core/random_source.h"

namespace {
constexpr double CRIT_POW = 3, BIG = 1.4 * Fighter::OSCALE;
constexpr int PLAIN_DEX = 10;  // dexterity of both sides if there is no attacker
constexpr int POISON_TIME = 5000;

bool happens(double percent) { return percent > 0 && percent / 100 > uniform(); }

void stunFor(BattleMon& unit, int stunType, int seconds) {
  unit.buff->buff_stun(seconds * 1000.0);
  unit.buff->addStunMovByType(stunType, seconds * 1000.0);
}
}  // namespace

void BattleMon::changeAttackType(const std::string& type) {
  monVo->attack = AttackType::getAttack(type.empty() ? std::to_string(vo->atk_type()) : type);
  action_ = HitActionType::getHitAction(monVo->attack->type_action);
  action_->init(container);
  // The target is read when the blow lands, so startAttack() must set targetHit_ before the swing.
  action_->onHit = on(this, [this] { onAttack(targetHit_); });
}

void BattleMon::startAttack(BattleMon& target) {
  if (faceJump.jump() && monVo->hpPercent() > 0.7) showFace(Face::NOTE);
  faceToward(target.x);
  targetHit_ = &target;
  // Set before the legs have stopped, so aiStep() makes no other decision while the unit waits for
  // its swing.
  swinging_ = true;
  // Set directly, because status() would call leg->stop(), while here swing() has to follow once
  // the legs have stopped.
  status_ = STANDING;
  monMov->statusNormal();
  if (leg->isStopCompletely())
    swing();
  else
    leg->stopWithFunction(on<&BattleMon::swing>(this));
}

void BattleMon::swing() {
  auto attack = monVo->attack;
  monMov->statusBeforeAtk();
  swingAction_ = action_;
  swingAction_->onComplete = on(this, [this] { swinging_ = false; });
  swingAction_->start();
  attack->addStartAttackMov(*this, *targetHit_);
  addEffectSound(attack->sound_start_snd(), attack->sound_start_delay());
}

void BattleMon::onAttack(BattleMon* enemy, int setatk, int setpow, bool checkSkill) {
  if (!enemy || ground.stop) return;
  if (!dead()) monMov->statusAttack(attackWaitTime);
  hitAfterDelaying_ = true;
  Caller::delayCall(on(this, [this] { hitAfterDelaying_ = false; }), attackWaitTime);
  // curFaceto() is −1 for a unit that faces right, so the recoil goes backwards: 3 becomes −3.
  if (monVo->attack->back > 0) addSpd(monVo->attack->back * curFaceto(), 0);
  // Here and in beAttack(), the loops use an index, because a skill may remove itself from the list. The skill after it
  // is then skipped this time.
  for (size_t i = 0; checkSkill && i < skilling.size(); ++i) skilling[i]->onAttack(enemy);

  // The bullet carries the attack type and the values with it, and beAttack() takes them from the
  // bullet instead of from its other arguments.
  if (monVo->attack->shotter) {
    auto bullet = make<BulletView>();
    bullet->init(enemy, this, monVo->attack, setatk, setpow);
    return ground.addBullet(bullet);
  }
  enemy->beAttack(*this, nullptr, setatk, setpow);
  if (faceJump.jump() && enemy->monVo->hpPercent() < 0.2) showFace(Face::NOTE);
}

// The attack value is settled first: the critical hit, then the attacker's skills, each working on
// the result of the one before. Only then do sounds, special effects and damage follow.
int BattleMon::beAttack(BattleMon& attacker, BulletView* bullet, int setatk, double setpow) {
  if (dead() || ground.stop) return 0;
  if (bullet) setatk = bullet->atk, setpow = bullet->setpow;
  auto attack = bullet ? bullet->attack : attacker.monVo->attack;
  double pow = setpow != -1 ? setpow : attacker.monVo->pow;
  int atk = setatk != -1 ? setatk : attacker.all_atk();
  bool crit = uniform() < GameMath::critByDex(attacker.monVo->crit, attacker.all_dex(), all_dex());
  if (crit) {
    atk = toInt(atk * GameMath::critAdd());
    pow *= CRIT_POW;
    if (faceJump.jump()) showFace(Face::EXCLAMATION);
  }

  auto& riding = attacker.skilling;
  // A skill that returns 0 cancels the whole hit, including its movie, special effects, thorns and
  // healing.
  for (size_t i = 0; i < riding.size(); ++i)
    if ((atk = riding[i]->useBaseDamage(atk, this, bullet, &attacker)) == 0) return 0;
  for (size_t i = 0; i < riding.size(); ++i) pow = riding[i]->usePow(pow, this);
  for (size_t i = 0; i < skilling.size(); ++i) skilling[i]->useBeAttack(&attacker);

  attack->playHitMv(*this, attacker, *ground.containerTop);
  addEffectSound(attack->sound_hit_snd(), attack->sound_hit_delay(), attack->sound_hit_volume());
  // Comes before the damage, because a unit killed by this blow would refuse the stun and its
  // movie.
  strikeSpecials(attacker);
  // A `pow` of −5 switches autofix off, so it pulls. From −1 upwards, givePow() ignores a result
  // that isn't positive.
  int damage = beHurt(DamageType::BASE_ATTACK, &attacker, atk,
                      {.isCrit = crit || (bullet && bullet->force_crit), .pow = pow, .autoFixPow = pow >= -1});
  // Calls beHurt(), not beAttack(), so thorns can't set off the thorns of the other side. Since no
  // enemy is passed, the attacker doesn't retreat from them either.
  if (monVo->thorns > 0 && !(bullet && bullet->skillBullet))
    attacker.beHurt(DamageType::THORNS, nullptr, thornsFor(damage), {.realAtk = true});
  // Comes after the thorns, so an attacker that they killed isn't healed. With an atkVim of 10,
  // 200 damage gives back 20.
  if (attacker.monVo->atkVim > 0) attacker.beCure(DamageType::VIM, damage * attacker.monVo->atkVim / 100, false);
  attacker.startEffects(MonEffectMovType::ATTACK_MOV, *this);
  return damage;
}

void BattleMon::strikeSpecials(BattleMon& attacker) {
  auto& its = *attacker.monVo;
  if (happens(its.atkStun)) stunFor(*this, its.atkStunType, its.atkStunTime);
  if (happens(its.atkPoi)) {
    // The default options apply, so this takes the first hps slot, replaces what was there and
    // ticks once a second.
    buff->buff_hps(-its.atkPoiDmg, POISON_TIME);
    buff->addBuffMov("mov.BuffPoi", "hps", POISON_TIME, {.fps = 24});
  }
  if (happens(monVo->defStun)) stunFor(attacker, monVo->defStunType, monVo->defStunTime);
}

// In the arena, thorns have diminishing returns if the settings enable that.
int BattleMon::thornsFor(int damage) const {
  auto& its = Table::game_setting;
  bool lessened = ground.vo->battleMode == BattleModeType::PVE &&
                  (QelCenter::platform == QelCenter::PLATFORM_IOS ? its.openIosNewThorn : its.openAndroidNewThorn) &&
                  !(team() == BattleTeamVo::ENEMY && its.closeEnemyNewThorn) &&
                  !(team() == BattleTeamVo::PLAYER && its.closeMyNewThorn);
  // At least 1, even for a hit without damage. Without the lessening, 250 damage and 20 thorns
  // return 50.
  return std::max(lessened ? GameMath::pveThornDmg(damage, monVo->thorns) : toInt(1.0 * damage * monVo->thorns / 100),
                  1);
}

// Turns an attack value into damage in this order: counter bonus, defence, damage reduction,
// controllers. `realAtk` skips only the defence formula, so 200 with a reduction of 0.25 still
// becomes 150.
int BattleMon::beHurt(int /*from*/, BattleMon* enemy, double given, const Hurt& how) {
  if (dead() || ground.stop) return 0;
  Point origin = how.origin.value_or(enemy ? enemy->place() : Point{-1, -1});
  // Must come before the loss, since one of the faces depends on full hit points.
  showHurtFaces(enemy);
  ui->showHpSomeTime();
  make<FlashEffect>(how.flashTime, how.flashColor, 0.9)->startEffect(container);

  int atk = toInt(given);
  bool counter = enemy && enemy->monVo->counter(*monVo);
  if (counter) atk = toInt(atk * GameMath::counterAdd());
  int damage = how.realAtk ? atk
               : enemy     ? GameMath::damage(atk, enemy->all_dex(), all_dex(), all_def())
                           : GameMath::damage(atk, PLAIN_DEX, PLAIN_DEX, all_def());
  damage = toInt(damage * (1 - all_defdama()));
  // These controllers receive the attack value from before defence, and their damage replaces the
  // value computed above. The last one decides.
  for (auto& one : controllers) {
    if (!one->openHurt) continue;
    auto changed = one->onHurt(atk, enemy);
    damage = toInt(changed.damage);
    counter = changed.iscount.value_or(counter);
  }
  damage = std::max(damage, 0);  // a damage reduction above 100 % doesn't heal

  // With 30 hit points and 50 damage, `lost` is 30. The field and MONSTER_BE_HURT get this number,
  // while the floating number, BE_HURT and the caller get 50.
  int lost = std::min(hp(), damage);
  monVo->hp -= lost;
  updateHpBar();
  if (how.jumpNum) ground.numbers->hitNumJump(numberPlace(), damage, origin.x > x ? -1 : 1, how.isCrit, counter);
  ground.monsterHurt(*this, lost);
  if (hasEventListener(BattleEvent::MONSTER_BE_HURT))
    dispatchEvent(BattleEvent(BattleEvent::MONSTER_BE_HURT, Value::object({{"damage", lost}})));
  // May set `ui` to null, so whatever shows hit points on it belongs above this call.
  checkDead();
  givePow(how.pow - all_powdef(), origin, how.autoFixPow);
  fallBack(enemy);
  if (hasEventListener(BE_HURT))
    dispatchEvent(BattleEvent(BE_HURT, Value::object({{"enemy", refTo(enemy)}, {"damage", damage}})));
  startEffects(MonEffectMovType::DEFENCE_MOV, *this);
  return damage;
}

void BattleMon::showHurtFaces(const BattleMon* enemy) {
  double share = monVo->hpPercent();
  if (enemy && faceJump.jump() && share < 0.28 && enemy->monVo->hpPercent() > share) showFace(Face::ANGER);
  if (monVo->attack->shotter && hp() == monVo->hpMax) showFace(Face::EXCLAMATION);
}

void BattleMon::beCure(int /*from*/, double amount, bool showCureMovie, bool showFlash) {
  if (dead() || ground.stop) return;
  int cure = std::max(toInt(amount), 0);
  // With 90 of 100 hit points, a cure of 30 adds 10, but the number shown is 30. Negative amounts
  // count as 0.
  monVo->hp += std::min(cure, monVo->hpMax - hp());
  ui->showHpSomeTime();
  updateHpBarXP();
  ground.numbers->cureNumJump(numberPlace(), cure);
  if (showCureMovie) addMovByClass("mov.skill1", {.scale = 2.5, .fps = 30});
  if (showFlash) make<FlashEffect>(700, 0x60FF00, 0.8)->startEffect(container);
}

void BattleMon::checkDead() {
  if (hp() > 0 || dead()) return;
  // Set first, because the explosion, the controllers and the listeners below may lead to calls
  // that hurt this unit again. Those calls then return immediately.
  monVo->dead = true;
  leg->dispose();
  monMov->pause();
  if (swingAction_) swingAction_->stop();
  killFace();
  buff->dead();
  std::exchange(ui, nullptr)->dispose();
  for (auto& one : controllers) one->deadHandler();
  for (auto& effect : effectMovs_) effect->dead();
  showDeath();
  dispatchEvent(BattleEvent(BattleEvent::MONSTER_DEAD));
  ground.monsterDead(*this);
}

void BattleMon::showDeath() {
  addEffectSound(GameSound::effect_monsterDead, 200);
  auto smoke = addMovByClass("mov.DeadBoom", {.fps = 40, .rotation = double(Random::integer(0, 360))});
  // The unit is disposed of when the smoke has played once. Until then its body turns white for
  // 0.4 s and is hidden as that tween ends.
  Director::playOnce(smoke, on<&BattleMon::dispose>(this));
  tween(container, 0.4, {To::tint(0xFFFFFF, 1)});
  Caller::delayCall(on(this, [this] { container->visible = false; }), 400);
  if (oscale >= BIG) Caller::delayCall(on<&BattleMon::shakeGround>(this, 3.0, 0.8), 400);
  tween(shadow, 0.2, {To::alpha(0)});
}

void BattleMon::addEffectSound(const std::string& sound, int soundDelay, double soundVolume) {
  // Bound to the field, not to the unit, so a delayed sound doesn't depend on a unit that may be
  // disposed of meanwhile.
  if (!sound.empty()) Caller::delayCall(on<&BattleGround::playSound>(&ground, sound, soundVolume), soundDelay);
}
