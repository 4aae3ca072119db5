#pragma once
// Converts a story from the form in which writers write it (docs/stories.md) to the commands of a script file.
#include "runtime/core/value.h"

struct StoryText {
  explicit StoryText(const std::string& written);

  struct Line {
    int number;
    std::string text;
  };
  Value script;                // {"exps": […]}
  Value flags;                 // for the story's entry in the file list
  std::vector<Line> pictures;  // names of the files that the story uses, with their lines
  std::vector<Line> sounds;
  std::vector<Line> names;  // names that must exist in the game: "set gn.textDelay", "{gn.myName}", "event gacha {…}"
  std::vector<Line> faults;
};
