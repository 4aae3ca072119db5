/*
 * Turns a formula into tokens in postfix order, where operands come before their operator, and
 * calculates them with a stack. Scan reads the text once from left to right, writes values out
 * directly and holds operators back until their operands are complete. A token refers to its
 * function by the index in ONE or TWO, and to a variable by its place in the list of names. So
 * eval() needs the values in the same order as the names given to the parser.
 */
#include "ui/texts/parser.h"

#include <cmath>
#include <numbers>

#include "runtime/core/log.h"
#include "runtime/core/random_source.h"
#include "runtime/core/utf8.h"
#include "runtime/core/value.h"

namespace {
// Multiplies downwards: 5 gives 5 × 4 × 3 × 2 = 120. It ends once the product is infinite, so a
// huge argument doesn't keep it running.
double factorial(double a) {
  double m = std::floor(a), product = m;
  while (product > 0 && std::isfinite(product) && --m > 1) product *= m;
  return product;
}

struct Function1 {
  const char* name;
  double (*value)(double a);
};
// Names are compared in this order and match as soon as the text begins with them. A new name that
// begins with another one must come before it.
constexpr Function1 ONE[] = {
    {"sin", [](double a) { return std::sin(a); }},
    {"cos", [](double a) { return std::cos(a); }},
    {"tan", [](double a) { return std::tan(a); }},
    {"asin", [](double a) { return std::asin(a); }},
    {"acos", [](double a) { return std::acos(a); }},
    {"atan", [](double a) { return std::atan(a); }},
    {"sqrt", [](double a) { return std::sqrt(a); }},
    {"log", [](double a) { return std::log(a); }},
    {"abs", [](double a) { return std::abs(a); }},
    {"ceil", [](double a) { return std::ceil(a); }},
    {"floor", [](double a) { return std::floor(a); }},
    {"round", [](double a) { return std::floor(a + 0.5); }},
    {"random", [](double a) { return a * uniform(); }},
    {"fac", factorial},
    {"!", [](double a) { return a == 1   ? 0
                                : a == 0 ? 1
                                         : a; }},
};

// An operator with a higher priority is calculated first. Those of equal priority go from left to
// right.
struct Function2 {
  const char* name;
  int priority;
  double (*value)(double a, double b);
};
// PARENTHESIS must exceed every priority in TWO, so that the weakest operator inside parentheses
// still outranks the strongest one outside. MINUS is below the priority of "^", so −2^2 is −(2^2)
// = −4.
constexpr int FUNCTION = 5, MINUS = 4, PARENTHESIS = 10;  // priorities, compared with those of the operators in TWO
constexpr int NAMED = 3, TIMES = 5;                       // indexes in TWO: of the first operator, and of "*"
// The first three are written as names, the others as operators. Among the operators, longer ones must come first.
constexpr Function2 TWO[] = {
    {"min", FUNCTION, [](double a, double b) { return std::isnan(a) || a < b ? a : b; }},
    {"max", FUNCTION, [](double a, double b) { return std::isnan(a) || a > b ? a : b; }},
    {"pyt", FUNCTION, [](double a, double b) { return std::sqrt(a * a + b * b); }},
    {"+", 2, [](double a, double b) { return a + b; }},
    {"-", 2, [](double a, double b) { return a - b; }},
    {"*", 3, [](double a, double b) { return a * b; }},
    {"/", 4, [](double a, double b) { return a / b; }},
    {"%", 4, [](double a, double b) { return std::fmod(a, b); }},
    {"^", 5, [](double a, double b) { return std::pow(a, b); }},
    {">=", 1, [](double a, double b) { return double(a >= b); }},
    {">", 1, [](double a, double b) { return double(a > b); }},
    {"<=", 1, [](double a, double b) { return double(a <= b); }},
    {"<", 1, [](double a, double b) { return double(a < b); }},
    {"==", 1, [](double a, double b) { return double(a == b); }},
    {"!=", 1, [](double a, double b) { return double(a != b); }},
    {"||", 0, [](double a, double b) { return double(a == 1 || b == 1); }},
    {"&&", 0, [](double a, double b) { return double(a == 1 && b == 1); }},
};

// Parses one formula.
class Scan {
 public:
  // Keeps references only, so both arguments must outlive the scan.
  Scan(const std::string& text, const std::vector<std::string>& names) : text_(text), names_(names) {}

  void run() {
    while (at_ < text_.size())
      if (!operation() && !number() && !sign() && !name()) {
        if (text_[at_] != ' ') fail("未知的字符");
        ++at_;
      }
    // Each open parenthesis adds PARENTHESIS to depth_ and each closing one subtracts it, so a
    // surplus of either kind shows here.
    if (depth_ < 0 || depth_ >= PARENTHESIS) fail("不匹配的 \"()\"");
    // Priorities in waiting_ rise from bottom to top, so taking from the top writes the strongest
    // operator first.
    for (; !waiting_.empty(); waiting_.pop_back()) output.push_back(waiting_.back());
    // Each token except the final result is an operand of another one. 1+2*3 has 5 tokens and its
    // operators need 4 operands, which fits. An empty formula has none and fails here.
    if (operands_ + 1 != output.size()) fail("parity");
  }
  std::vector<Token> output;

 private:
  // The kinds of token that may come next.
  enum { VALUE = 1, OPERATOR = 2, OPEN = 4, CLOSE = 8, COMMA = 16, SIGN = 32 };
  // What may begin a formula, and what may follow an operator or an opening parenthesis.
  static constexpr int START = VALUE | OPEN | SIGN;

  [[noreturn]] void fail(const std::string& why) const {
    // at_ counts bytes, but the message counts characters, so the text before it is decoded first.
    auto column = fromUtf8(text_.substr(0, at_)).size();
    throw std::invalid_argument("解析错误 [column " + std::to_string(column) + "]: " + why);
  }
  void need(int what, const char* why) const {
    if (!(may_ & what)) fail(why);
  }
  bool take(const std::string& word) {
    // An empty name would match everywhere, so it is refused.
    if (word.empty() || text_.compare(at_, word.size(), word)) return false;
    at_ += word.size();
    return true;
  }
  // Writes out the waiting operators that are at least as strong, then waits itself. In 8-3-2, the
  // second "-" releases the first, which gives (8-3)-2 = 3. In 1+2*3, "*" is stronger than "+", so
  // both wait and the output becomes 1 2 3 * +.
  void push(Token::Type type, int index, int priority) {
    priority += depth_;
    for (; !waiting_.empty() && priority <= waiting_.back().prio_; waiting_.pop_back())
      output.push_back(waiting_.back());
    waiting_.push_back({type, index, priority});
    operands_ += type == Token::FUNC2 ? 2 : 1;
  }
  // Values go straight to the output, because in postfix order operands keep their sequence.
  void value(Token token, const char* why) {
    need(VALUE, why);
    output.push_back(token);
    may_ = OPERATOR | CLOSE | COMMA;
  }

  bool operation() {
    // The named functions before NAMED are left to name(), because they need a parenthesis after
    // them.
    for (int i = NAMED; i < int(std::size(TWO)); ++i) {
      if (!take(TWO[i].name)) continue;
      if (TWO[i].name == std::string("-") && may_ & SIGN) {  // −x is −1 × x
        output.push_back({Token::NUMBER, 0, 0, -1});
        push(Token::FUNC2, TIMES, MINUS);
      } else if (TWO[i].name == std::string("/") && text_[at_] == '*') {
        // A comment leaves may_ as it is, so it may stand between any two tokens. One that isn't
        // closed reaches to the end of the text.
        auto end = text_.find("*/", at_);
        at_ = end == text_.npos ? text_.size() : end + 2;
        return true;
      } else {
        need(OPERATOR, "意外的操作符");
        push(Token::FUNC2, i, TWO[i].priority);
      }
      may_ = START;
      return true;
    }
    return false;
  }
  bool number() {
    auto end = std::min(text_.find_first_not_of("0123456789.", at_), text_.size());
    if (end == at_) return false;
    auto digits = text_.substr(at_, end - at_);
    // The whole run of digits and dots is consumed, even if its end is cut off below.
    at_ = end;
    auto dot = digits.find('.');
    if (dot != digits.npos) digits.resize(std::min(digits.find('.', dot + 1), digits.size()));  // 1.2.3 is 1.2
    value({Token::NUMBER, 0, 0, Value(digits).num(NAN)}, "意外的数字");
    return true;
  }
  bool sign() {
    if (take("(")) {
      // In (1+2)*3, "+" gets priority 2 + 10 = 12. The later "*" has only 3, so "+" is written out
      // first, and the result is 9.
      depth_ += PARENTHESIS;
      need(OPEN, "意外的 \"(\"");
      may_ = START;
    } else if (take(")")) {
      depth_ -= PARENTHESIS;
      need(CLOSE, "意外的 \")\"");
      may_ = OPERATOR | CLOSE;
    } else if (take(",")) {
      need(COMMA, "意外的 \",\"");
      may_ = VALUE | SIGN;
    } else
      return false;
    return true;
  }
  // Constants are tried before functions, and functions before variables. So a variable's name can't begin with the
  // name of a constant or a function.
  bool name() {
    for (auto [name, number] : {std::pair("E", std::numbers::e), {"PI", std::numbers::pi}})
      if (take(name)) return value({Token::NUMBER, 0, 0, number}, "意外的常数"), true;
    // A function waits like an operator, and its argument in parentheses has a higher priority. So
    // the argument is complete before the function is written. In sin(2)^2, "^" has the same
    // priority as the function and releases it, so the sine is squared.
    auto function = [&](Token::Type type, int index) {
      need(OPEN, "意外的函数");
      push(type, index, FUNCTION);
      may_ = OPEN;
      return true;
    };
    // "!" is a function here and needs parentheses, as in !(1). "!=" can't be mistaken for it,
    // because operation() is tried first.
    for (int i = 0; i < int(std::size(ONE)); ++i)
      if (take(ONE[i].name)) return function(Token::FUNC1, i);
    for (int i = 0; i < NAMED; ++i)
      if (take(TWO[i].name)) return function(Token::FUNC2, i);
    // The first matching name wins, so if one variable's name begins with another's, the longer
    // one must come first in the list.
    for (size_t i = 0; i < names_.size(); ++i)
      if (take(names_[i])) return value({Token::VAR, int(i)}, "意外的变量"), true;
    return false;
  }

  const std::string& text_;
  const std::vector<std::string>& names_;
  std::vector<Token> waiting_;  // operators and functions whose operands may still follow
  // operands_ is the number of operands that all functions and operators so far need together.
  size_t at_ = 0, operands_ = 0;
  int depth_ = 0, may_ = START;
};
}  // namespace

// Reports errors through `success` and `errormsg` instead of throwing. Both describe the latest
// call only, so check them before the next one. After an error, the result is empty.
std::vector<Token> Parser::parse(const std::string& expr) {
  Scan scan(expr, varnames_);
  errormsg.clear();
  try {
    scan.run();
  } catch (const std::invalid_argument& error) {
    errormsg = error.what();
    logLine(errormsg);
  }
  success = errormsg.empty();
  return success ? scan.output : std::vector<Token>();
}

// Values are put on the stack, and each function replaces its operands with its result. For 1 2 3
// * +, the stack goes from 1 2 3 to 1 6 and then to 7. A missing operand or variable value counts
// as NaN, so no token list can read below the stack.
double Parser::eval(const std::vector<Token>& pexpression, const std::vector<double>& values) {
  std::vector<double> stack;
  auto pop = [&] {
    if (stack.empty()) return double(NAN);
    double top = stack.back();
    stack.pop_back();
    return top;
  };
  for (auto& token : pexpression)
    if (token.type_ == Token::NUMBER)
      stack.push_back(token.number_);
    else if (token.type_ == Token::VAR)
      stack.push_back(size_t(token.index_) < values.size() ? values[size_t(token.index_)] : NAN);
    else {
      // The right operand is on top, so it is taken first: 8 2 - means 8 - 2.
      double last = pop();
      stack.push_back(token.type_ == Token::FUNC1 ? ONE[token.index_].value(last)
                                                  : TWO[token.index_].value(pop(), last));
    }
  return stack.empty() ? NAN : stack.front();
}

// Calculates the parts that contain no variables in advance, so that repeated calls of eval() have
// less to do. 2 3 * x + becomes 6 x +.
std::vector<Token> Parser::simplify(const std::vector<Token>& parsedexpression) {
  // `numbers` holds the constants at the end of the sequence that aren't written yet. They are
  // consecutive, so the last ones are the operands of a function that follows.
  std::vector<Token> output, numbers;
  auto flush = [&] {
    output.insert(output.end(), numbers.begin(), numbers.end());
    numbers.clear();
  };
  for (auto& token : parsedexpression) {
    size_t operands = token.type_ == Token::FUNC1 ? 1 : token.type_ == Token::FUNC2 ? 2 : 0;
    if (token.type_ == Token::NUMBER)
      numbers.push_back(token);
    else if (operands && numbers.size() >= operands) {
      std::vector<Token> part(numbers.end() - std::ptrdiff_t(operands), numbers.end());
      part.push_back(token);
      numbers.resize(numbers.size() - operands);
      numbers.push_back({Token::NUMBER, 0, 0, eval(part)});
    } else {
      // The token needs something that isn't constant, so the constants before it are written
      // first to keep the order.
      flush();
      output.push_back(token);
    }
  }
  // A formula without variables ends as a single constant, which is still waiting here.
  flush();
  return output;
}
