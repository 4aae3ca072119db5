#pragma once
// A gate. Below 1 its value is the chance to pass; from 1 on it is how many calls are refused after each that passes.

struct Jumper {
  explicit Jumper(double value) : value(value), curValue(value), random_(value < 1) {}
  bool jump();
  double value, curValue;  // curValue: calls since the last one that passed

 private:
  bool random_;
};
