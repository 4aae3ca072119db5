/*
 * Csv is checked by decoding short texts and comparing the rows as one string, in which `text`
 * puts each field in brackets and a semicolon after each row. The first record is taken as the
 * header and isn't among the rows.
 */
#include "ui/resources/csv.h"

#include <gtest/gtest.h>

#include "ui/texts/string_utils.h"

static std::string text(const std::vector<Csv::Row>& rows) {
  std::string all;
  for (auto& row : rows) {
    for (auto& field : row) all += "[" + field + "]";
    all += ";";
  }
  return all;
}

TEST(Csv, ReadsQuotesLineEndingsAndHeaders) {
  // In the first case the row of empty fields is skipped, spaces around the fields are cut off,
  // and 007 stays text.
  std::pair<const char*, const char*> cases[] = {
      {"a,b\r\n1,007\r\n,,\r\n 2 , x\r\n", "[1][007];[2][x];"},
      {"a,b\n1,2", ""},                                         // records end with a carriage return
      {"h\r\"a, b\",\"say \"\"x\"\"\"", "[a, b][say \"x\"];"},  // commas and quotes inside quotes
      {"h\r\"a\r\nb\"", "[\"a\nb\"];"},                         // a line feed doesn't end the quotes
      {"h\r\"a\rb\"", "[ab];"},
      {"h\r\"a ,b\" ", "[\"a,b\" ];"},
      {"h\r\"a,b\rc", "[\"a,bc];"},  // the quote is never closed
      {"", ""}};
  for (auto [from, to] : cases) EXPECT_EQ(text(make<Csv>()->csvDecode(from)), to) << from;
  auto csv = make<Csv>();
  csv->csvDecode("id,name\r1,a");
  EXPECT_EQ(csv->header(), (Csv::Row{"id", "name"}));
  // A second decode leaves out its own first record, but the header of the first decode stays.
  EXPECT_EQ(text(csv->csvDecode("new,names\r2,b")), "[2][b];");
  EXPECT_EQ(csv->header()[0], "id");
}

TEST(Csv, ChangesSearchesSortsAndWrites) {
  auto csv = make<Csv>();
  csv->rows = csv->csvDecode("id,name\r10,b\r9,a\r10,c");
  csv->sort("id");
  // Fields are compared as text, so "10" comes before "9".
  EXPECT_EQ(text(csv->rows), "[10][b];[10][c];[9][a];");
  csv->sort(1, "DESC");
  EXPECT_EQ(csv->rows[0][1], "c");
  // One matching value is enough: [10][b] is found by its id.
  EXPECT_EQ(text(csv->search({"10", "c"})), "[10][c];[10][b];");
  EXPECT_EQ(csv->search({"10", "c"}, false).size(), 3u);
  csv->addRecordSet({"1", "z"}, 0);
  // The count of 9 is cut to the three rows that exist from index 1.
  EXPECT_TRUE(csv->deleteRecordSet(1, 9));
  EXPECT_FALSE(csv->deleteRecordSet(1));
  EXPECT_EQ(csv->encode(), "id,name\r1,z\r");
}

TEST(StringUtils, CountsAndTrims) {
  EXPECT_EQ(StringUtils::count("\"a\"b\"", "\""), 3);
  EXPECT_EQ(StringUtils::count("\"a\"b\"", "\"", 2, 5), 2);
  // A negative start counts from the end, so only the last two letters are searched.
  EXPECT_EQ(StringUtils::count("aaa", "aa", -2), 1);
  EXPECT_EQ(StringUtils::count("aaa", ""), 0);
  EXPECT_EQ(StringUtils::trim(", \ta,b \r\n"), "a,b");
  EXPECT_EQ(StringUtils::trim("xax", {"x"}), "a");
}
