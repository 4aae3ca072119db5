/*
 * Gives skills their timers, unit searches, effects and clean-up. Timed calls run in two scopes:
 * pause() halts scope_, while unpaused_ serves later() and runs on. A repeated call is a Series,
 * which counts down in scope_ and lives as long as its entry in series_; the callback identifies
 * it, so starting or stopping by callback finds the old one. What a skill leaves on others, such
 * as listeners and kept nodes, is recorded when it is made, and dispose() works through these
 * records. The effects mostly combine a change to a unit with the movie that shows it.
 */
#include "battle/skills/skill.h"

#include "framework/effects/shake_effect.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/director.h"
#include "framework/maths/angler.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "monsters/attacks/base_attack.h"
#include "runtime/core/random_source.h"

namespace {
// LAST_FADE is in seconds, as fadeAway() expects, not in ms.
constexpr double ANYWHERE = 2000, LAST_FADE = 0.3;

struct Leaving : Object {  // removes a node at the end of its fade; the fade's tween keeps this object alive
  explicit Leaving(Weak<Node> shown) : shown(std::move(shown)) {}
  // The node is held weakly, so a fade doesn't keep it alive. A VuSprite disposes of itself, and
  // other nodes are removed through Director.
  void gone() const {
    auto node = shown.lock();
    if (auto sprite = std::dynamic_pointer_cast<VuSprite>(node)) return sprite->dispose();
    Director::removeMovie(node);
  }
  Weak<Node> shown;
};
}  // namespace

// ---- timing ---------------------------------------------------------------------------------------------------------

struct Skill::Series : Object {
  Series(Scope& scope, int ms, int left, Callback<int> call)
      : scope(scope), ms(ms), left(left), call(std::move(call)) {}
  // Stops the old timer first, so that a call from resume() replaces it instead of adding a second
  // one. The count stays as it is, and a finished series gets no new timer.
  void wait() {
    scope.stop(on<&Series::tick>(this));
    if (left != 0) scope.every(ms, on<&Series::tick>(this));
  }
  // Sets the timer before the first call, because that call may stop the series. With ms = 100 and
  // left = 3, the calls come at 0, 100 and 200 ms and get 2, 1 and 0.
  void begin() {
    wait();
    tick();
  }
  // An endless series stays at -1 and passes that to each call. Otherwise the count drops first,
  // so the last call gets 0 and the timer has already stopped. The callback must come last: it may
  // stop or restart this series, and no member is read after it.
  void tick() {
    if (left == 0) return;
    if (left > 0 && --left == 0) scope.stop(on<&Series::tick>(this));
    call(left);
  }
  Scope& scope;
  int ms, left;
  Callback<int> call;
  bool keepsInterval = false;  // false: after a pause, the current interval starts again
};

// Drops an earlier series with the same callback, so two never run side by side. Negative counts
// other than ENDLESS become 0, which means no calls at all.
Skill::Series& Skill::addSeries(int ms, int times, const Callback<int>& call) {
  stop(call);
  return *series_.emplace_back(make<Series>(*scope_, ms, times == ENDLESS ? times : std::max(times, 0), call));
}

// The reference stays valid when series_ grows, because the list holds pointers to the series and
// not the series themselves.
void Skill::pulse(int ms, int times, const Callback<int>& call) {
  auto& series = addSeries(ms, times, call);
  series.keepsInterval = true;
  scope_->after(0, on<&Series::begin>(&series));
}

void Skill::repeat(int ms, int times, const Callback<int>& call) { addSeries(ms, times, call).wait(); }
// The first call happens inside begin() and may stop the series. The reference from refTo() keeps
// the object alive until begin() returns.
void Skill::volley(int ms, int times, const Callback<int>& call) { refTo(&addSeries(ms, times, call))->begin(); }

void Skill::later(int ms, const Callback<>& call) { ms > 0 ? unpaused_->after(ms, call) : call(); }

// Looks in both scopes and in the list, since the caller needn't know which function started the
// call.
void Skill::stop(const CallbackName& call) {
  scope_->stop(call);
  unpaused_->stop(call);
  // Removing a series from the list destroys it, which ends its calls.
  std::erase_if(series_, [&](auto& series) { return series->call.is(call); });
}

void Skill::listen(BattleMon* unit, const char* event, const Dispatcher::Listener& call) {
  unit->addEventListener(event, call);
  listeners_.emplace_back(unit, event, call);
}

void Skill::pause() { scope_->pause(); }

// For example, a repeat() of 1000 ms that was paused after 900 ms waits the full 1000 ms again. A
// pulse() is left to the scope and only waits for the rest.
void Skill::resume() {
  scope_->resume();
  for (auto& series : series_)
    if (!series->keepsInterval) series->wait();
}

// Ends all timed calls first, so none of them can run on a skill that is half cleared. The lists
// are emptied before their loops, so a repeated call finds nothing left to undo. Kept nodes that
// have no parent have already been removed and need no fade.
void Skill::dispose() {
  series_.clear();
  scope_->end();
  unpaused_->end();
  for (auto& [unit, event, call] : std::exchange(listeners_, {})) unit->removeEventListener(event, call);
  restore();
  for (auto& one : std::exchange(kept_, {}))
    if (auto shown = one.lock(); shown && shown->parent()) fadeAway(shown, LAST_FADE);
}

// ---- finding units --------------------------------------------------------------------------------------------------

bool Skill::hasSkinOrType(int skinOrType) const { return mon->vo->skin == skinOrType || mon->vo->type == skinOrType; }

Mons Skill::allies() const { return ground().findMonsByTeam(mon->team()); }
Mons Skill::enemies() const { return ground().findMonsByExcept(mon->team()); }
Mons Skill::enemiesIn(const Rect& box) const { return ground().findMonsByArea(box, mon->team()); }

Mons Skill::enemiesNear(const BattleMon* unit, double w, double h, bool itselfToo) const {
  return ground().findMonsByMonNear(unit, w, h, mon->team(), !itselfToo);
}

// Facing left (1), smaller x is ahead. An enemy at exactly the caster's x counts as ahead only
// when the caster faces right.
Mons Skill::enemiesAhead() const {
  return only(enemies(), [&](BattleMon* enemy) { return (enemy->x < mon->x) == (facing() == 1); });
}

// The box begins at the caster and extends ahead. At x = 300, facing left with w = 100, its middle
// is 250 and it covers 200 to 300.
Rect Skill::boxAhead(double w, double h) const { return boxAround({mon->x - facing() * w / 2, mon->y}, w, h); }
Rect Skill::boxAround(Point middle, double w, double h) { return {middle.x - w / 2, middle.y - h / 2, w, h}; }

Mons Skill::someOf(const Mons& units, int most) {
  auto some = Random::randomArr(units);
  // Asking for 5 of 3 units gives all 3, and a negative number gives none.
  some.resize(std::clamp(most, 0, int(some.size())));
  return some;
}

BattleMon* Skill::targetOrNearest() const { return mon->targetMon ? mon->targetMon : mon->findEnemy(); }

BattleMon* Skill::getHurtestMon(int cure, bool summonsLast) const {
  // Pairs compare their first part first, and false sorts before true. With cure = 50, an ally at
  // 100 of 200 comes before one at 5 of 40: the second has the smaller share but lacks only 35.
  auto need = [&](BattleMon* ally) {
    auto& its = *ally->monVo;
    bool second = its.hpMax - its.hp < cure || (summonsLast && its.summonUnit);
    return std::pair(second, its.hpPercent());
  };
  auto all = allies();
  return all.empty() ? nullptr : std::ranges::min(all, {}, need);
}

BattleMon* Skill::nearestFriendOf(const BattleMon* enemy) const {
  return ground().findNearestMon(enemy->place(), ANYWHERE, {.exceptTeam = mon->team(), .exceptMon = enemy});
}

bool Skill::byChance(double share) { return uniform() < share; }

// The two chances are drawn separately. One enemy gives 0.2; two or more give 1 - 0.8 * 0.6 =
// 0.52.
bool Skill::byCrowd(double w, double h) const {
  size_t near = enemiesNear(mon, w, h).size();
  return (byChance(0.2) && near >= 1) || (byChance(0.4) && near >= 2);
}

// Four calls in ten fail before any ally is checked. An ally that lacks exactly `cure` hit points
// isn't enough.
bool Skill::byNeed(double cure) const {
  return !byChance(0.4) && std::ranges::any_of(allies(), [&](BattleMon* ally) {
    return !ally->monVo->summonUnit && ally->monVo->hpMax - ally->hp() > toInt(cure);
  });
}

// ---- effects on units -----------------------------------------------------------------------------------------------

int Skill::hurt(BattleMon* unit, double amount, const Hurt& how) const {
  return unit->beHurt(DamageType::SKILL, mon, amount, how);
}

void Skill::shield(BattleMon* unit, double share, int ms) {
  flash(unit, 900, 0xFFFF99);
  unit->buff->buff_defdama(share, ms);
  unit->buff->addBuffMov("mov.BuffDef", "def", ms, {.fps = 24, .offset = {0, 10}});
}

void Skill::stun(BattleMon* unit, int ms, StunLook look) {
  unit->buff->buff_stun(ms);
  unit->buff->addStandardMov("stun", look, ms);
}

void Skill::taunt(BattleMon* unit, BattleMon* toward, int ms) {
  unit->showFace(Face::NOTE);
  unit->targetMon = toward;
  unit->buff->buff_bosou(ms);
  unit->buff->addBuffMov("mov.BuffBosou", "bosou", ms,
                         {.scale = 1, .offset = {unit->monMov->width() * 0.16, -unit->cacheHeight * 0.22}});
  unit->addMovByClassInGround("mov.skill17starteffect", {.scale = 1.7, .fps = 24});
}

// Looks for the friend before it changes anything, so an enemy without one keeps its movement and
// target.
bool Skill::turnOnFriend(BattleMon* enemy) const {
  auto itsFriend = nearestFriendOf(enemy);
  if (!itsFriend) return false;
  enemy->stopTargetMove();
  enemy->targetMon = itsFriend;
  return true;
}

// Uses the same buff as taunt() but sets no target, so one chosen by turnOnFriend() stays in
// place.
void Skill::enrage(BattleMon* unit, int ms) {
  unit->buff->buff_bosou(ms);
  unit->buff->addBuffMov("mov.BuffInsane", "bosou", ms, {.scale = 1, .fps = 24, .offset = {0, -50}});
  movieOn(unit, "mov.BuffBlood", {.scale = 1.5, .fps = 24});
}

Ref<BulletView> Skill::shoot(BattleMon* target, const std::string& attackId, double amount, const Shot& how) const {
  auto bullet = make<BulletView>();
  bullet->init(target, how.from ? how.from : mon, AttackType::getAttack(attackId), toInt(amount), how.pow);
  bullet->skillBullet = how.skillBullet;
  bullet->virtualBullet = how.virtualBullet;
  bullet->force_crit = how.force_crit;
  bullet->onHit = how.onHit;
  // The bullet enters the field last, when its flags and onHit are set.
  ground().addBullet(bullet);
  return bullet;
}

void Skill::sendCure(BattleMon* from, BattleMon* to, const std::string& attackId, double amount) const {
  auto bullet = make<BulletCureView>();
  bullet->init(to, from, AttackType::getAttack(attackId), toInt(amount));
  ground().addBullet(bullet);
}

void Skill::dodgeBullets() const {
  for (auto& bullet : ground().bullets)
    if (bullet->target() == mon) bullet->lostTarget();
}

void Skill::dash(BattleMon* unit, Point toward, double speed) {
  unit->engine->setRotationSpeed(speed, Angler::getP2P(toward.x, toward.y, unit->x, unit->y));
}

// The caller owns `struck` and must pass the same list in each frame, and an empty one for a new
// movement. The hits are credited to `mover`, not to the caster.
bool Skill::crash(BattleMon* mover, Mons& struck, double amount) const {
  auto& engine = *mover->engine;
  // Ends the movement of an immovable unit, which would otherwise keep its speed forever.
  if (mover->dead() || mover->monVo->moveImmune) return false;
  // Each axis is checked alone: speeds of 2 and 2 end the movement, 2.5 and 0 don't.
  if (std::abs(engine.speedX) <= 2 && std::abs(engine.speedY) <= 2) return false;
  for (auto enemy : enemiesNear(mover, 80, 80)) {
    if (holds(struck, enemy)) continue;
    struck.push_back(enemy);
    // Slows once per enemy, also within one frame: two enemies take a speed of 10 to 9 and then to
    // 8.1.
    engine.speedX *= 0.9, engine.speedY *= 0.9;
    movieAt(enemy, "mov.hit1", {.scale = 2, .fps = 24, .rotation = turn(0, 359)});
    sound("hit_punch");
    enemy->beHurt(DamageType::SKILL, mover, amount, {.isCrit = true, .pow = 25});
  }
  return true;
}

// With most = 1, the old entries are dropped first, so the single entry moves to the end of the
// list. With 3, each call adds one entry until there are three.
void Skill::arm(int most) {
  if (most == 1) disarm();
  if (std::ranges::count(mon->skilling, this) < most) mon->skilling.push_back(this);
}

void Skill::armStrike(int most) {
  // sinceArmed() accepts only bullets with a later time than this, so shots already in flight
  // don't count as the armed strike.
  armedAt_ = ground().now();
  arm(most);
  readyStrike();
}

// ---- movies, sounds and flashes -------------------------------------------------------------------------------------

Ref<BitMovieClip> Skill::movieOn(BattleMon* unit, const std::string& name, const Movie& look) {
  return unit->addMovByClass(name, look);
}

Ref<BitMovieClip> Skill::movieAt(BattleMon* unit, const std::string& name, const Movie& look) const {
  return unit->addMovByClassInGround(name, look);
}

Ref<BitMovieClip> Skill::movieAt(Point place, const std::string& name, const Movie& look) const {
  return ground().addMovInGround(name, place, look);
}

Ref<BitMovieClip> Skill::picture(Point place, const std::string& name, const Movie& look) {
  auto shown = movieAt(place, name, look);
  // A movie from movieAt() disappears after its loops. This lets the picture play on until it is
  // disposed of.
  Director::removeOnce(shown);
  keep(shown);
  return shown;
}

void Skill::keep(const Ref<Node>& shown) {
  // The list holds weak references. Dropping the expired ones here keeps it short over many casts.
  std::erase_if(kept_, [](auto& one) { return one.expired(); });
  kept_.push_back(shown);
}

// Accepts null, so a skill can pass a node that it may not have created yet.
void Skill::fadeAway(const Ref<Node>& shown, double inSeconds, double delay) {
  if (!shown) return;
  auto leaving = make<Leaving>(shown);
  tween(shown, inSeconds, {To::alpha(0)}, {.delay = delay, .onComplete = on<&Leaving::gone>(leaving.get()).kept()});
}

void Skill::growIn(const Ref<Node>& shown, double fromScale, double inSeconds) {
  // With `from`, the tween starts at fromScale and ends at the node's present scale, so set that
  // scale before the call.
  tween(shown, inSeconds, {To::scaleX(fromScale), To::scaleY(fromScale)}, {.from = true});
}

void Skill::sound(const std::string& name, double volume) const {
  ground().playSound(GameSound::soundName(name), volume);
}

void Skill::flash(const Ref<Node>& shown, int ms, uint32_t colour, double amount) {
  make<FlashEffect>(ms, colour, amount)->startEffect(shown);
}

void Skill::flash(BattleMon* unit, int ms, uint32_t colour, double amount) {
  flash(unit->container, ms, colour, amount);
}

void Skill::showHaste(BattleMon* unit, int ms) { unit->buff->addBuffMov("mov.BuffBlood", "blood", ms, {.scale = 1.4}); }

void Skill::showGleam() const {
  sound("skillStart");
  movieOn(
      mon, "mov.skill38",
      {.at = FEET, .scale = {2 * facing(), 2}, .fps = 30, .rotation = -50 * facing(), .offset = {130 * facing(), -80}});
}

void Skill::shake(BattleMon* unit, double dx) { make<ShakeEffect>(dx, 0)->startEffect(refTo(unit)); }
void Skill::shakeField(double dx, double dy) const { make<ShakeEffect>(dx, dy)->startEffect(refTo(&ground())); }
