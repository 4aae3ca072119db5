// What the program opens: the phones' edition in a window, or the desktop's. `./play phone cht`: in traditional
// Chinese.
#include "ui/scenes.h"

#include "launcher/home_edition.h"
#include "launcher/main_program.h"
#include "screens/start/game_start.h"

namespace {
class GameMain : public MainProgram {
  void start() override { GameStart::openTitle(); }
};

template <HomeEdition::Device device>
void play() {
  HomeEdition::install(device);
  HomeEdition::launch(sceneDetail());
}
}  // namespace

static const bool scenesKnown = Makers<MainProgram, std::string>::add<GameMain>("game") &&
                                addScene("phone", play<HomeEdition::PHONE>) &&
                                addScene("desktop", play<HomeEdition::DESKTOP>);
