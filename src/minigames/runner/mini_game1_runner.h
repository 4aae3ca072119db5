#pragma once
// The runner game: three hens run side by side, and a tap on a lane makes its hen jump. The game ends when an obstacle
// touches a hen. The score is the distance in metres.
#include "minigames/frame/arcade_game.h"
#include "minigames/runner/mini_game1_jump_man.h"

class BitMovieClip;
struct MiniGame1GroundUI;

class MiniGame1Block : public VuSprite {
 public:
  MiniGame1Block(int team, int level) : team(team), level_(level) {}
  const int team;  // its lane, from 0

  void start();  // crosses the screen from the right, and then removes itself from its lane
  void stop();
  Rect area() const;  // the part of the field in which the obstacle hits a hen

 private:
  int level_;
  Ref<BitMovieClip> mc_;
  Rect size_;  // the size of the movie's first frame; its later movements don't count
};

class MiniGame1_Runner : public ArcadeGame {
 public:
  static constexpr int LANES = 3, GOAL = 1800;  // metres
  MiniGame1_Runner();
  std::vector<Ref<MiniGame1JumpMan>> men;  // one hen per lane
  std::vector<Ref<MiniGame1Block>> blocks;

 protected:
  void created() override;
  void realStart() override;
  void touchDown(Point at) override;

 private:
  void sendWave();
  void addBlock(int lane);
  void addMetre();
  void step();
  void crash(MiniGame1JumpMan& hitman);
  Ref<MiniGame1GroundUI> ui_;
  int waves_ = 0;
};
