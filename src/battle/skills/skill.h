#pragma once
// The base class of all skills. It has functions to find units, to affect them, to show effects and to time them. A
// skill's file includes this header or that of its family, and registers its ids at the end:
//   const bool known22 = Skills::add<Skill22BuffAtk>(22);
// docs/battles.md walks through an example. Amounts are truncated to whole numbers when they are applied. Times are in
// ms unless noted.
#include "battle/field/battle_ground.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/bullet_view.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/scope.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/makers.h"
#include "framework/maths/random.h"
#include "game/model/numbers.h"
#include "game/tables/named_rows.h"
#include "monsters/mon_mov.h"
#include "monsters/movie.h"
#include "runtime/core/lists.h"
#include "runtime/time/tween.h"

using Skills = Makers<BaseSkill, int>;

struct Shot {
  BattleMon* from = nullptr;  // the unit that shoots and gets the credit for the hit; null: the caster
  double pow = -1;
  bool skillBullet = false, virtualBullet = false, force_crit = false;  // explained in bullet_view.h
  Callback<BattleMon*> onHit = {};
};

class Skill : public BaseSkill {
 public:
  void pause() override;
  void resume() override;
  // Stops the skill's timers, undoes its changes, and fades out the nodes that were passed to keep().
  void dispose() override;

 protected:
  using enum Movie::Place;
  using enum Movie::Layer;
  static constexpr int ENDLESS = -1;
  enum StunLook { UNSEEN, STARS, ICE, BUBBLE };

  BattleGround& ground() const { return mon->ground; }
  double attack() const { return mon->all_atk(); }
  double facing() const { return mon->curFaceto(); }  // 1: faces left. −facing() points ahead
  bool hasSkinOrType(int skinOrType) const;
  double distanceTo(Point place) const { return std::hypot(place.x - mon->x, place.y - mon->y); }

  // The skill's numbers.
  const Value& para() const { return table().para; }
  double para(const char* key) const { return para()[key].num(); }
  int whole(const char* key) const { return para()[key].whole(); }
  int seconds(const char* key) const { return toInt(para(key) * 1000); }  // converts a number of seconds to ms

  // Finding units. The results are living units, in the order of the field. Units on the edge of a box are left out.
  Mons allies() const;  // including the caster
  Mons enemies() const;
  Mons enemiesIn(const Rect& box) const;
  // `w` is the distance to each side of the unit, `h` the distance above and below it.
  Mons enemiesNear(const BattleMon* unit, double w, double h, bool itselfToo = false) const;
  Mons enemiesAhead() const;                // at any distance
  Rect boxAhead(double w, double h) const;  // `w` and `h` are the full size of the box, also in boxAround()
  static Rect boxAround(Point middle, double w, double h);
  static Mons someOf(const Mons& units, int most);  // returns at most `most` of the units, chosen at random
  BattleMon* targetOrNearest() const;               // null if there are no enemies
  // The ally with the smallest share of its hit points. Allies that lack at least `cure` hit points come first. If
  // `summonsLast` is true, summoned allies come last.
  BattleMon* getHurtestMon(int cure, bool summonsLast = true) const;
  BattleMon* nearestFriendOf(const BattleMon* enemy) const;  // for turning `enemy` against its own side

  // Conditions for skillAi().
  static bool byChance(double share);
  // Decides by chance. Returns true in one of five calls if one enemy is in this range, and in every second call if
  // there are more.
  bool byCrowd(double w, double h) const;
  // Usually true if an ally has lost more than `cure` hit points. Summoned allies don't count.
  bool byNeed(double cure) const;
  bool hasLivingTarget() const { return mon->targetMon && !mon->targetMon->dead(); }

  // Effects on units.

  // Hurts the unit and returns the damage. Unlike an attack, this function doesn't call the hooks of skills.
  int hurt(BattleMon* unit, double amount, const Hurt& how = {}) const;
  static void heal(BattleMon* unit, double amount) { unit->beCure(DamageType::SKILL, amount); }
  static void shield(BattleMon* unit, double share, int ms);  // reduces the damage that the unit takes by `share`
  static void stun(BattleMon* unit, int ms, StunLook look = STARS);
  static void taunt(BattleMon* unit, BattleMon* toward, int ms);  // the unit attacks only `toward`
  // Makes the enemy attack its nearest ally. Returns false if the enemy has no allies.
  bool turnOnFriend(BattleMon* enemy) const;
  static void enrage(BattleMon* unit, int ms);  // the unit keeps its target, even if that is an ally
  Ref<BulletView> shoot(BattleMon* target, const std::string& attackId, double amount, const Shot& how = {}) const;
  void sendCure(BattleMon* from, BattleMon* to, const std::string& attackId, double amount) const;
  void dodgeBullets() const;  // makes the bullets miss that are flying at the caster
  static void dash(BattleMon* unit, Point toward, double speed);
  // Performs one frame of a charge or a flight. Hurts each enemy in the way once, which slows `mover`. Returns false
  // once the movement has ended.
  bool crash(BattleMon* mover, Mons& struck, double amount) const;
  void refund() const {
    mon->teamVo->ap += cost();
    ground().notifyHud(&BattleHud::updateApInfo);
  }
  // Changes to the caster, which last until restore() or the end of the skill.
  void change(Trait trait, const Value& value) { mon->changes.set(this, trait, value); }
  void restore(Trait trait) { mon->changes.drop(this, trait); }
  void restore() { mon->changes.drop(this); }

  // Hooks on the caster's attacks.
  void arm(int most = 1);        // adds up to `most` entries to the caster's `skilling`; the hooks run once per entry
  void armStrike(int most = 1);  // like arm(); also sets the time for sinceArmed(), and makes an attack ready
  void readyStrike() const { mon->cd_atk.quickCooldown(); }
  void disarm() { std::erase(mon->skilling, this); }
  bool sinceArmed(const BulletView* bullet) const { return !bullet || bullet->atime > armedAt_; }

  // Timing. All of these pause with the field, except later(), and end with the skill. Caller::delayCall and tweens do
  // neither.
  Scope& scope() const { return *scope_; }  // provides after() and eachFrame()
  // Series of calls. Each call gets the number of calls still to come. Starting a series again with the same callback
  // restarts it.
  void pulse(int ms, int times, const Callback<int>& call);  // the first call is in the next frame
  // The first call is after one interval. A pause restarts the interval.
  void repeat(int ms, int times, const Callback<int>& call);
  void volley(int ms, int times, const Callback<int>& call);  // like repeat(), but the first call is immediate
  void later(int ms, const Callback<>& call);  // the time also passes in pauses; if `ms` is 0, calls immediately
  void stop(const CallbackName& call);         // stops calls that were started with the functions above or with scope()
  // Listens to an event of a unit until the skill ends. With the unit's own addEventListener(), the listener would
  // outlast the caster.
  void listen(BattleMon* unit, const char* event, const Dispatcher::Listener& call);

  // Movies, sounds and flashes. Movies play `loop` times and disappear. A picture plays until it is disposed of.

  // The movie moves with the unit.
  static Ref<BitMovieClip> movieOn(BattleMon* unit, const std::string& name, const Movie& look = {});
  Ref<BitMovieClip> movieAt(BattleMon* unit, const std::string& name, const Movie& look = {}) const;
  Ref<BitMovieClip> movieAt(Point place, const std::string& name, const Movie& look = {}) const;
  Ref<BitMovieClip> picture(Point place, const std::string& name, const Movie& look = {});  // also calls keep()
  void keep(const Ref<Node>& shown);  // fades the node out when the skill ends, unless it has been removed before
  // Fades the node out and then removes it.
  static void fadeAway(const Ref<Node>& shown, double inSeconds, double delay = 0);
  static void growIn(const Ref<Node>& shown, double fromScale, double inSeconds);
  static double turn(int from, int to) { return Random::integer(from, to); }  // a random angle in degrees
  void pose(int ms, bool skillFrame = false) const { mon->monMov->statusAttack(ms, skillFrame); }
  void sound(const std::string& name, double volume = 1) const;  // for example "skill_cure"
  static void flash(const Ref<Node>& shown, int ms, uint32_t colour, double amount = 1);
  static void flash(BattleMon* unit, int ms, uint32_t colour, double amount = 1);  // flashes the unit's body
  static void showHaste(BattleMon* unit, int ms);
  void showGleam() const;  // plays a gleam on the caster, before the heavy attack of a combo
  static void shake(BattleMon* unit, double dx = 7);
  void shakeField(double dx = 10, double dy = 0) const;

 private:
  struct Series;
  Series& addSeries(int ms, int times, const Callback<int>& call);
  Ref<Scope> scope_ = make<Scope>(), unpaused_ = make<Scope>();
  std::vector<Ref<Series>> series_;
  std::vector<Weak<Node>> kept_;
  std::vector<std::tuple<BattleMon*, const char*, Dispatcher::Listener>> listeners_;
  int armedAt_ = 0;
};
