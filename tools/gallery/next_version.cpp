// The launcher with something to do, for tours: publishes the next version on the local server and starts the game.
// `update cht` does so in traditional Chinese. What it publishes are installed files under the names of others.
#include "gallery/scenes.h"
#include "launcher/home_edition.h"
#include "launcher/update_list.h"
#include "runtime/system/file.h"
#include "touring/rehearsal.h"

namespace {
void publish() {
  auto shelf = File::resolve("storage:/server/updates");
  Value::List files;
  for (auto [src, from] : {std::pair{"data/snd/bgm/bgm_farm.mp3", "data/snd/bgm/bgm_rain.mp3"},
                           {"ui/title", "ui/title"},
                           {"lang.xml", "lang.xml"}}) {
    auto bytes = File::resolve(from).read();
    shelf.child(src).write(bytes);
    files.push_back(Value::object({{"src", src}, {"ver", 2}, {"size", bytes.size()}}));
  }
  shelf.child(UpdateList::NAME).write(Value::object({{"files", files}, {"ver", 2}, {"minVer", 0}}).json());
}

void open() {
  publish();
  Rehearsal::getIns();
  HomeEdition::launch(sceneDetail());
}
}  // namespace

static const bool updateKnown = addScene("update", open);
