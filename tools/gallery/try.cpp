// A place for whatever you are working on: ./play try, or a tour that begins with "scene try". Keep your changes here
// to yourself.
#include "gallery/gallery.h"
#include "gallery/monster_panel.h"
#include "ui/start_up.h"

void openTry() {
  startUserInterface({"baseui", "monsters", "gallery"});
  MonsterPanel::getIns()->popIn();
}
