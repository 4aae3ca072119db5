/*
 * Keeps the scenes by name and opens them from words such as "story sys_guide_1". Both checkScene
 * and openScene go through sceneOf, which splits the words, finds the scene and runs its check, so
 * a wrong name or detail throws before anything opens.
 */
#include "gallery/scenes.h"

#include <map>
#include <stdexcept>

#include "autoplay/headless_game.h"
#include "game/centers/session/game.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

namespace {
struct Scene {
  void (*open)();
  void (*check)();
  bool ofKeeper;
};
// Scenes are added while static variables of other files are being set up, in no fixed order.
// Creating the map on the first call makes sure that it exists by then.
std::map<std::string, Scene>& scenes() {
  static std::map<std::string, Scene> all;
  return all;
}
std::string openedName, openedDetail;

const Scene& sceneOf(const std::string& words) {
  openedName = words.substr(0, words.find(' '));
  // Without a detail there is no space to skip, and min keeps the start inside the string: "ranch"
  // gives min(6, 5) = 5 and an empty detail. It is stored before the check, which reads it through
  // sceneDetail.
  openedDetail = words.substr(std::min(openedName.size() + 1, words.size()));
  auto scene = scenes().find(openedName);
  if (scene == scenes().end())
    refuseScene("scene " + openedName, listOf(scenes(), [](auto& one) { return one.first; }));
  if (scene->second.check) {
    // Reads the tables from the project's sources. The packed tables are loaded later and replace them.
    if (Table::stage_info.empty() && !Table::startUp(tableFolder("content/tables")))
      throw std::runtime_error("Scenes can't be opened without these tables.");
    scene->second.check();
  }
  return scene->second;
}
}  // namespace

bool addScene(const std::string& name, void (*open)(), void (*check)()) {
  // A name that is already taken keeps its first scene, and the result is false.
  return scenes().insert({name, {open, check, false}}).second;
}
bool addKeeperScene(const std::string& name, void (*open)(), void (*check)()) {
  return scenes().insert({name, {open, check, true}}).second;
}

const std::string& sceneDetail() { return openedDetail; }

void refuseScene(const std::string& what, const Value::List& known) {
  std::string line = "There is no " + what + ". Name one of:";
  for (auto& one : known) line += " " + one.text();
  throw std::runtime_error(line);
}

void expectDetail(const Value::List& known) {
  if (!openedDetail.empty() && !holds(known, Value(openedDetail))) refuseScene(openedName + " " + openedDetail, known);
}

void checkScene(const std::string& words) { sceneOf(words); }

void openScene(const std::string& words) {
  auto& scene = sceneOf(words);
  if (scene.ofKeeper && !Game::master) HeadlessGame::getIns()->logIn("rich");
  scene.open();
}
