#pragma once
// The commands of the settings screen's console; only in trace mode. They open screens and change the keeper's record
// on this device; the server hears nothing of it.
#include "runtime/core/object.h"

class DeveloperConsole : public Object {
 public:
  std::string run(const std::string& command);  // gives what the input field shows afterwards

 private:
  void togglePoll();
  void poll();
  bool polling_ = false;
  int polls_ = 0;
};
