#pragma once
// A basic attack: how it looks and sounds, and how its bullet flies. The damage is calculated elsewhere. Each fighter
// and each bullet of a skill needs an object of its own (AttackType::getAttack), because some attacks alternate between
// two looks.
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
  bool shotter;  // true if the attack fires a bullet
  std::string movie_hit, movie_bullet;
  std::string type_action, type_rocket;  // values of HitActionType and of RocketType
  int spd_bullet;                        // pixels a frame
  double bulletScale;                    // 0: the bullet has the size of its drawing
  int back;                              // speed of the attacker's recoil
  Ease::Curve ease;                      // of the bullet's movement over the ground

  const Value& table() const;  // the attack's row in the table monster_setting
  std::string attackname() const { return table()["name"].text(); }
  // Sounds are paths, or empty; delays are ms.
  std::string sound_start_snd() const;
  int sound_start_delay() const { return table()["sound_start"]["delay"].whole(); }
  double sound_start_volume() const { return table()["sound_start"]["volume"].num(1); }
  std::string sound_hit_snd() const;
  int sound_hit_delay() const { return table()["sound_hit"]["delay"].whole(); }
  double sound_hit_volume() const { return table()["sound_hit"]["volume"].num(1); }

  // Random offsets, different at each call: of the point that the bullet aims at, relative to the target, and of the
  // point where it starts, ahead of the attacker and downwards.
  int targetFloatX() const;
  int targetFloatY() const;
  int shooterFloatX();
  int shooterFloatY() const;
  double shadowScale() const;

  void addStartAttackMov(Fighter& mon, const MonView& target) const;  // call it when the motion of the attack starts
  // Returns the movie for a hit on the target. Its position is relative to the target's feet.
  Ref<BitMovieClip> getHitMv(const MonView& target, const MonView& hitter);
  // Plays the movie of getHitMv() once, on `field`, which must be the target's parent. A few attacks play it under the
  // target's body.
  void playHitMv(MonView& target, const MonView& hitter, Container& field);
  std::vector<std::string> movies() const;  // all movies of this attack, so that they can be cached before a battle

 private:
  const AttackRow& row_;
  int hits_ = 0, shots_ = 0;
};

struct AttackType {
  static constexpr const char *JUMP_HITTER = "1", *HORI_HITTER = "2", *DOWN_HITTER = "3", *LEAF_SHOOTER = "4",
                              *CLAW_HITTER = "5", *WATERSLIME_SHOOTER = "6", *FIRESLIME_SHOOTER = "7";
  // Returns a new attack for a number of the catalogue. "109a" is 109 with faster bullets. An unknown id gets attack 1.
  static Ref<BaseAttack> getAttack(const std::string& id);
  static bool isShooter(int montype, int mode = 2);
};
