#pragma once
// A simulated player of the brick game, for tests, tours and benchmarks. It looks at the field now and then, guesses
// where the ball will come down, and holds the keys that a person has.
#include <random>

#include "runtime/core/object.h"

class BrickGround;
class BrickMissile;

class BrickPlayer : public Object {
 public:
  struct Skill {
    int looksEvery;    // frames
    double misjudges;  // pixels, of a ball that is a second away
    bool plans;        // casts at once, and fetches bullets only while the ball leaves time
  };
  static constexpr Skill CHILD{20, 125, false}, EXPERT{3, 0, true};

  static void takeOver(BrickGround& ground, Skill skill, unsigned seed = 1);  // until the match ends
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
  double goal_ = 0, aim_ = 0;  // where it runs, and how far from the plank's middle it wants the ball
};
