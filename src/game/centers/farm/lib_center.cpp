/*
 * Builds the library's entries from the tables on every call, numbers them and sorts them. The
 * lists of unlocked entries are filtered from the full ones, so an entry keeps its number whatever
 * the keeper has unlocked. Nothing is cached, so two calls return different objects for the same
 * type.
 */
#include "game/centers/farm/lib_center.h"

#include <algorithm>

#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/model/master.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

Ref<LibCenter> LibCenter::getIns() { return getInstanceOrCreate<LibCenter>(); }

std::vector<Ref<LibTypeVo>> LibCenter::getLibs() const {
  std::vector<Ref<LibTypeVo>> libs;
  for (auto row : Table::monster_infoArr)
    if (!row->hideLib) libs.push_back(make<LibTypeVo>(row->type));
  std::ranges::stable_sort(libs, {}, [](auto& lib) { return lib->sort(); });
  // Numbers follow the sorted order and start at 1, so this has to come after the sort.
  for (size_t i = 0; i < libs.size(); ++i) libs[i]->no = int(i) + 1;
  return libs;
}

std::vector<Ref<LibEquipVo>> LibCenter::getEquipLibs() const {
  std::vector<Ref<LibEquipVo>> libs;
  int numbers[7] = {};  // last number given to an entry, by quality; index 0: ornaments of all qualities
  for (auto& [id, row] : Table::item_info) {
    if (row.itemType != ItemType::TYPE_EQUIP || row.hideLib) continue;
    libs.push_back(make<LibEquipVo>(row.type));
    // Numbers are given in table order, before the sort. Part 2 with quality 8 is clamped to 6 and
    // counts in numbers[6]; part 4 counts in numbers[0] whatever its quality.
    libs.back()->no = ++numbers[row.part > 3 ? 0 : std::clamp(row.quality, 1, 6)];
  }
  std::ranges::stable_sort(libs, {}, [](auto& lib) { return lib->sort(); });
  return libs;
}

std::vector<Ref<LibTypeVo>> LibCenter::getUnlockLibs() const { return only(getLibs(), &LibTypeVo::unlock); }

std::vector<Ref<LibEquipVo>> LibCenter::getEquipUnlockLibs() const { return only(getEquipLibs(), &LibEquipVo::unlock); }

Ref<LibTypeVo> LibCenter::getLibByType(int monType) const {
  for (auto& lib : getLibs())
    if (lib->monType == monType) return lib;
  Alert::yes(lang("错误"), lang("没有类型为[{0}]的图鉴", monType));
  return nullptr;
}

bool LibCenter::checkUnlock(int type) const { return LibTypeVo::isKnown(type); }
bool LibCenter::checkEquipUnlock(int type) const { return Master->history->knowsEquip(type); }
// True for an empty list.
bool LibCenter::checkUnlocks(const std::vector<int>& types) const {
  return std::ranges::all_of(types, [&](int type) { return checkUnlock(type); });
}
// A type that is listed twice counts twice.
int LibCenter::getNumUnlockByMonTypes(const std::vector<int>& types) const {
  return int(std::ranges::count_if(types, [&](int type) { return checkUnlock(type); }));
}

void LibCenter::unlockLib(int type) {
  Master->history->monLib.push_back(type);
  Master->newSpecies.push_back(type);
}
