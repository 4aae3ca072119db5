// A place for whatever you are working on: ./play try, or a tour that begins with "scene try". Keep your changes here
// to yourself.
#include "gallery/monster_panel.h"
#include "gallery/scenes.h"
#include "ui/start_up.h"

static const bool tryKnown = addScene("try", [] {
  startUserInterface({"baseui", "monsters", "gallery"});
  MonsterPanel::getIns()->popIn();
});
