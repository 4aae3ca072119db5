// Opens any town, even if it is still locked: ./play town 4
#include "gallery/scenes.h"
#include "game/centers/session/master_center.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "screens/city/city_panel.h"
#include "ui/popups/pop_center.h"

static const bool townKnown = addKeeperScene(
    "town",
    [] {
      PopCenter::getIns()->closeAll(true);
      MasterCenter::getIns()->goCity(Value(sceneDetail()).whole(1));
      CityPanel::getIns()->popIn();
    },
    [] { expectRow(Table::city_info); });
