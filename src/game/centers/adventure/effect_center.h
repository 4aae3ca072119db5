#pragma once
// The burst of light that marks something won or risen, above all panels.

class EffectCenter {
 public:
  static void open_effect(double x, double y, double scale = 1.5);  // on the stage
};
