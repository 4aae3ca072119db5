// The counters where a keeper spends and collects, each by itself, for tours with a keeper:  scene "gacha ke"
#include "gallery/scenes.h"
#include "game/centers/quests/acti_center.h"
#include "screens/gacha/gacha_panel.h"
#include "screens/shop/shop_list_panel.h"

static const bool gachaKnown = addScene("gacha", [] { GachaPanel::popInGacha(sceneDetail()); }) &&
                               addScene("gifts", [] { ActiCenter::getIns()->autoPopActivity(); }) &&
                               addScene("stall", [] { ShopListPanel::showWithTeam(sceneDetail()); });
