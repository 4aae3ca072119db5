/*
 * Builds the description of a skill at a given level by replacing each {formula} in its text with
 * a number. desOf() cuts the formulas out, calculated() works them out from the parameters of that
 * level, and rounded() formats the result.
 */
#include "game/tables/skill_row.h"

#include <cmath>

namespace {
// Not finite when a name isn't known.
double calculated(std::string formula, const Value& para, int lv) {
  // With a sign in front, each term follows its operator. Terms apply strictly from left to right,
  // without precedence: 2+lv*3 gives 12 at level 2, not 8.
  if (!formula.starts_with('-')) formula.insert(0, "+");
  double result = 0;
  for (size_t at = 0, end; at < formula.size(); at = end) {
    end = std::min(formula.find_first_of("+-*/", at + 1), formula.size());
    auto term = formula.substr(at + 1, end - at - 1);
    double number = term == "lv" ? lv : para[term].num(Value(term).num(NAN));
    if (formula[at] == '+') result += number;
    if (formula[at] == '-') result -= number;
    if (formula[at] == '*') result *= number;
    if (formula[at] == '/') result /= number;
  }
  return result;
}

// To whole numbers from ten on, to tenths below.
std::string rounded(double number) {
  return numberText(std::abs(number) < 10 ? std::nearbyint(number * 10) / 10 : std::nearbyint(number));
}
}  // namespace

std::string SkillRow::desOf(int lv) const {
  std::string text;
  std::string_view rest = des;
  for (size_t begin, end; (end = rest.find('}', begin = rest.find('{'))) != rest.npos; rest.remove_prefix(end + 1)) {
    auto formula = rest.substr(begin + 1, end - begin - 1);
    // The result is a fraction here: 0.25 becomes 25%.
    bool percent = formula.ends_with('%');
    if (percent) formula.remove_suffix(1);
    double number = calculated(std::string(formula), level(lv).para, lv);
    text += rest.substr(0, begin);
    // The formula then stays in the text with its braces.
    if (!std::isfinite(number))
      text += rest.substr(begin, end - begin + 1);
    else
      text += percent ? numberText(std::nearbyint(number * 100)) + "%" : rounded(number);
  }
  return text.append(rest);
}

void SkillRow::fields(FieldMap& to) {
  to.list("name, des, lv1, lv2, lv3, lv4, lv5", {name, des, levels[0], levels[1], levels[2], levels[3], levels[4]});
}
