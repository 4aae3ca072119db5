/*
 * Checks how Value converts, compares, reads and writes data, and how Mapper moves such data into
 * the listed fields of an object. Reading past a list, a missing key or malformed JSON gives an
 * empty value instead of an exception, so many checks ask for none(). Parsing errors are visible
 * only in the log, which LogLines captures.
 */
#include "runtime/core/value.h"

#include <gtest/gtest.h>

#include <cmath>

#include "runtime/core/mapper.h"
#include "support/log_lines.h"

TEST(Value, ReadsListsByIndexAndMapsByNumber) {
  auto v = Value::parse(R"({"2":["a","b"]})");
  EXPECT_EQ(v[2][1].text(), "b");
  // An index behind the end, a negative index and a missing key all give an empty value, which can
  // itself be indexed again.
  EXPECT_TRUE(v[2][2].none());
  EXPECT_TRUE(v[2][-1].none());
  EXPECT_TRUE(v[1][0].none());
}

TEST(Value, ConvertsTextsToNumbers) {
  EXPECT_EQ(Value("5").num(), 5);
  // Spaces around a number are accepted, and fractions are cut towards zero: 12.5 becomes 12 and
  // -3.9 becomes -3.
  EXPECT_EQ(Value(" 12.5 ").whole(), 12);
  EXPECT_EQ(Value(-3.9).whole(), -3);
  EXPECT_EQ(Value(2147483648.0).whole(), INT32_MAX) << "numbers beyond the range don't become negative";
  EXPECT_EQ(Value("9007199254740993").big(), 9007199254740993);  // a double can't hold this number
  // The whole text has to be a plain decimal number. C's strtod would accept "inf", "-nan" and
  // "0x10", and would read the 5 of "5x"; here they all give the default.
  for (const char* text : {"", "x", "5x", "inf", "-nan", "0x10", "1 2"}) EXPECT_EQ(Value(text).num(-1), -1) << text;
  // NaN is a number and becomes 0; the default is for a value that is missing.
  EXPECT_EQ(Value(NAN).whole(7), 0);
  EXPECT_EQ(Value().whole(7), 7);
}

TEST(Value, WritesNumbersInTheirShortestForm) {
  // Writes the fewest digits that read back as the same double. The exponent form begins at 1e21
  // and below 1e-6, as in JavaScript, and negative zero loses its sign.
  std::pair<double, const char*> cases[] = {{5, "5"},
                                            {0.1, "0.1"},
                                            {-0.0, "0"},
                                            {1e20, "100000000000000000000"},
                                            {1e21, "1e+21"},
                                            {1.5e-7, "1.5e-7"},
                                            {1 / 3., "0.3333333333333333"},
                                            {1e-6, "0.000001"},
                                            {-INFINITY, "-Infinity"}};
  for (auto [number, text] : cases) EXPECT_EQ(numberText(number), text);
}

TEST(Value, ComparesTextsWithNumbersByValue) {
  EXPECT_EQ(Value("5"), Value(5));
  EXPECT_EQ(Value(5.0), Value(5));
  EXPECT_EQ(Value(true), Value("1"));
  EXPECT_EQ(Value(""), Value(0));
  EXPECT_FALSE(Value("x") == Value(0));
  EXPECT_FALSE(Value("5") == Value("5.0"));  // two texts are compared as texts
  EXPECT_FALSE(Value() == Value(0));
  // Copying a Value shares its list, and lists are equal only if they are the same list. Another
  // list with equal content is not.
  Value list = Value::List{1}, same = list;
  EXPECT_EQ(list, same);
  EXPECT_FALSE(list == Value(Value::List{1}));
}

TEST(Value, ReadsAndWritesJsonWithoutChangingIt) {
  // The keys are not in alphabetical order, so a map that sorted them would fail. The big number
  // is the largest int64, which a double can't hold.
  std::string text = R"({"z":[1,2.5,true,null,"a\"\n怪兽"],"a":{},"big":9223372036854775807,"e":[]})";
  EXPECT_EQ(Value::parse(text).json(), text);
  // A byte that isn't valid UTF-8 is written as U+FFFD, whose UTF-8 form is EF BF BD.
  EXPECT_EQ(Value::object({{"a", Value::List{1}}, {"b", "\xff"}}).json(2),
            "{\n  \"a\": [\n    1\n  ],\n  \"b\": \"\xEF\xBF\xBD\"\n}");
}

TEST(Value, FindsAndErasesInSmallAndLargeMaps) {
  Value::Map map;
  for (int i = 0; i < 100; ++i) map[std::to_string(i)] = i;
  for (int i = 0; i < 100; i += 2) EXPECT_TRUE(map.erase(std::to_string(i)));
  for (int i = 0; i < 100; ++i) EXPECT_EQ(map.find(std::to_string(i)) != nullptr, i % 2 == 1) << i;
  // Of the 50 odd keys this removes the 45 from 1 to 89. 91, 93, 95, 97 and 99 remain, and the
  // assignment below replaces a value without adding a key.
  for (int i = 1; i < 90; i += 2) map.erase(std::to_string(i));
  map["91"] = "new";
  EXPECT_EQ(map.size(), 5u);
  EXPECT_EQ(map.find("91")->text(), "new");
}

TEST(Value, ReportsTheLineOfBadJsonWithoutItsContent) {
  LogLines log;
  // The bad word stands on the third line. The message names the source and that line but must not
  // quote the text, since data may hold secrets.
  EXPECT_TRUE(Value::parse("{\n\"token\":\n secret}", "reply").none());
  EXPECT_TRUE(log.contains("reply:3: ")) << log.text();
  EXPECT_FALSE(log.contains("secret")) << log.text();
  for (auto [text, reason] : {std::pair{R"({"a": 1 "b": 2})", "a comma is missing"},
                              {R"([{} {}])", "a comma is missing"},
                              {R"({"a": [1})", "a ] is missing"},
                              {R"({"a" 1})", "a : is missing"},
                              {R"({"a": 1,})", "a comma too many"},
                              {R"({"a": “b”})", "only \" marks a text"},
                              {R"({"a": 1)", "ends too early"},
                              {R"([1]])", "] too many"},
                              {"[\"a\n\"]", "lacks its closing \""}}) {
    // Without this, a reason logged for an earlier text could satisfy the check.
    log.lines.clear();
    EXPECT_TRUE(Value::parse(text).none());
    EXPECT_TRUE(log.contains(reason)) << text << ": " << log.text();
  }
  for (std::string text : {"", "[1,", "{\"a\":1}x", "\"\xff\""}) EXPECT_TRUE(Value::parse(text).none()) << text;
  EXPECT_TRUE(Value::parse(std::string(1000000, '[')).none());  // must not overflow the stack
  // A map that contains itself must still give a JSON text of limited length.
  auto ring = Value::object({});
  ring.set("me", ring);
  EXPECT_LT(ring.json().size(), 10000u);
  // Breaks the ring, as a map that holds itself would never be freed.
  ring.sharedMap()->erase("me");
}

namespace {
// FIELDS names the parent class first and then the fields that Mapper can reach.
struct Base : Object, IFields {
  int level = 3;
  double rate = 0.5;
  FIELDS(IFields, level, rate)
};
struct Child : Base {
  std::string name = "a";
  // The underscore avoids a C++ keyword. Mapper knows this field as "auto", and friend_ as
  // "friend".
  bool auto_ = false;
  uint32_t seed = 7;
  std::vector<int> parts;
  Ref<Base> friend_;
  std::vector<Ref<Base>> others;
  // Not listed in FIELDS, so Mapper must neither describe nor set it.
  static constexpr int LIMIT = 9;
  FIELDS(Base, name, auto_, seed, parts, friend_, others)
};
}  // namespace

TEST(Mapper, CopiesFieldsByName) {
  auto child = make<Child>();
  EXPECT_EQ(Mapper::getVariablesMapObj(*child).json(),
            R"({"level":"int","rate":"Number","name":"String","auto":"Boolean","seed":"int","parts":"Array",)"
            R"("friend":"(anonymous namespace)::Base","others":"Array"})");

  auto other = make<Base>();
  // The empty value leaves rate alone, LIMIT is ignored, and -1 wraps round to 0xFFFFFFFF in the
  // unsigned seed. The 5 among the others isn't a Base and is dropped, which leaves two.
  Mapper::fillVariables(*child, Value::object({{"level", "12"},
                                               {"rate", {}},
                                               {"auto", 1},
                                               {"LIMIT", 1},
                                               {"seed", -1},
                                               {"parts", Value::List{1, "2"}},
                                               {"friend", other},
                                               {"others", Value::List{other, 5, child}}}));
  EXPECT_EQ(child->level, 12);
  EXPECT_EQ(child->rate, 0.5);
  EXPECT_TRUE(child->auto_);
  EXPECT_EQ(child->seed, 0xFFFFFFFF);
  EXPECT_EQ(child->parts, (std::vector{1, 2}));
  EXPECT_EQ(child->friend_, other);
  EXPECT_EQ(child->others.size(), 2u);
  // The child is in its own list and would keep itself alive.
  child->others.clear();

  other->level = 0;
  other->rate = NAN;
  // Without the last argument a 0 in the source is skipped and level stays 12. With true the 0 is
  // copied, but NaN is skipped even then.
  Mapper::fillParaments(*child, *other);
  EXPECT_EQ(child->level, 12);
  Mapper::fillParaments(*child, *other, true);
  EXPECT_EQ(child->level, 0);
  EXPECT_EQ(child->rate, 0.5);
  EXPECT_TRUE(Mapper::set(child, "name", 5));
  EXPECT_EQ(Mapper::get(child, "name"), "5");
  EXPECT_FALSE(Mapper::set(child, "LIMIT", 5));
}
