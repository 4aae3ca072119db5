#pragma once
// The base of every skill, with the words that skills are written in: whom it finds, what it does to them, what it
// shows and when. A skill's file includes this or its family's header, and ends by entering its ids:
//   const bool known22 = Skills::add<Skill22BuffAtk>(22);
// docs/battles.md walks through one. Amounts are cut to whole numbers where they land; times are ms unless named.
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
  BattleMon* from = nullptr;  // none: the caster. The hit counts as this unit's.
  double pow = -1;
  bool skillBullet = false, virtualBullet = false, force_crit = false;  // see BulletView
  Callback<BattleMon*> onHit = {};
};

class Skill : public BaseSkill {
 public:
  void pause() override;
  void resume() override;
  void dispose() override;  // ends its timers, takes back its changes, and fades what it keeps

 protected:
  using enum Movie::Place;
  using enum Movie::Layer;
  static constexpr int ENDLESS = -1;
  enum StunLook { UNSEEN, STARS, ICE, BUBBLE };

  BattleGround& ground() const { return mon->ground; }
  double attack() const { return mon->all_atk(); }
  double facing() const { return mon->curFaceto(); }  // 1: left, so that ahead is −facing()
  bool wears(int skinOrType) const;
  double distanceTo(Point place) const { return std::hypot(place.x - mon->x, place.y - mon->y); }

  // Its numbers.
  const Value& para() const { return table().para; }
  double para(const char* key) const { return para()[key].num(); }
  int whole(const char* key) const { return para()[key].whole(); }
  int seconds(const char* key) const { return toInt(para(key) * 1000); }  // a number of seconds, as ms

  // Whom it finds: the living, in the order of the field. Boxes are open at their edges.
  Mons allies() const;  // with the caster
  Mons enemies() const;
  Mons enemiesIn(const Rect& box) const;
  // So far to each side of a unit, and so far above and below it.
  Mons enemiesNear(const BattleMon* unit, double w, double h, bool itselfToo = false) const;
  Mons enemiesAhead() const;                // however far
  Rect boxAhead(double w, double h) const;  // of that whole size, here and in the next
  static Rect boxAround(Point middle, double w, double h);
  static Mons someOf(const Mons& units, int most);                    // chosen at random
  BattleMon* targetOrNearest() const;                                 // none without enemies
  BattleMon* getHurtestMon(int cure, bool summonsLast = true) const;  // first of those who can take all of it
  BattleMon* nearestFriendOf(const BattleMon* enemy) const;           // for one that is turned on its own side

  // When the AI wants it.
  static bool byChance(double share);
  bool byCrowd(double w, double h) const;  // sometimes with one enemy that near, more often with two
  bool byNeed(double cure) const;          // mostly, while an ally that is no summon misses more than that
  bool hasLivingTarget() const { return mon->targetMon && !mon->targetMon->dead(); }

  // What it does.
  int hurt(BattleMon* unit, double amount, const Hurt& how = {}) const;  // the damage; no hook sees it
  static void heal(BattleMon* unit, double amount) { unit->beCure(DamageType::SKILL, amount); }
  static void shield(BattleMon* unit, double share, int ms);  // it takes so much less damage
  static void stun(BattleMon* unit, int ms, StunLook look = STARS);
  static void taunt(BattleMon* unit, BattleMon* toward, int ms);  // it goes for that one and thinks of nothing else
  bool turnOnFriend(BattleMon* enemy) const;    // it goes for the nearest of its own side; false when it has none
  static void madden(BattleMon* unit, int ms);  // it keeps to its target, friend or not
  Ref<BulletView> shoot(BattleMon* target, const std::string& attackId, double amount, const Shot& how = {}) const;
  void sendCure(BattleMon* from, BattleMon* to, const std::string& attackId, double amount) const;
  void dodgeBullets() const;  // those on their way to the caster fall short
  static void dash(BattleMon* unit, Point toward, double speed);
  // One frame of a charge or a flight: enemies in the way are hurt, once each, and slow it. False once it has ended.
  bool crash(BattleMon* mover, Mons& struck, double amount) const;
  void refund() const {
    mon->teamVo->ap += cost();
    ground().tell(&BattleHud::updateApInfo);
  }
  // Of the caster, until restore() or the skill's end.
  void change(Trait trait, const Value& value) { mon->changes.set(this, trait, value); }
  void restore(Trait trait) { mon->changes.drop(this, trait); }
  void restore() { mon->changes.drop(this); }

  // Riding on the caster's blows.
  void arm(int most = 1);        // each time it stands in the list, its hooks run
  void armStrike(int most = 1);  // the same, from now on, and the next blow comes at once
  void readyStrike() const { mon->cd_atk.quickCooldown(); }
  void disarm() { std::erase(mon->skilling, this); }
  bool sinceArmed(const BulletView* bullet) const { return !bullet || bullet->atime > armedAt_; }

  // When. All of these stand still in a pause and end with the skill; Caller::delayCall and tweens do neither.
  Scope& scope() const { return *scope_; }  // after(), eachFrame()
  // Calls in a row, each told how many are still to come; asking again for the same call starts it anew.
  void pulse(int ms, int times, const Callback<int>& call);   // from the next frame on
  void repeat(int ms, int times, const Callback<int>& call);  // the first after one wait; a pause begins a wait anew
  void volley(int ms, int times, const Callback<int>& call);  // like repeat(), but the first inside this call
  void later(int ms, const Callback<>& call);                 // this one alone runs on in a pause; 0: inside this call
  void stop(const CallbackName& call);                        // one of these, or of scope()
  // To an event of a unit, until the skill ends; the unit's own addEventListener() would go on without the caster.
  void listen(BattleMon* unit, const char* event, const Dispatcher::Listener& call);

  // What it shows. Movies play `loop` times and go; a picture plays until it is disposed of.
  static Ref<BitMovieClip> movieOn(BattleMon* unit, const std::string& name, const Movie& look = {});  // moves with it
  Ref<BitMovieClip> movieAt(BattleMon* unit, const std::string& name, const Movie& look = {}) const;
  Ref<BitMovieClip> movieAt(Point place, const std::string& name, const Movie& look = {}) const;
  Ref<BitMovieClip> picture(Point place, const std::string& name, const Movie& look = {});  // and keeps it
  void keep(const Ref<Node>& shown);  // if it is still there at the skill's end, it fades
  static void fadeAway(const Ref<Node>& shown, double inSeconds, double delay = 0);  // and is gone
  static void growIn(const Ref<Node>& shown, double fromScale, double inSeconds);
  static double turn(int from, int to) { return Random::integer(from, to); }  // degrees, at random
  void pose(int ms, bool skillFrame = false) const { mon->monMov->statusAttack(ms, skillFrame); }
  void sound(const std::string& name, double volume = 1) const;  // "skill_cure"
  static void flash(const Ref<Node>& shown, int ms, uint32_t colour, double amount = 1);
  static void flash(BattleMon* unit, int ms, uint32_t colour, double amount = 1);  // its body
  static void showHaste(BattleMon* unit, int ms);
  void showGleam() const;  // before the heavy blow of a combo
  static void shake(BattleMon* unit, double dx = 7);
  void shakeField(double dx = 10, double dy = 0) const;

 private:
  struct Series;
  Series& addSeries(int ms, int times, const Callback<int>& call);
  Ref<Scope> scope_ = make<Scope>(), unpaused_ = make<Scope>();
  std::vector<Ref<Series>> series_;
  std::vector<Weak<Node>> kept_;
  std::vector<std::tuple<BattleMon*, const char*, Dispatcher::Listener>> heard_;
  int armedAt_ = 0;
};
