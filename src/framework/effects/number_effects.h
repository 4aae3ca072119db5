#pragma once
// Numbers that count in a text field.
#include "framework/drivers/jumper.h"
#include "framework/effects/base_effect.h"
#include "runtime/time/tween.h"

class TextField;

class JumpToNumEffect : public BaseEffect {  // from the number that the text shows to another
 public:
  JumpToNumEffect(int timeMs, double end, int fix = 0);
  int time;  // ms
  double end, start = 0;
  int fix;  // decimals
  Ref<TextField> text() const;
  Ref<Tween> t;
  void stopEffect() override;  // the text stays, the callback isn't called

 protected:
  void doEffect() override;

 private:
  void show();
  void ended();
};

class JumpNumEffect : public BaseEffect {  // from 0 up, or down
 public:
  explicit JumpNumEffect(int number, double add = 0.02, int frameJump = 1);
  int number;
  double add;  // share of the number in a step
  int frameJump;
  Jumper jumper;
  double scale = 0;
  void stopEffect() override;

 protected:
  void doEffect() override;

 private:
  void step();
};
