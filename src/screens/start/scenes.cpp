// What the program opens: the phones' edition in a window, or the desktop's.
#include "ui/scenes.h"

#include "launcher/home_edition.h"
#include "screens/start/game_start.h"

template <HomeEdition::Device device>
static void play() {
  HomeEdition::install(device);
  GameStart::openTitle();
}

static const bool known =
    addScene("phone", play<HomeEdition::PHONE>) && addScene("desktop", play<HomeEdition::DESKTOP>);
