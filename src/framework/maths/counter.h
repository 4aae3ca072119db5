#pragma once
// Linear conversion between ranges, and small counts.
#include "runtime/core/value.h"

class Counter {
 public:
  static int countDictionary(const Value& dic);  // returns the number of keys in a map
  static int randomOne();                        // returns 1 or −1 at random
  static double getScaleArea(double scale, double min, double max);
  static double getAreaScale(double num, double areaMin, double areaMax);  // not finite for an empty range
  // Converts areaNum from the range areaMin…areaMax to the range getMin…getMax. `keepInArea` limits the result to
  // getMin…getMax.
  static double getAreaByArea(double getMin, double getMax, double areaMin, double areaMax, double areaNum,
                              bool keepInArea = false);
  static double addValue(double targetValue, double value);  // moves targetValue away from zero by `value`
};
