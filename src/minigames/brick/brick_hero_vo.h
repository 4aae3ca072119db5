#pragma once
// A hero of the brick game: its row in the table with the player's upgrades. The object stores only the hero's type and
// reads all other values at each call, so that purchases take effect everywhere at once.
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

  // buy() and raise() subtract the price. If the player can't pay, they change nothing and return false.
  bool unlock() const { return saved().unlock; }
  int money() const { return data()["money"].whole(); }  // the price of unlocking the hero
  bool canBuy() const;
  bool buy();
  int levelCost(BrickStat stat) const;
  bool canRaise(BrickStat stat) const;
  bool raise(BrickStat stat);

 private:
  const Value& data() const;
  BrickMasterVo::Hero& saved() const;
};
