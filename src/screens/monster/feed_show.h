#pragma once
// Plays the result of feeding on the detail screen. The screen shows a copy of the monster from before the feeding. The
// copy's breakthrough, and then its level, rise step by step to the current values.
#include <string>

#include "runtime/core/callback.h"

class BitMovieClip;
class MonsterViewPanel;
class MonsterVo;
class Scope;

std::string expText(const MonsterVo& mon);    // "120/300": the experience within the current level
std::string tpExpText(const MonsterVo& mon);  // "3/10": the experience for the next breakthrough, or "MAX"

class FeedShow : public Object {
 public:
  explicit FeedShow(MonsterViewPanel& panel);
  Ref<MonsterVo> showmon;  // the copy of the monster; null if no animation plays

  // `shown` is called only if the animation isn't interrupted.
  void start(const Ref<MonsterVo>& before, const Callback<>& shown);
  void stopExpBuff();

 private:
  void breakthroughStep();
  void levelStage();
  void levelUp();
  void hideMovie();
  void end();
  void shake(double least, double most);
  MonsterViewPanel& panel_;  // the owner of this object
  Ref<Scope> steps_;
  Ref<BitMovieClip> levelUpMovie_;
  Callback<> shown_;
};
