// Screens where a keeper buys or collects something: ./play gacha ke, ./play gifts, ./play stall
#include "gallery/scenes.h"
#include "game/centers/quests/acti_center.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "screens/gacha/gacha_panel.h"
#include "screens/shop/shop_list_panel.h"

static const bool gachaKnown =
    addKeeperScene(
        "gacha", [] { GachaPanel::popInGacha(sceneDetail().empty() ? "ke" : sceneDetail()); },
        [] { expectRow(Table::gacha_machine); }) &&
    addKeeperScene("gifts", [] { ActiCenter::getIns()->autoPopActivity(); }) &&
    addKeeperScene("stall", [] { ShopListPanel::showWithTeam(sceneDetail()); });
