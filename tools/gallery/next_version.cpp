// Starts the launcher with an available update, for tours. `update` publishes the next version on the local server and
// starts the game. The update consists of installed files, some of them under other names. `update cht` does the same
// in traditional Chinese. With `update old`, this build is too old and only gets the message that there is a new one.
#include "autoplay/headless_game.h"
#include "gallery/scenes.h"
#include "launcher/home_edition.h"
#include "launcher/update_list.h"
#include "runtime/system/file.h"

namespace {
void publish(bool forNewBuilds) {
  auto shelf = File::resolve("storage:/server/updates");
  Value::List files;
  for (auto [src, from] : {std::pair{"data/snd/bgm/bgm_farm.mp3", "data/snd/bgm/bgm_rain.mp3"},
                           {"ui/title", "ui/title"},
                           {"lang.xml", "lang.xml"}}) {
    auto bytes = File::resolve(from).read();
    shelf.child(src).write(bytes);
    files.push_back(Value::object({{"src", src}, {"ver", 2}, {"size", bytes.size()}}));
  }
  std::string why = "这个版本太旧了，请下载新版本。";
  for (int lines = 1; lines < 6; lines *= 2) why += "<br/>" + why;
  auto written = Value::object({{"files", files}, {"ver", 2}, {"minVer", forNewBuilds ? 2 : 0}, {"minVerDes", why}});
  shelf.child(UpdateList::NAME).write(written.json());
}

void open() {
  bool old = sceneDetail() == "old";
  publish(old);
  HeadlessGame::getIns();
  HomeEdition::launch(old ? "" : sceneDetail());
}
}  // namespace

static const bool updateKnown = addScene("update", open);
