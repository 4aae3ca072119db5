/*
 * Calculates a formula in three steps: placeholders become text, the text becomes tokens, and the
 * tokens become a number. A placeholder's value may therefore be a piece of formula, not just a
 * number.
 */
#include "ui/texts/my_math.h"

#include <algorithm>
#include <stdexcept>

#include "ui/texts/para_center.h"
#include "ui/texts/parser.h"

double MyMath::exp(std::string exp) {
  static Parser parser({});
  std::erase(exp, ' ');
  exp = checkStringVar(exp);
  auto tokens = parser.parse(exp);
  if (!parser.success) throw std::invalid_argument(parser.errormsg + " exp:" + exp);
  return Parser::eval(tokens);
}
std::string MyMath::checkStringVar(const std::string& exp) { return ParaCenter::replaceVars(exp); }
