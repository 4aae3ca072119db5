/*
 * Checks that a story script reports a faulty line with its number, and lists the variables and
 * events that it mentions.
 */
#include "workshop/story_text.h"

#include <gtest/gtest.h>

TEST(StoryText, ReportsErrorsWithTheirLine) {
  for (auto line :
       {"left baker_sleepy", "left 1001010_sleepy", "-> nowhere", "? yes", "wait long", "dance", "shake bg 5 5 1",
        "a: [bold]x", "a: 1=1", "a: 1[r]2[r]3[r]4", "a: {gn.b", "event shop team", "a: {myName}!", "a: yes. ; a note",
        "? yes ; a note -> end", "a: yes.【l】", "{gn.a> yes", "music b 60"}) {
    StoryText story(std::string("; fine\n") + line);
    ASSERT_EQ(story.faults.size(), 1u) << line;
    EXPECT_EQ(story.faults[0].number, 2) << line;
  }
  EXPECT_TRUE(StoryText("set mood 3\na: {mood} ;-)\n ; {myName}").faults.empty());
}

TEST(StoryText, ListsTheVariablesAndEventsOfAStory) {
  StoryText story("; {gn.a}\nset gn.b happy\na: {gn.c}, {gn.d}!\n? {gn.e} -> end\nevent gacha {\"id\": \"task1\"}");
  std::string names;
  for (auto& [line, name] : story.names) names += std::to_string(line) + name + "\n";
  EXPECT_EQ(names, "2set gn.b\n3{gn.c\n3{gn.d\n4{gn.e\n5event gacha {\"id\": \"task1\"}\n");
}
