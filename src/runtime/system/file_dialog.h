#pragma once
// The desktop's own dialogs for choosing files. The game continues while a dialog is open. If the player cancels it,
// `chosen` isn't called.
#include "runtime/core/callback.h"
#include "runtime/system/file.h"

struct FileDialog {
  enum Kind { FOLDER, FILE, FILES, SAVE } kind = FILE;
  std::string title;
  File start;  // the folder that the dialog shows first; for SAVE, the proposed file
  struct Filter {
    std::string description, extension;  // extension: such as "*.jpg;*.png"
  };
  std::vector<Filter> filters = {};

  // Only one dialog is open at a time: a second one replaces the first. If the system has no dialogs, this is logged.
  void open(const Callback<const std::vector<File>&>& chosen) const;
};
