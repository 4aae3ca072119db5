#pragma once
// The timed effects on one unit, and the movies that show them. Times are ms of the battle clock, so none runs out in a
// pause. There is one buff of each kind: a new one takes the place of the old, only a stun never shortens another. A
// unit that is immune to buffs ignores them all.
#include <map>
#include <optional>

#include "framework/drivers/cooldowner.h"
#include "monsters/movie.h"
#include "runtime/core/value.h"

class BattleMon;
class BitMovieClip;

struct BuffMovie {                  // it plays for as long as the buff lasts
  Movie::Place at = Movie::CENTER;  // or ABOVE, FEET
  double scale = 1.2;
  int fps = 30;
  Point offset = {};
  Movie::Layer layer = Movie::OVER;  // or UNDER
  bool stopMove = false;             // holds the legs while it shows
  bool preCheck = true;              // false: also on the immune, and during an entrance

  static BuffMovie of(const Value& record);  // what the record lacks is 0 or false, not as above
};

struct HpsOptions {           // of hit points over time
  int loopTime = 1000;        // ms from tick to tick
  uint32_t color = 0xFF66FF;  // of the flash of one that hurts
  bool realAtk = true;
  bool no2 = false;  // the second of two that run side by side
};

struct DeadBoom {  // what a unit does to the enemies around it as it dies
  int atk = 0, pow = 3, length = 300;
};

class BattleMonBuff : public Object {
 public:
  explicit BattleMonBuff(BattleMon& unit) : mon_(unit) {}

  void buff_atk(double num, double time) { set(atk_, num, time); }
  void buff_def(double num, double time) { set(def_, num, time); }
  void buff_defdama(double share, double time) { set(defdama_, share, time); }  // of all damage, taken off
  void buff_powdef(double num, double time) { set(powdef_, num, time); }
  void buff_movespd(double num, double time) { set(movespd_, num, time); }
  void buff_atkspd(double share, double time) { set(atkspd_, share, time); }  // of the time between attacks, taken off
  void buff_stun(double time);
  void buff_bosou(double time) { set(bosou_, 1, time); }  // confusion: no casts, no orders, and it keeps its target
  void buff_hps(double num, double time, const HpsOptions& how = {});  // each tick, the first at once; below 0 it hurts

  int get_atk() const { return int(get(atk_)); }
  int get_def() const { return int(get(def_)); }
  double get_defdama() const { return get(defdama_); }
  int get_powdef() const { return int(get(powdef_)); }
  double get_movespd() const { return get(movespd_); }
  double get_atkspd() const { return get(atkspd_); }
  bool get_stun() const { return get(stun_) != 0; }
  bool get_bosou() const { return get(bosou_) != 0; }

  // Each ends now, and its movies fade.
  void stop_atk() { stop(atk_, {"atk"}); }
  void stop_def() { stop(def_, {"def", "stone"}); }
  void stop_defdama() { stop(defdama_, {"defdama"}); }
  void stop_powdef() { stop(powdef_, {"powdef"}); }
  void stop_movespd() { stop(movespd_, {"movespd"}); }
  void stop_atkspd() { stop(atkspd_, {"atkspd"}); }
  void stop_stun() { stop(stun_, {"stun", "ice"}); }
  void stop_bosou() { stop(bosou_, {"bosou"}); }
  void stop_hps();
  void stopAll();  // but for powdef, movespd and hps

  // Records of scripts and skills: "buff" names the kind, with "num" and "time". The first form describes its movie
  // under "mov"; the second picks one of the usual ones by "movType".
  void activityByObject(const Value& para);
  void activityByObjectType2(const Value& para);

  // One movie of each type: while one shows, only its time is lengthened. None when the unit refuses it.
  Ref<BitMovieClip> addBuffMov(const std::string& mov, const std::string& type, double time,
                               const BuffMovie& look = {});
  void addUsualMov(const std::string& kind, int movType, double time);  // of a buff of that kind; 0: none
  // buff_hps() with the flash and the movie of such a harm.
  enum HpsLook { PLAIN, POISON, FIRE = 3, PLAGUE };
  void usualHps(double num, double time, int movType = PLAIN, bool realAtk = false, int loopTime = 1000);
  void addStunMovByType(int stunType, double time);  // of equipment: 1 stars, 2 ice
  void removeBuffMov(const std::string& type, bool fade = true);
  void removeAllBuffMov();

  std::optional<DeadBoom> deadBoom;

  // For the unit.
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
