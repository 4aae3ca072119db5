#pragma once
// A story as writers write it (docs/stories.md), turned into the commands of a script file.
#include "runtime/core/value.h"

struct StoryText {
  explicit StoryText(const std::string& written);

  struct Line {
    int number;
    std::string text;
  };
  Value script;                // {"exps": […]}
  Value flags;                 // for its entry in the file list
  std::vector<Line> pictures;  // names of the files that it needs, and where
  std::vector<Line> sounds;
  std::vector<Line> names;  // "set gn.textDelay", "{gn.myName}", "event gacha {…}": what it asks the game for
  std::vector<Line> faults;
};
