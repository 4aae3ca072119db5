#pragma once
// The commands of the console in the settings screen, which exists only in trace mode. They open screens, or change the
// keeper's record on this device. The server isn't informed.
#include "runtime/core/object.h"

class DeveloperConsole : public Object {
 public:
  std::string run(const std::string& command);  // returns the new text of the input field

 private:
  void togglePoll();
  void poll();
  bool polling_ = false;
  int polls_ = 0;
};
