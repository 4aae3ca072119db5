/*
 * Finds a scene by name in a fixed table and opens it. For an unknown name it throws an error that
 * lists the known ones.
 */
#include "ui/scenes/scenes.h"

#include <map>
#include <stdexcept>

void openScene(const std::string& name) {
  static const std::map<std::string, void (*)()> scenes{{"meadow", openMeadow}};
  auto scene = scenes.find(name);
  if (scene != scenes.end()) return scene->second();
  std::string known;
  for (auto& [other, open] : scenes) known += " " + other;
  throw std::runtime_error("There is no scene " + name + ", but:" + known);
}
