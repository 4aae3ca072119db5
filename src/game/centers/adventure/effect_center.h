#pragma once
// A burst of light above all panels, for something won or improved.

class EffectCenter {
 public:
  static void open_effect(double x, double y, double scale = 1.5);  // in the stage's coordinates
};
