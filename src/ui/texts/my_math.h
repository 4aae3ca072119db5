#pragma once
// Formulas, and texts with placeholders {name} for values of ParaCenter.
#include <string>

class MyMath {
 public:
  static double exp(std::string exp);  // throws std::invalid_argument if `exp` isn't a formula
  static std::string checkStringVar(const std::string& exp);
};
