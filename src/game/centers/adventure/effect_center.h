#pragma once
// Shows a burst of light above all panels when the player has won or improved something.

class EffectCenter {
 public:
  static void open_effect(double x, double y, double scale = 1.5);  // in the stage's coordinates
};
