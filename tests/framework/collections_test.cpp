/*
 * Checks the helpers for lists, keyed tables and display children. Row publishes its fields
 * through FIELDS, so the helpers can reach them by name, just as they reach the entries of a
 * parsed JSON value. The expected texts show the resulting order, which for several helpers
 * depends on whether values are compared as text or as numbers.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "framework/data/object_util.h"
#include "framework/display/sorter.h"

namespace {
struct Row : Object, IFields {
  Row(int id = 0, std::string kind = "") : id(id), kind(std::move(kind)) {}
  int id;
  std::string kind;
  FIELDS(IFields, id, kind)
};
// Adds nothing to Row; it exists to be told apart by its class.
struct Special : Row {
  using Row::Row;
};
std::string text(const Value::List& list) { return Value(list).json(); }
// Reads ids through Mapper, so it takes both Row references and plain JSON values. A row without
// an id shows as "-".
std::string ids(const auto& rows) {
  std::string all;
  for (auto& row : rows) all += Mapper::get(Value(row), "id").text("-") + " ";
  return all;
}
}  // namespace

TEST(ArrayUtil, FindsAndMovesByField) {
  std::vector<Ref<Row>> rows{make<Row>(1, "a"), make<Row>(2, "b"), make<Row>(3, "a"), make<Row>(4, "c")};
  EXPECT_EQ(ArrayUtil::getElementByValue(rows, "id", "3"), rows[2]);
  EXPECT_FALSE(ArrayUtil::getElementByValue(rows, "id", 9));
  // Matches are moved to the front one after another, so 1 and 3 end up as 3 and 1.
  ArrayUtil::topArr("kind", "a", rows);
  EXPECT_EQ(ids(rows), "3 1 2 4 ");
  // The result is the index of the replaced row, or -1 if none matches.
  EXPECT_EQ(ArrayUtil::replaceByValue(rows, "id", 2, make<Row>(7)), 2);
  EXPECT_EQ(ArrayUtil::replaceByValue(rows, "id", 2, make<Row>(8)), -1);
  EXPECT_EQ(ids(ArrayUtil::removeByValue(rows, "kind", "a")), "3 1 ");
  EXPECT_EQ(ids(rows), "7 4 ");
  // True means that no row has this value, which also holds for an empty list.
  EXPECT_FALSE(ArrayUtil::check(rows, "kind", "c"));
  rows.clear();
  EXPECT_TRUE(ArrayUtil::check(rows, "kind", "c"));

  Value::List list{"5", 6};
  EXPECT_TRUE(ArrayUtil::contain(list, 5));
  EXPECT_TRUE(ArrayUtil::remove(list, Value(5)).none());  // a number isn't equal to a text here
  EXPECT_EQ(ArrayUtil::remove(list, Value("5")), "5");
  EXPECT_EQ(ArrayUtil::remove(list, Value(6.0)), 6);
  list.push_back(6);
  ArrayUtil::pushByIndex(list, 0, {1, 2});
  // An index beyond the end is reached by filling the gap with nulls.
  ArrayUtil::pushByIndex(list, 5, {7});
  EXPECT_EQ(text(list), "[1,2,6,null,null,7]");
}

TEST(ArrayUtil, SplitsTextsAndTruncatesNumbers) {
  // Empty parts are dropped, but a part that holds just a space is kept.
  EXPECT_EQ(text(ArrayUtil::split(",1,,2,")), R"(["1","2"])");
  EXPECT_EQ(text(ArrayUtil::split("")), "[]");
  EXPECT_EQ(text(ArrayUtil::split(" ")), R"([" "])");
  auto numbers = ArrayUtil::split(" 1| |x", "|", true);
  // " 1" becomes 1 and the blank part becomes 0, so the sum is 1.
  EXPECT_EQ(numbers[0].num() + numbers[1].num(), 1);
  EXPECT_TRUE(std::isnan(numbers[2].num()));
  // Fractions are cut towards zero, 2147483648 wraps around to the lowest 32-bit integer, and null
  // or unreadable text becomes 0.
  Value::List cut{3.9, -3.9, "12", "x", 2147483648.0, {}};
  ArrayUtil::allToInt(cut);
  EXPECT_EQ(text(cut), "[3,-3,12,0,-2147483648,0]");
}

TEST(ArrayUtil, SortsByFieldAndByClass) {
  std::vector<Ref<Row>> rows{make<Row>(10), make<Special>(9), make<Row>(8), make<Special>(30)};
  auto sorted = rows;
  // Without NUMERIC, ids are compared as text, so "10" and "30" come before "8".
  ArrayUtil::sortOn(sorted, "id");
  EXPECT_EQ(ids(sorted), "10 30 8 9 ");
  ArrayUtil::sortOn(sorted, "id", ArrayUtil::NUMERIC | ArrayUtil::DESCENDING);
  EXPECT_EQ(ids(sorted), "30 10 9 8 ");
  // Groups follow the order of the classes named. A Special is also a Row, but it is listed just
  // once, in the first group.
  EXPECT_EQ(ids(ArrayUtil::sortByClass<Special, Row>(rows, {"", "id"}, ArrayUtil::NUMERIC)), "9 30 8 10 ");
  EXPECT_EQ(ids(ArrayUtil::sortByClass<Special>(rows, {})), "9 30 ");
}

TEST(ObjectUtil, TurnsTablesIntoListsAndBack) {
  auto table = Value::parse(R"({"10":{"id":10,"n":1},"9":{"id":9,"n":2}})");
  EXPECT_EQ(ids(ObjectUtil::tableToArray(table, "id")), "10 9 ");
  auto rows = ObjectUtil::tableToArray(table, "id", ArrayUtil::NUMERIC, true);
  EXPECT_EQ(ids(rows), "9 10 ");
  EXPECT_EQ(rows[0]["mainKey"], "9");
  // This row repeats id 9, and the later row wins when the list is turned back into an object.
  rows.push_back(Value::parse(R"({"id":9,"n":3})"));
  auto back = ObjectUtil::tableToObject(rows);
  EXPECT_EQ(back["9"]["n"], 3);
  EXPECT_EQ(ObjectUtil::combineObject({back, Value::object({{"9", 1}})})["9"], 1);
}

TEST(ObjectUtil, CopiesAndCompares) {
  auto value = Value::object({{"rows", Value::List{make<Row>(5, "x")}}, {"a", {}}});
  auto deep = ObjectUtil::deepCloneObject(value);
  // The deep copy turns the Row object into plain data, which still counts as equal to the
  // original.
  EXPECT_EQ(deep["rows"][0].json(), R"({"id":5,"kind":"x"})");
  EXPECT_TRUE(ObjectUtil::equals(deep, value));
  auto flat = ObjectUtil::clone(value);
  EXPECT_EQ(flat["rows"], value["rows"]);
  Mapper::set(flat, "b", 1);
  EXPECT_FALSE(ObjectUtil::equals(flat, value));
  // Copies entries from the first value into the second, so value gains "b".
  ObjectUtil::cleanNull(flat, value);
  EXPECT_EQ(value["b"], 1);
}

TEST(Sorter, SortsByYAndFindsOnlyTheOutermostMatches) {
  auto stage = make<Container>();
  for (double y : {30., 10., 20.}) stage->addChild(make<Container>())->y = y;
  auto lowest = stage->childAt(0);
  Sorter::sortContainerByY(*stage);
  EXPECT_EQ(stage->childAt(2), lowest);
  EXPECT_EQ(stage->childAt(0)->y, 10);

  struct Marked : Container {};
  auto outer = make<Marked>();
  outer->addChild(make<Marked>());
  std::dynamic_pointer_cast<Container>(lowest)->addChild(outer);
  stage->addChildAt(make<Marked>(), 0);
  // The search doesn't look inside a match, so the child of outer isn't found.
  auto found = Searcher::searchChild<Marked>(*stage);
  ASSERT_EQ(found.size(), 2u);
  EXPECT_EQ(found[1], outer);
}
