#pragma once
// A basic attack: how a strike looks, sounds and travels, never how much it hurts. Each fighter and each bullet of a
// skill has its own, from AttackType::getAttack; some alternate from strike to strike.
#include "runtime/core/value.h"
#include "runtime/time/tween.h"

class BitMovieClip;
class Container;
class Fighter;
class MonView;
struct AttackRow;

class BaseAttack : public Object {
 public:
  BaseAttack(const AttackRow& row, std::string id);

  const std::string type;
  bool shotter;  // fires a bullet
  std::string movie_hit, movie_bullet;
  std::string type_action, type_rocket;  // HitActionType, RocketType
  int spd_bullet;                        // pixels a frame
  double bulletScale;                    // 0: as drawn
  int back;                              // the speed of its recoil
  Ease::Curve ease;                      // of the bullet's way over the ground

  const Value& table() const;  // its row of monster_setting
  std::string attackname() const { return table()["name"].text(); }
  // Sounds are paths, or empty; delays are ms.
  std::string sound_start_snd() const;
  int sound_start_delay() const { return table()["sound_start"]["delay"].whole(); }
  double sound_start_volume() const { return table()["sound_start"]["volume"].num(1); }
  std::string sound_hit_snd() const;
  int sound_hit_delay() const { return table()["sound_hit"]["delay"].whole(); }
  double sound_hit_volume() const { return table()["sound_hit"]["volume"].num(1); }

  // Drawn anew at each call: where a bullet aims beside its target, and where it starts, ahead of the shooter and down.
  int targetFloatX() const;
  int targetFloatY() const;
  int shooterFloatX();
  int shooterFloatY() const;
  double shadowScale() const;

  void addStartAttackMov(Fighter& mon, const MonView& target) const;  // as the hit motion starts
  // The movie of a hit that has landed, placed from the target's feet.
  Ref<BitMovieClip> getHitMv(const MonView& target, const MonView& hitter);
  // Plays it once: on `field`, in which the target stands, or with some attacks under the target's own body.
  void playHitMv(MonView& target, const MonView& hitter, Container& field);
  std::vector<std::string> movies() const;  // all that it may show, to have their frames taken before a fight

 private:
  const AttackRow& row_;
  int hits_ = 0, shots_ = 0;
};

struct AttackType {
  static constexpr const char *JUMP_HITTER = "1", *HORI_HITTER = "2", *DOWN_HITTER = "3", *LEAF_SHOOTER = "4",
                              *CLAW_HITTER = "5", *WATERSLIME_SHOOTER = "6", *FIRESLIME_SHOOTER = "7";
  // A new one, by its number or, faster, "109a". Any other id strikes like "1".
  static Ref<BaseAttack> getAttack(const std::string& id);
  static bool isShooter(int montype, int mode = 2);
};
