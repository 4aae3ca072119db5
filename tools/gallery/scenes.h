#pragma once
// Starting points by name, for ./play and for tours.
#include <string>

void openScene(const std::string& name);  // throws when there is none of that name
const std::string& sceneDetail();         // what stood behind the name and a blank: ./play story sys_guide_1
// In a file of tools/gallery/:  static const bool mailKnown = addScene("mail", [] { MailPanel::getIns()->popIn(); });
bool addScene(const std::string& name, void (*open)());
