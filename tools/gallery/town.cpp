// Any town, open or not, for a keeper who is logged in already:  keeper rich, scene "town 4"
#include "gallery/scenes.h"
#include "game/centers/session/master_center.h"
#include "screens/city/city_panel.h"
#include "ui/popups/pop_center.h"

static const bool townKnown = addScene("town", [] {
  PopCenter::getIns()->closeAll(true);
  MasterCenter::getIns()->goCity(Value(sceneDetail()).whole(1));
  CityPanel::getIns()->popIn();
});
