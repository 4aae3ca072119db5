#pragma once
// Linear scales between two ranges, and small counts.
#include "runtime/core/value.h"

class Counter {
 public:
  static int countDictionary(const Value& dic);  // its keys
  static int randomOne();                        // 1 or −1
  static double getScaleArea(double scale, double min, double max);
  static double getAreaScale(double num, double areaMin, double areaMax);  // an empty range gives no finite number
  // areaNum carried over from its range to getMin…getMax; `keepInArea` holds the result there.
  static double getAreaByArea(double getMin, double getMax, double areaMin, double areaMax, double areaNum,
                              bool keepInArea = false);
  static double addValue(double targetValue, double value);  // away from zero
};
