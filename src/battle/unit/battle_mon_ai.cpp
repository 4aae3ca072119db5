// Decisions and movement of a unit.
#include "battle/field/battle_ground.h"
#include "battle/script/base_mon_controller.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "framework/maths/angler.h"
#include "framework/maths/pointer.h"
#include "framework/maths/random.h"
#include "game/model/monster_vo.h"
#include "monsters/mon_effect_mov.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/base_move.h"

namespace {
constexpr double FARTHEST = 10000;
// Multiplied by the unit's reach, this is the distance within which the unit prefers strong and dying targets to near
// ones.
constexpr double PREFERENCE_REACH = 1.2;
constexpr double WOUNDED = 0.2, HEALTHY = 0.3, COVER = 120;
constexpr int MAX_STUCK_STEPS = 40;  // steps without progress, after which a unit gives up
constexpr double POW_TO_SPEED = 0.8;
}  // namespace

// Controllers run and buffs are checked even while the field is paused; movement and decisions
// aren't. dead() is tested in between, because these steps may cost the unit its life.
void BattleMon::aiStep() {
  for (size_t i = 0; i < controllers.size() && !dead(); ++i) controllers[i]->step();
  if (!dead() && buffJumper_.jump()) upkeep();
  if (dead() || ground.paused) return;
  // Knock-back is handled before the checks below, so a stunned or swinging unit still slides.
  if (!monVo->moveImmune && engine->hasSpeed()) {
    Point before = place();
    engine->step(refTo(this), true, true);
    stayOnField(before);
  }
  placeInfo();

  if (!moveable || buff->get_stun() || swinging_ || monVo->ai_search == 0 || hitAfterDelaying_ || leg->readyActioning ||
      monVo->isObject)
    return;
  // At most one of these happens per step: a cast, the walk to targetPoint, or the pursuit of a
  // target. A confused unit may keep a target of its own team. A newly found target is pursued
  // from the next step on.
  if (castSkill()) return;
  if (targetPoint) return walkToPoint();
  if (targetMon && !targetMon->dead() && (buff->get_bosou() || targetMon->team() != team())) return pursue();
  lockTarget = false;
  targetMon = findEnemy();
  if (!targetMon) status(STANDING);
}

// A tick of damage in checkActiveBuff() can kill the unit, so dead() is tested before the effects
// start.
void BattleMon::upkeep() {
  buff->checkBuffMov();
  buff->checkActiveBuff();
  cd_atk.speedup = buff->get_atkspd();
  if (!dead()) startEffects(MonEffectMovType::NORMAL_MOV, *this);
}

bool BattleMon::castSkill() {
  // The jumper comes last, so it counts only the steps in which a cast is otherwise allowed.
  if (buff->get_bosou() || ground.someSkillUsedInTheStep || monVo->ai < 1 || !skillJumper_.jump()) return false;
  for (auto skill : skills()) {
    if (!skill->cder.cooldown() || !skill->skillAi() || teamVo->ap < skill->cost()) continue;
    teamVo->ap -= skill->cost();
    skill->activity();
    if (faceJump.jump() && (skill->type == 2 || skill->type == 4)) showFace(Face::NOTE);
    return true;
  }
  return false;
}

void BattleMon::walkToPoint() {
  if (buff->get_bosou()) return targetPoint.reset();
  if (place() != *targetPoint) return stepToTarget(*targetPoint);
  status(STANDING);
  targetPoint.reset();
}

// Within reach, the unit stands until its cooldown is over and the target's entrance has ended,
// then attacks. Otherwise it walks closer. From ai_search 2 on it also looks for a better target
// from time to time, unless the target was ordered.
void BattleMon::pursue() {
  if (reaches(*targetMon) && mayAttackAt(*targetMon)) {
    if (!cd_atk.cooldown() || targetMon->leg->readyActioning) return status(STANDING);
    if (!attackable) return;
    cd_atk.activity();
    return startAttack(*targetMon);
  }
  if (!buff->get_bosou() && monVo->ai_search >= 2 && !lockTarget && searchJumper_.jump()) targetMon = findEnemy();
  // findEnemy() may have returned null. A unit that is being knocked back doesn't walk.
  if (!monVo->moveImmune && targetMon && !engine->hasSpeed()) stepToTarget(targetMon->place());
}

bool BattleMon::reaches(const BattleMon& target) const {
  return std::abs(target.x - x) < monVo->atk_dis &&
         std::abs(target.y - y) < monVo->atk_dis * GameSetting::Y_DISTANCE_SCALE;
}

bool BattleMon::mayAttackAt(const BattleMon& other) const {
  if (monVo->attackArea.empty()) return true;
  Rect area = BattleVo::rectOf(ground.vo->mapAreas[monVo->attackArea]);
  return other.x >= area.x && other.x <= area.right() && other.y >= area.y && other.y <= area.bottom();
}

// lastResort, the first enemy without autoTarget, is returned only if no other enemy qualifies,
// wherever it stands. From ai_search 3 on, strength can beat distance: with atk_dis 100, an enemy
// less than 120 away replaces a nearer one if its attack is higher.
BattleMon* BattleMon::findEnemy() const {
  BattleMon *best = nullptr, *lastResort = nullptr;
  double bestDistance = FARTHEST;
  for (auto other : ground.monsters) {
    if (other->team() == team()) continue;
    auto& its = *other->monVo;
    if (!its.autoTarget && !lastResort) lastResort = other;
    if (!its.autoTarget || !mayAttackAt(*other)) continue;
    double distance = std::hypot(other->x - x, other->y - y);
    bool better = distance < bestDistance;
    if (monVo->ai_search >= 3 && best && distance < monVo->atk_dis * PREFERENCE_REACH) {
      bool dying = its.hpPercent() < WOUNDED && its.hpPercent() < best->monVo->hpPercent();
      better = better || its.atk > best->monVo->atk || (monVo->ai_search >= 4 && dying);
    }
    if (better) best = other, bestDistance = distance;
  }
  return best ? best : lastResort;
}

void BattleMon::stepToTarget(Point target) {
  if (!stuckPoint()) return stopTargetMove();
  status(WALKING);
  faceToward(target.x);
  Point next = Pointer::Point2Point(place(), target, all_movespd());
  moveTo(next.x, next.y);
}

// Counts the steps in a row that covered less than half of the unbuffed speed. With spd_mov 4,
// moving less than 2 since the last call counts, and the 41st such call returns false. Units that
// take the player's orders never give up.
bool BattleMon::stuckPoint() {
  if (takesOrders()) return true;
  bool progress = std::hypot(x - prePoint_.x, y - prePoint_.y) >= monVo->spd_mov / 2;
  stuckCount_ = progress ? 0 : stuckCount_ + 1;
  prePoint_ = place();
  return stuckCount_ <= MAX_STUCK_STEPS;
}

void BattleMon::stopTargetMove() {
  stuckCount_ = 0;
  if (status_ != WALKING) return;
  // If both are set, only the point is dropped, and the unit then turns to its target again.
  if (targetPoint)
    targetPoint.reset();
  else
    targetMon = nullptr;
  status(STANDING);
}

void BattleMon::status(int standingOrWalking) {
  // std::exchange() stores the new status, and the call ends if nothing changed, so the animation
  // isn't restarted at each step. Flying units keep the walking movie when they stand.
  if (monVo->isObject || dead() || std::exchange(status_, standingOrWalking) == standingOrWalking) return;
  if (canFly()) {
    monMov->statusWalk();
  } else if (status_ == WALKING) {
    leg->start();
    monMov->statusWalk();
  } else {
    leg->stop();
    monMov->statusNormal();
  }
}

void BattleMon::faceTo(int direct) { monMov->scaleX = direct == 1 ? -1 : 1; }

// Only a badly wounded unit retreats, and only if a healthier teammate is near. The unit can't
// count as its own cover, since it is below WOUNDED and cover must be above HEALTHY.
void BattleMon::fallBack(const BattleMon* enemy) {
  if (!enemy || monVo->moveImmune || dead() || monVo->ai < 2 || monVo->hpPercent() >= WOUNDED) return;
  bool covered = std::ranges::any_of(ground.monsters, [&](BattleMon* other) {
    return other->team() == team() && other->monVo->hpPercent() > HEALTHY && std::abs(other->x - x) < COVER;
  });
  if (covered) backAwayFrom(*enemy);
}

// Replaces any earlier targetPoint and so interrupts the pursuit. At x 950 with an enemy on the
// left, a draw of 80 gives 1030, which a boardMaxX of 1000 cuts to 1000.
void BattleMon::backAwayFrom(const BattleMon& enemy) {
  double to = x + (enemy.x < x ? 1 : -1) * Random::integer(60, 120);
  targetPoint = {std::clamp(to, engine->boardMinX, engine->boardMaxX), y};
}

void BattleMon::givePow(double pow, Point from, bool autofix) {
  if (monVo->moveImmune || (autofix && pow <= 0)) return;
  engine->setRotationSpeed(pow * POW_TO_SPEED, Angler::getP2P(x, y, from.x, from.y));
}

void BattleMon::addSpd(double spdX, double spdY, double maxX, double maxY) {
  engine->speedX = std::max(std::min(engine->speedX + spdX, maxX), -maxX);
  engine->speedY = std::max(std::min(engine->speedY + spdY, maxY), -maxY);
}

void BattleMon::hitSomeOne(BattleMon& other) {
  if (monVo->moveImmune || (engine->speedX > other.engine->speedX && engine->speedY > other.engine->speedY)) return;
  // The negative distance leads away from the other unit.
  Point before = place(), apart = Pointer::Point2Point(before, other.place(), -all_movespd());
  moveTo(apart.x, apart.y);
  stayOnField(before);
  if (other.monVo->moveImmune) return attackBlockingEnemy(other);
  before = other.place();
  other.moveTo(before.x + (x < before.x ? 1 : -1), before.y + (y > before.y ? -1 : 1));
  other.stayOnField(before);
}

// If an immovable enemy blocks the place that the player chose, the unit attacks that enemy, which is what the player
// meant. Otherwise it would wait forever.
void BattleMon::attackBlockingEnemy(BattleMon& other) {
  if (!targetPoint || !takesOrders() || other.team() == team()) return;
  if (std::abs(targetPoint->x - other.x) >= hitSpace || std::abs(targetPoint->y - other.y) >= hitSpace / 2) return;
  // The point must be cleared, since aiStep() would prefer it to the target.
  targetPoint.reset();
  targetMon = &other;
  lockTarget = true;
}

// Prevents units from being pushed off the field. A unit that is already outside isn't moved back, because it is still
// on its way in.
void BattleMon::stayOnField(Point before) {
  // A unit that comes in at −50, with a boardMinX of 0, has −50 as its limit: it can move to −40
  // but not to −60.
  x = std::clamp(x, std::min(before.x, engine->boardMinX), std::max(before.x, engine->boardMaxX));
  y = std::clamp(y, std::min(before.y, engine->boardMinY), std::max(before.y, engine->boardMaxY));
}
