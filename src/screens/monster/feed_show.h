#pragma once
// Plays the result of a feed on the detail screen: a copy of the monster as it was climbs step by step to what it is
// now, first in breakthrough, then in level.
#include <string>

#include "runtime/core/callback.h"

class BitMovieClip;
class MonsterViewPanel;
class MonsterVo;
class Scope;

std::string expText(const MonsterVo& mon);    // "120/300" within its level
std::string tpExpText(const MonsterVo& mon);  // the same of its breakthrough, or "MAX"

class FeedShow : public Object {
 public:
  explicit FeedShow(MonsterViewPanel& panel);
  Ref<MonsterVo> showmon;  // the copy; null while nothing plays

  void start(const Ref<MonsterVo>& before, const Callback<>& shown);  // `shown`: only when it has played to its end
  void stopExpBuff();

 private:
  void breakthroughStep();
  void levelStage();
  void levelUp();
  void hideMovie();
  void end();
  void shake(double least, double most);
  MonsterViewPanel& panel_;  // which owns this
  Ref<Scope> steps_;
  Ref<BitMovieClip> levelUpMovie_;
  Callback<> shown_;
};
