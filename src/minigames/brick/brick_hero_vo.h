#pragma once
// A hero of the brick game: its row of the table with the player's upgrades. It holds only its type and reads the rest
// anew each time, so what the shop sells shows everywhere at once.
#include "minigames/brick/brick_master_vo.h"

class BrickHeroVo : public Object {
 public:
  static constexpr int TOP_LEVEL = 9;
  explicit BrickHeroVo(int type) : type(type) {}
  const int type;

  std::string typeName() const;
  int skill() const { return data()["skill"].whole(); }
  double ball_spd() const { return data()["ballSpd"].num(); }

  int level(BrickStat stat) const { return saved().levels[stat]; }
  double bonus(BrickStat stat) const;
  double all(BrickStat stat) const { return data()[BRICK_STAT_KEYS[stat]].num() + bonus(stat); }
  int all_hp() const { return int(all(BRICK_HP)); }
  int all_def() const { return int(all(BRICK_DEF)); }
  int all_atk() const { return int(all(BRICK_ATK)); }
  double all_spd() const { return all(BRICK_SPD); }

  // Purchases. Each pays for itself, or does nothing and says so.
  bool unlock() const { return saved().unlock; }
  int money() const { return data()["money"].whole(); }  // the price of unlocking
  bool canBuy() const;
  bool buy();
  int levelCost(BrickStat stat) const;
  bool canRaise(BrickStat stat) const;
  bool raise(BrickStat stat);

 private:
  const Value& data() const;
  BrickMasterVo::Hero& saved() const;
};
