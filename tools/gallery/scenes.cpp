#include "gallery/scenes.h"

#include <map>
#include <stdexcept>

static std::map<std::string, void (*)()>& scenes() {
  static std::map<std::string, void (*)()> all;
  return all;
}

bool addScene(const std::string& name, void (*open)()) { return scenes().emplace(name, open).second; }

static std::string openedDetail;
const std::string& sceneDetail() { return openedDetail; }

void openScene(const std::string& words) {
  auto name = words.substr(0, words.find(' '));
  openedDetail = words.substr(std::min(name.size() + 1, words.size()));
  auto scene = scenes().find(name);
  if (scene != scenes().end()) return scene->second();
  std::string known;
  for (auto& [other, open] : scenes()) known += " " + other;
  throw std::runtime_error("There is no scene " + name + ", but:" + known);
}
