/*
 * Maps numbers between ranges by way of a 0 to 1 scale: getAreaScale() produces it and
 * getScaleArea() applies it.
 */
#include "framework/maths/counter.h"

#include <cmath>

#include "framework/maths/random.h"

int Counter::countDictionary(const Value& dic) { return dic.map() ? int(dic.map()->size()) : 0; }
int Counter::randomOne() { return Random::direction(); }
double Counter::getScaleArea(double scale, double min, double max) { return min + scale * (max - min); }
double Counter::getAreaScale(double num, double areaMin, double areaMax) {
  return (num - areaMin) / (areaMax - areaMin);
}
double Counter::getAreaByArea(double getMin, double getMax, double areaMin, double areaMax, double areaNum,
                              bool keepInArea) {
  // 15 in 10…20 has the scale 0.5 and becomes 50 in 0…100. 25 becomes 150, or 100 with keepInArea,
  // which expects getMin ≤ getMax.
  double result = getScaleArea(getAreaScale(areaNum, areaMin, areaMax), getMin, getMax);
  if (keepInArea && result < getMin) return getMin;
  return keepInArea && result > getMax ? getMax : result;
}
double Counter::addValue(double targetValue, double value) {
  // Zero counts as positive: -5 and 2 give -7, 0 and 2 give 2.
  return (targetValue < 0 ? -1 : 1) * (std::abs(targetValue) + value);
}
