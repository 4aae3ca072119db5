#pragma once
// What the publishers want to hear of a keeper's way, each in its own form. On the desktop, and in editions that want
// nothing, these do nothing.
#include <string>

class RoleReport {
 public:
  static void serverChosen();
  static void created(const std::string& masterId, const std::string& name);
  static void loaded();
  static void entered(bool firstTime);
  static void levelledUp();
};
