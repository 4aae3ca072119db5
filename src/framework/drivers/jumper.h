#pragma once
// Lets only some calls pass. A value below 1 is the probability that a call passes. From 1 on, it is the number of
// calls that are refused after each one that passes.

struct Jumper {
  explicit Jumper(double value) : value(value), curValue(value), random_(value < 1) {}
  bool jump();
  double value, curValue;  // curValue: calls since the last one that passed

 private:
  bool random_;
};
