#pragma once
// A small formula language for numbers: 2*(a+1)^2, max(x,3)>=5&&!(y). Formulas are parsed once and evaluated often.
// Comparisons give 1 or 0. "*" binds less than "/" and "%", and a comma leaves operators around it to their priorities.
#include <string>
#include <vector>

struct Token {
  enum Type { NUMBER, FUNC1, FUNC2, VAR } type_;
  int index_ = 0;  // of the function or the variable
  int prio_ = 0;
  double number_ = 0;
};

class Parser {
 public:
  explicit Parser(std::vector<std::string> varnames) : varnames_(std::move(varnames)) {}

  std::vector<Token> parse(const std::string& expr);  // in postfix order; empty on failure
  bool success = true;
  std::string errormsg;
  static std::vector<Token> simplify(const std::vector<Token>& parsedexpression);  // what holds no variable, worked out
  static double eval(const std::vector<Token>& pexpression, const std::vector<double>& values = {});

 private:
  std::vector<std::string> varnames_;
};
