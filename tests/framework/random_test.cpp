/*
 * Tests random choices by tallying them, and number and grid helpers by exact results. A random
 * test hands a drawing function to shares(), which seeds the generator and counts the results, and
 * expectShares() compares the tally with the expected one. SeedRandom takes its fraction as an
 * argument, so its results can be checked without seed or tally.
 */
#include "framework/maths/random.h"

#include <gtest/gtest.h>

#include <map>

#include "framework/data/array_2d.h"
#include "framework/maths/counter.h"
#include "runtime/core/random_source.h"

namespace {
// Calls `draw` 30,000 times, and returns how often it gave each result, as a share of all calls.
std::map<std::string, double> shares(auto&& draw) {
  // The fixed seed makes each tally repeatable, so a test can't fail by chance on one run and pass
  // on the next.
  seedRandom(11);
  std::map<std::string, double> all;
  for (int i = 0; i < 30000; ++i) all[Value(draw()).text("none")] += 1 / 30000.;
  return all;
}
// The size check catches results that weren't expected. The tolerance is about five standard
// deviations: for a share of 0.5, one is √(0.25 / 30000) ≈ 0.003.
void expectShares(std::map<std::string, double> got, std::map<std::string, double> wanted) {
  ASSERT_EQ(got.size(), wanted.size());
  for (auto& [result, share] : wanted) EXPECT_NEAR(got[result], share, 0.015) << result;
}
}  // namespace

TEST(Random, TheEndsOfARangeAreHalfAsLikely) {
  expectShares(shares([] { return Random::integer(0, 2); }), {{"0", 0.25}, {"1", 0.5}, {"2", 0.25}});
  // The bounds may come in either order, and 3.9 counts as 3.
  expectShares(shares([] { return Random::integer(3.9, 1); }), {{"3", 0.25}, {"2", 0.5}, {"1", 0.25}});
  expectShares(shares([] {
                 return Random::element(Value::List{"a", "b", "c"});
               }),
               {{"a", 0.25}, {"b", 0.5}, {"c", 0.25}});
  expectShares(shares([] { return Random::integer(5, 5); }), {{"5", 1}});
  expectShares(shares([] { return Random::direction(); }), {{"1", 0.5}, {"-1", 0.5}});
  EXPECT_TRUE(Random::element(Value::List()).none());
}

TEST(Random, PicksByWeightAndShufflesEvenly) {
  // The name repeats the weight, so the result tells which weight was picked. The text "3" counts
  // as a number: 3 / (1 + 3) = 0.75.
  auto egg = [](Value weight) { return Value::object({{"name", weight}, {"chance", weight}}); };
  Value::List eggs{egg(1), egg("3")};
  expectShares(shares([&] { return Random::elementWithChance(eggs, "chance")["name"]; }), {{"1", 0.25}, {"3", 0.75}});
  // One entry without a chance is enough to make the whole choice give none.
  eggs.push_back(Value::object({{"name", "weightless"}}));
  EXPECT_TRUE(Random::elementWithChance(eggs, "chance").none());
  expectShares(shares([&] {
                 std::string order;
                 for (auto& one : Random::randomArr(Value::List{"a", "b", "c"})) order += one.text();
                 return order;
               }),
               {{"abc", 1 / 6.}, {"acb", 1 / 6.}, {"bac", 1 / 6.}, {"bca", 1 / 6.}, {"cab", 1 / 6.}, {"cba", 1 / 6.}});
}

TEST(Random, AStoredFractionAlwaysGivesTheSameChoice) {
  EXPECT_EQ(SeedRandom::integer(0, 10, 0.25), 3);
  EXPECT_EQ(SeedRandom::integer(-3, 0, 0.5), -1);  // halves are rounded up
  // The last index is 3, and 0.5 × 3 = 1.5 is rounded up to index 2.
  EXPECT_EQ(SeedRandom::element(std::vector{7, 8, 9, 10}, 0.5), 9);
  EXPECT_TRUE(SeedRandom::element(Value::List{1, 2}, 5).none());
  // The function calculates s = (5 × 9301 + 49297) mod 233280 = 95802. Then 7 × s / 233280 = 2.8747…, minus the nearest
  // integer, is −0.1252…. Its first three digits, −125, replace the 7 in a second calculation of the same kind:
  // −125 × s / 233280 = −51.334…, minus the nearest integer.
  EXPECT_NEAR(SeedRandom::seedRandom(5, 7), -125 * (95802 / 233280.) + 51, 1e-9);
}

TEST(Counter, ConvertsValuesBetweenRanges) {
  EXPECT_EQ(Counter::getAreaByArea(0, 1, 100, 200, 250), 1.5);
  EXPECT_EQ(Counter::getAreaByArea(0, 1, 100, 200, 250, true), 1);
  EXPECT_EQ(Counter::getAreaByArea(5, 1, 0, 1, 0.5, true), 5);
  // The amount is added to the size of the number and the sign is kept: −(3 + 2) = −5.
  EXPECT_EQ(Counter::addValue(-3, 2), -5);
  EXPECT_EQ(Counter::addValue(3, -5), -2);
}

TEST(Array2D, ClampsPositionsAndFindsEmptyCells) {
  auto grid = make<Array2D>(4, 3);
  for (int i = 0; i < grid->length; ++i) grid->set(i % 4 + 1, i / 4 + 1, i);
  EXPECT_EQ(grid->get(0, 0), 0);
  EXPECT_EQ(grid->get(9, 2), 7);
  EXPECT_FALSE(grid->getRandomVoid());
  // Positions count from 1, and (5, 5) is clamped to the last cell, (4, 3). It is now the only
  // empty cell, as the 0 in the first one counts as content.
  grid->set(5, 5, {});
  EXPECT_EQ(grid->getRandomVoid(), (Point{4, 3}));
}
