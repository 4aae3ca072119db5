/*
 * Checks the path of a formula from text to number. A Parser is made with the names of its
 * variables, parse() turns a text into tokens, simplify() shortens them and eval() computes the
 * result from them. Syntax errors are reported through the parser's state, while MyMath::exp(),
 * which first fills in values from ParaCenter, throws an exception instead.
 */
#include "ui/texts/parser.h"

#include <gtest/gtest.h>

#include <cmath>

#include "ui/texts/my_math.h"
#include "ui/texts/para_center.h"

TEST(Parser, EvaluatesOperatorsAndFunctions) {
  // Equal operators work from left to right, even powers: 2^3^2 is 8^2 = 64. The remainder comes
  // before the product, so 2*3%4 is 2*3, and the sign comes after the power, so -2^2 is -4. Of
  // 1.2.3 only 1.2 is read, and round() takes -2.5 up to -2.
  std::pair<const char*, double> cases[] = {{"1+2*3", 7},      {"7-2-1", 4},         {"2^3^2", 64},
                                            {"8/2*4", 16},     {"2*3%4", 6},         {"-2^2", -4},
                                            {"2^-2", 1},       {"--3", 3},           {"2*-3", -6},
                                            {"max(3,1+2)", 3}, {"max(1+2,3)", 5},    {"max(1,-(2))", 1},
                                            {"2^(sin(0))", 1}, {"1)+(2", 3},         {"1 /* note */ + 2", 3},
                                            {"1+2/* open", 3}, {"1/*/+2", 3},        {"fac(5.7)", 120},
                                            {"fac(0)", 0},     {"!(0)", 1},          {"!(2)", 2},
                                            {"2||0", 0},       {"1||0", 1},          {"3>=3&&2!=1", 1},
                                            {"1.2.3*2", 2.4},  {"round(0-2.5)", -2}, {"floor(E)+floor(PI)", 5},
                                            {"pyt(3,4)", 5},   {"2*(1+1)^2", 8}};
  Parser parser({});
  for (auto [text, value] : cases) {
    auto tokens = parser.parse(text);
    EXPECT_TRUE(parser.success) << text;
    EXPECT_DOUBLE_EQ(Parser::eval(tokens), value) << text;
  }
  // The brackets around the function matter: 2^(sin(0)) gives 1 above, while this form gives NaN
  // and not an exception.
  EXPECT_TRUE(std::isnan(Parser::eval(parser.parse("2^sin(0)"))));
}

TEST(Parser, ReportsTheColumnOfASyntaxError) {
  std::tuple<const char*, int, const char*> cases[] = {{"max((1),2)", 8, "意外的 \",\""},
                                                       {"max(1,(2))", 7, "意外的 \"(\""},
                                                       {"(1", 2, "不匹配的 \"()\""},
                                                       {"1)", 2, "不匹配的 \"()\""},
                                                       {"", 0, "parity"},
                                                       {"1+", 2, "parity"},
                                                       {"min(1)", 6, "parity"},
                                                       {"sin(1,2)", 8, "parity"},
                                                       {"+1", 1, "意外的操作符"},
                                                       {"2(3)", 2, "意外的 \"(\""},
                                                       {"sin 1", 5, "意外的数字"},
                                                       {"e", 0, "未知的字符"},
                                                       {"1=1", 1, "未知的字符"},
                                                       {"2E", 2, "意外的常数"},
                                                       {"1/*加*/+", 7, "parity"}};
  Parser parser({});
  for (auto [text, column, why] : cases) {
    // After an error, parse() returns no tokens, and errormsg holds the column and the reason.
    EXPECT_TRUE(parser.parse(text).empty()) << text;
    EXPECT_EQ(parser.errormsg, "解析错误 [column " + std::to_string(column) + "]: " + why) << text;
  }
}

TEST(Parser, SimplifiesPartsWithoutVariables) {
  Parser parser({"x", "level"});
  auto tokens = parser.parse("x*(2+3)+min(1,2)*level");
  auto folded = Parser::simplify(tokens);
  EXPECT_LT(folded.size(), tokens.size());
  // Values are matched to variables by position, so x comes first and level is 7. 2+3 and min(1,2)
  // become 5 and 1, which leaves 5 * x + 7.
  for (double x : {1., -4.}) EXPECT_EQ(Parser::eval(folded, {x, 7}), 5 * x + 7);
  // One value for two variables gives NaN.
  EXPECT_TRUE(std::isnan(Parser::eval(tokens, {1})));
}

TEST(MyMath, FillsPlaceholders) {
  ParaCenter::setValue("test.level", 4);
  EXPECT_EQ(MyMath::exp("{test.level} * 2"), 8);
  try {
    MyMath::exp("1 + {test.level} )");
    FAIL();
  } catch (const std::invalid_argument& error) {
    // The message shows the formula as it was parsed, with 4 filled in and the spaces removed.
    EXPECT_TRUE(std::string(error.what()).ends_with(" exp:1+4)")) << error.what();
  }
}
