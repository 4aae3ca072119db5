#pragma once
// The timed effects (buffs) on one unit, and the movies that show them. Times are in ms of the battle clock, so buffs
// don't expire during a pause. There is one buff of each kind. A new buff replaces the old one, but a stun is never
// shortened. Units that are immune to buffs ignore them all.
#include <map>
#include <optional>

#include "framework/drivers/cooldowner.h"
#include "monsters/movie.h"
#include "runtime/core/value.h"

class BattleMon;
class BitMovieClip;

struct BuffMovie {                  // plays as long as the buff lasts
  Movie::Place at = Movie::CENTER;  // or ABOVE, FEET
  double scale = 1.2;
  int fps = 30;
  Point offset = {};
  Movie::Layer layer = Movie::OVER;  // or UNDER
  bool stopMove = false;             // pauses the legs while it plays
  bool preCheck = true;              // false: also plays on immune units and during an entrance

  static BuffMovie of(const Value& record);  // missing fields become 0 or false, not the defaults above
};

struct HpsOptions {           // for hit points that change over time
  int loopTime = 1000;        // ms between ticks
  uint32_t color = 0xFF66FF;  // colour of the flash when a tick does damage
  bool realAtk = true;
  bool no2 = false;  // uses the second of two slots, which run at the same time
};

struct DeadBoom {  // the explosion of a dying unit, which hurts enemies around it
  int atk = 0, pow = 3, length = 300;
};

class BattleMonBuff : public Object {
 public:
  explicit BattleMonBuff(BattleMon& unit) : mon_(unit) {}

  void buff_atk(double num, double time) { set(atk_, num, time); }
  void buff_def(double num, double time) { set(def_, num, time); }
  void buff_defdama(double share, double time) { set(defdama_, share, time); }  // reduces the damage taken by `share`
  void buff_powdef(double num, double time) { set(powdef_, num, time); }
  void buff_movespd(double num, double time) { set(movespd_, num, time); }
  void buff_atkspd(double share, double time) { set(atkspd_, share, time); }  // shortens the attack interval by `share`
  void buff_stun(double time);
  void buff_bosou(double time) { set(bosou_, 1, time); }  // confusion: no casts, no orders, no new target
  // Adds `num` hit points at each tick, beginning immediately. A negative `num` does damage.
  void buff_hps(double num, double time, const HpsOptions& how = {});

  int get_atk() const { return int(get(atk_)); }
  int get_def() const { return int(get(def_)); }
  double get_defdama() const { return get(defdama_); }
  int get_powdef() const { return int(get(powdef_)); }
  double get_movespd() const { return get(movespd_); }
  double get_atkspd() const { return get(atkspd_); }
  bool get_stun() const { return get(stun_) != 0; }
  bool get_bosou() const { return get(bosou_) != 0; }

  // Each function ends a buff immediately and fades out its movies.
  void stop_atk() { stop(atk_, {"atk"}); }
  void stop_def() { stop(def_, {"def", "stone"}); }
  void stop_defdama() { stop(defdama_, {"defdama"}); }
  void stop_powdef() { stop(powdef_, {"powdef"}); }
  void stop_movespd() { stop(movespd_, {"movespd"}); }
  void stop_atkspd() { stop(atkspd_, {"atkspd"}); }
  void stop_stun() { stop(stun_, {"stun", "ice"}); }
  void stop_bosou() { stop(bosou_, {"bosou"}); }
  void stop_hps();
  void stopAll();  // ends all buffs except powdef, movespd and hps

  // Start a buff from the record of a script or a skill: "buff" names the kind, with "num" and "time".
  // activityByObject() reads the description of the buff's movie from "mov". activityByObjectType2() chooses a standard
  // movie by "movType".
  void activityByObject(const Value& para);
  void activityByObjectType2(const Value& para);

  // Shows one movie of each type. If the type's movie is already playing, only its time is extended. Returns null if
  // the unit is dead or can't have the movie now.
  Ref<BitMovieClip> addBuffMov(const std::string& mov, const std::string& type, double time,
                               const BuffMovie& look = {});
  // Adds the standard movie for a buff of this kind. A movType of 0 means no movie.
  void addStandardMov(const std::string& kind, int movType, double time);
  // Calls buff_hps() with the standard flash colour and movie for this kind of damage.
  enum HpsLook { PLAIN, POISON, FIRE = 3, PLAGUE };
  void standardHps(double num, double time, int movType = PLAIN, bool realAtk = false, int loopTime = 1000);
  void addStunMovByType(int stunType, double time);  // stunType of equipment: 1 stars, 2 ice
  void removeBuffMov(const std::string& type, bool fade = true);
  void removeAllBuffMov();

  std::optional<DeadBoom> deadBoom;

  // Called by the unit.
  void checkBuffMov();
  void checkActiveBuff();
  void dead();

 private:
  struct Timed {
    double value = 0, end = 0;
  };
  struct OverTime : Timed {
    uint32_t color = 0;
    bool realAtk = true;
    std::optional<Cooldowner> timer;
  };
  struct Shown {
    Ref<BitMovieClip> bmc;
    double end;
    bool stopMove;
  };
  int now() const;
  bool immune() const;
  void set(Timed& kind, double value, double time);
  double get(const Timed& kind) const { return kind.value != 0 && kind.end > now() ? kind.value : 0; }
  void stop(Timed& kind, std::initializer_list<const char*> movies);
  void setByName(const std::string& kind, double num, double time);

  BattleMon& mon_;
  Timed atk_, def_, defdama_, powdef_, movespd_, atkspd_, stun_, bosou_;
  OverTime hps_[2];
  std::map<std::string, Shown> buffMovies_;
};
