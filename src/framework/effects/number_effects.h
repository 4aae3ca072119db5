#pragma once
// Effects that count the number in a text field up or down.
#include "framework/drivers/jumper.h"
#include "framework/effects/base_effect.h"
#include "runtime/time/tween.h"

class TextField;

class JumpToNumEffect : public BaseEffect {  // counts from the number in the text field to another one
 public:
  JumpToNumEffect(int timeMs, double end, int fix = 0);
  int time;  // ms
  double end, start = 0;
  int fix;  // decimal places
  Ref<TextField> text() const;
  Ref<Tween> t;
  void stopEffect() override;  // the text stays as it is, and the callback isn't called

 protected:
  void doEffect() override;

 private:
  void show();
  void ended();
};

class JumpNumEffect : public BaseEffect {  // counts from 0 to a number
 public:
  explicit JumpNumEffect(int number, double add = 0.02, int frameJump = 1);
  int number;
  double add;  // each step adds this share of the number
  int frameJump;
  Jumper jumper;
  double scale = 0;
  void stopEffect() override;

 protected:
  void doEffect() override;

 private:
  void step();
};
