#pragma once
// A simulated player of the brick game, for tests, tours and benchmarks. It regularly estimates where the ball will
// come down, and presses the same keys as a person.
#include <random>

#include "runtime/core/object.h"

class BrickGround;
class BrickMissile;

class BrickPlayer : public Object {
 public:
  struct Skill {
    int looksEvery;    // frames between two estimates
    double misjudges;  // error in pixels for a ball that arrives in one second
    bool plans;        // uses skills at once, and collects bullets only if the ball leaves time for that
  };
  static constexpr Skill CHILD{20, 125, false}, EXPERT{3, 0, true};

  static void takeOver(BrickGround& ground, Skill skill, unsigned seed = 1);  // plays until the match ends
  BrickPlayer(BrickGround& ground, Skill skill, unsigned seed) : ground_(ground), skill_(skill), chance_(seed) {}

 private:
  struct Landing {
    double frames, x;
  };
  static Landing landing(const BrickMissile& thing);
  void play();
  void look();
  void fetchBullet(Landing ball);
  double noise(double size);

  BrickGround& ground_;
  Skill skill_;
  std::mt19937 chance_;
  // goal_: x position to which the player moves the plank. aim_: where the ball should hit, from the plank's middle.
  double goal_ = 0, aim_ = 0;
};
