/*
 * Checks which known name is suggested for a misspelt one, and that no suggestion comes when the
 * match is too weak.
 */
#include "workshop/similar_names.h"

#include <gtest/gtest.h>

#include <vector>

TEST(SimilarNames, SuggestsTheMostLikelyNameForATypo) {
  const std::vector<std::string_view> names{"cure", "damage", "EVERYDAY", "monName", "stage0101", "stop", "true"};
  // Wrong case and swapped, missing, extra or replaced letters can lead to a suggestion. A
  // different digit doesn't, as stage0101 and stage0102 may both be meant.
  for (auto [written, question] : {std::pair{"monname", " (is it monName?)"},
                                   {"everyday", " (is it EVERYDAY?)"},
                                   {"ture", " (is it true?)"},
                                   {"damge", " (is it damage?)"},
                                   {"stoop", " (is it stop?)"},
                                   {"stage0102", ""},
                                   {"step", " (is it stop?)"},
                                   {"sto", ""},
                                   {"damaging", ""}})
    EXPECT_EQ(suggestion(written, names), question) << written;
}
