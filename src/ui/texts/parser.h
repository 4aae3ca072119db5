#pragma once
// A small formula language for numbers: 2*(a+1)^2, max(x,3)>=5&&!(y). Formulas are parsed once and can be evaluated
// often. Comparisons return 1 or 0. "*" has a lower priority than "/" and "%". A comma doesn't complete the operation
// before it: max(1+2,3) means max(1,2+3).
#include <string>
#include <vector>

struct Token {
  enum Type { NUMBER, FUNC1, FUNC2, VAR } type_;
  int index_ = 0;  // index of the function or the variable
  int prio_ = 0;
  double number_ = 0;
};

class Parser {
 public:
  explicit Parser(std::vector<std::string> varnames) : varnames_(std::move(varnames)) {}

  std::vector<Token> parse(const std::string& expr);  // in postfix order; empty on failure
  bool success = true;
  std::string errormsg;
  // Evaluates the parts without variables.
  static std::vector<Token> simplify(const std::vector<Token>& parsedexpression);
  static double eval(const std::vector<Token>& pexpression, const std::vector<double>& values = {});

 private:
  std::vector<std::string> varnames_;
};
