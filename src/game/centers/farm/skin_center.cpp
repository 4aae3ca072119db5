/*
 * Lists the costumes of a monster type and puts one on a monster. setSkin() only sends the
 * request; dressed() books the change, takes over the reply's bonuses and then tells the
 * listeners.
 */
#include "game/centers/farm/skin_center.h"

#include <algorithm>

#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/qel_event.h"
#include "game/net/net_skin.h"
#include "game/rules/belongings.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"

Ref<SkinCenter> SkinCenter::getIns() { return getInstanceOrCreate<SkinCenter>(); }

std::vector<Ref<SkinVo>> SkinCenter::getMonAllSkins(int monTypeId, bool includeNormal, bool lockSkin) const {
  std::vector<Ref<SkinVo>> skins;
  if (includeNormal) skins.push_back(make<SkinVo>(0, monTypeId));
  for (auto& [id, row] : Table::skin_info) {
    if (row.monType != monTypeId) continue;
    if (auto skin = make<SkinVo>(Value(id).whole()); lockSkin || skin->unlock()) skins.push_back(skin);
  }
  // Sorts in descending order, first by unlocked state and then by id. The ids are compared as
  // text, so 9 comes before 12.
  std::ranges::sort(skins, std::greater(),
                    [](auto& skin) { return std::pair(skin->unlock(), std::to_string(skin->typeId)); });
  return skins;
}

void SkinCenter::setSkin(int64_t monsterId, int skinTypeId, const Callback<>& done, const Refused& refused) {
  auto mon = MonsterCenter::getIns()->getMonById(monsterId);
  NetSkin::getIns()->setSkin(monsterId, std::to_string(skinTypeId),
                             on<&SkinCenter::dressed>(this, mon, skinTypeId, done), refused);
}

void SkinCenter::dressed(const Ref<MonsterVo>& mon, int skin, const Callback<>& done, const Value& reply) {
  BagCenter::getIns()->book(Dress{*mon, make<SkinVo>(skin, mon->type)});
  // Updated before the two events, so that listeners read the new bonuses.
  mon->abilityAdd.update(reply["monAdd"]);
  announce(QELEvent::MONSTER_NUM_CHANGE, mon);
  announce(QELEvent::MONSTER_SKIN_CHANGE, mon);
  done();
}
