#include "gallery/scenes.h"

#include <map>
#include <stdexcept>

#include "game/centers/session/game.h"
#include "touring/rehearsal.h"

namespace {
struct Scene {
  void (*open)();
  bool ofKeeper;
};
std::map<std::string, Scene>& scenes() {
  static std::map<std::string, Scene> all;
  return all;
}
std::string openedDetail;
}  // namespace

bool addScene(const std::string& name, void (*open)()) { return scenes().insert({name, {open, false}}).second; }
bool addKeeperScene(const std::string& name, void (*open)()) { return scenes().insert({name, {open, true}}).second; }

const std::string& sceneDetail() { return openedDetail; }

void openScene(const std::string& words) {
  auto name = words.substr(0, words.find(' '));
  openedDetail = words.substr(std::min(name.size() + 1, words.size()));
  auto scene = scenes().find(name);
  if (scene == scenes().end()) {
    std::string known;
    for (auto& [other, _] : scenes()) known += " " + other;
    throw std::runtime_error("There is no scene " + name + ", but:" + known);
  }
  if (scene->second.ofKeeper && !Game::master) Rehearsal::getIns()->logIn("rich");
  scene->second.open();
}
