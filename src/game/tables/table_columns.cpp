/*
 * Compares the columns of table rows with lists of the names that are needed or allowed, and
 * returns a text for each row that lacks a needed one or has an unknown one. The allowed names
 * come partly from the lists here and partly from the fields of the row types, so that a new field
 * there needs no entry here. Tables without a list are not checked.
 */
#include "game/tables/table_columns.h"

#include <iterator>
#include <set>
#include <sstream>

#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/place_price_row.h"
#include "game/tables/value_path.h"

namespace {
using Names = std::set<std::string>;

// Makes an empty row only to ask it for its fields, whose names are the columns that the row type
// can read.
template <class Row>
Names columnsOf() {
  Row row;
  Names all;
  for (auto& field : fieldsOf(row).all) all.emplace(field.name);
  return all;
}

// The names are separated by spaces. A column may stand in more than one of the three places; it
// is needed as soon as it is in `needed`.
struct Columns {
  const char *table, *needed, *optional;
  Names (*ofRecord)() = nullptr;  // optional too
};
constexpr Columns COLUMNS[] = {
    {"achi_info", "name des achiType achiPara tag reward next unlock hide", ""},
    {"avatar_info", "avatarId des type img", "task achi"},
    {"chargeReward_info", "id team startTime endTime payPoint reward", ""},
    {"explore_text", "start enemy win find tired inspire inspired home", ""},
    {"gacha_machine", "id name des type money ke eggs chance img img_bg freegift", "item max getMoney"},
    {"item_exchange_info", "id des team need reward", "exchangeCondition"},
    {"item_info", "type name itemType quality des from sellable useable sellMoney maxNum", "", columnsOf<ItemRow>},
    {"monster_info",
     "type name element star job group sort des hp atk def dex hp_grow_min hp_grow_max atk_grow_min atk_grow_max "
     "def_grow_min def_grow_max dex_grow_min dex_grow_max time_1 time_2 sell_money sell_exp spd_move spd_atk atk_dis "
     "pow powdef skill_1 skill_2 atk_type1 atk_type2 move_1 move_2 voice",
     "", columnsOf<MonsterRow>},
    {"monster_skill", "name des lv1 lv2 lv3 lv4 lv5", ""},
    {"npc_info", "name des avatar", "darkMode"},
    {"payGift_info", "id name payPoint reward", ""},
    {"pay_info", "id name rmb usd krw iid payType skin num dayNum payPoint sort img tagimg bgimg reward", ""},
    {"pve_bot", "botType zdl teamData", ""},
    {"room_info", "type name element star maxNum sort pres need needMoney needKe voucherNeed canVoucher",
     "ambience view"},
    {"room_price", "", "", columnsOf<PlacePriceRow>},
    {"stack_price", "", "", columnsOf<PlacePriceRow>},
    {"stage_info", "id name des note tagname cgimg city special posmode closed linkNext nextStage level",
     "cost spIconImg spIconFloatX spIconFloatY spIconScale"},
    {"stage_sp", "tag condition stages btn", ""},
    {"task_info", "name des type startStep steps reward nextTasks unlockTasks unlockStages", "closed des2 taskLevel"},
};

// An empty text gives an empty set, so a table with nothing in `needed` accepts rows with no
// columns.
Names words(const char* text) {
  std::istringstream in(text);
  return {std::istream_iterator<std::string>(in), {}};
}
}  // namespace

std::vector<std::string> columnFaults(const TableSource& source) {
  std::vector<std::string> faults;
  for (auto& columns : COLUMNS) {
    Names needed = words(columns.needed), optional = words(columns.optional);
    if (columns.ofRecord) optional.merge(columns.ofRecord());
    // The defaults are already filled in here, so a needed column may come from them, and an
    // unknown name among them is reported for the rows that receive it.
    eachAt(readTable(source, columns.table), "datas.*", [&](Value& row, const std::string& place) {
      auto fault = [&](const std::string& what) { faults.push_back(columns.table + (".json " + place) + ": " + what); };
      // Leaves only this row; the next ones are still checked. The lines below need the map.
      if (!row.map()) return fault("a row must be a map");
      for (auto& name : needed)
        if (!row.map()->find(name)) fault("the column " + name + " is missing");
      for (auto& [name, value] : row.map()->rows())
        if (!needed.contains(name) && !optional.contains(name)) fault("table_columns.cpp knows no column " + name);
    });
  }
  return faults;
}
