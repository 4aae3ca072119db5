#pragma once
// Formulas and texts with placeholders {name}, which stand for values of ParaCenter.
#include <string>

class MyMath {
 public:
  static double exp(std::string exp);  // throws std::invalid_argument for what is no formula
  static std::string checkStringVar(const std::string& exp);
};
