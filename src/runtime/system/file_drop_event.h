#pragma once
// Sent by the stage for each file that is dropped on the desktop's window.
#include "runtime/core/event.h"

class FileDropEvent : public Event {
 public:
  static constexpr auto FILE_DROP = "fileDrop";
  explicit FileDropEvent(std::string path) : Event(FILE_DROP), path(std::move(path)) {}
  std::string path;
};
