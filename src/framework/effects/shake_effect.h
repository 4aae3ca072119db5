#pragma once
#include "framework/effects/base_effect.h"

// Shakes an object. The shaking fades out, and the object ends at its original place.
class ShakeEffect : public BaseEffect {
 public:
  explicit ShakeEffect(double xd = 10, double yd = 0, double damping = 0.8);
  double xd, yd, damping;
  void stopEffect() override;

 protected:
  void doEffect() override;

 private:
  void tick();
  static void move(Node& node, double x, double y);
  void rest();
  double xf_ = 0, yf_ = 0, factor_ = 0;
  int step_ = 0;
};
