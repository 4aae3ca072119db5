// A scene for trying out your current work: `./play try`, or a tour that begins with `scene try`. Don't commit your
// changes to this file.
#include "gallery/monster_panel.h"
#include "gallery/scenes.h"
#include "ui/start_up.h"

static const bool tryKnown = addScene("try", [] {
  startUserInterface({"baseui", "monsters", "gallery"});
  MonsterPanel::getIns()->popIn();
});
