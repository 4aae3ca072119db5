#pragma once
// Reports the keeper's progress to the publisher, in the format that each one requires. Does nothing on desktops and in
// editions without reports.
#include <string>

class RoleReport {
 public:
  static void serverChosen();
  static void created(const std::string& masterId, const std::string& name);
  static void loaded();
  static void entered(bool firstTime);
  static void levelledUp();
};
