#pragma once
// The desktop's own windows for choosing files. They stand beside the game, which runs on; who cancels gets no answer.
#include "runtime/core/callback.h"
#include "runtime/system/file.h"

struct FileDialog {
  enum Kind { FOLDER, FILE, FILES, SAVE } kind = FILE;
  std::string title;
  File start;  // where it opens; for SAVE the proposed file
  struct Filter {
    std::string description, extension;  // "*.jpg;*.png"
  };
  std::vector<Filter> filters = {};

  // One at a time: a second one takes the place of the first. Where the system has none, the log says so.
  void open(const Callback<const std::vector<File>&>& chosen) const;
};
