#include "workshop/story_text.h"

#include <gtest/gtest.h>

TEST(StoryText, TellsFaultsWithTheirLines) {
  for (auto line : {"left baker_sleepy", "left 1001010_sleepy", "-> nowhere", "? yes", "wait long", "dance",
                    "shake bg 5 5 1", "a: [bold]x", "a: 1=1", "a: 1[r]2[r]3[r]4", "event shop team"}) {
    StoryText story(std::string("; fine\n") + line);
    ASSERT_EQ(story.faults.size(), 1u) << line;
    EXPECT_EQ(story.faults[0].number, 2) << line;
  }
}
