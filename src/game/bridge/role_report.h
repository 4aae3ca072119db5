#pragma once
// Reports the keeper's progress to the edition's publisher. Each publisher has its own format. Does nothing on desktops
// and in editions without reports.
#include <string>

class RoleReport {
 public:
  static void serverChosen();
  static void created(const std::string& masterId, const std::string& name);
  static void loaded();
  static void entered(bool firstTime);
  static void levelledUp();
};
