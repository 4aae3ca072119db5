/*
 * Compares the table files with the row structs that read them, and returns each difference as one
 * line of text. READERS says which struct reads which places of which table. rowFaults() first
 * walks the rows that exist, reporting names without a column and values that aren't numbers, and
 * notes every name it meets. Only then can it tell which columns no row has given, so the second
 * pass must follow the complete first one.
 */
#include "game/tables/row_check.h"

#include <cmath>
#include <map>
#include <set>

#include "game/tables/adventure_rows.h"
#include "game/tables/home_rows.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/place_price_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/setting_rows.h"
#include "game/tables/skill_row.h"
#include "game/tables/trade_rows.h"
#include "game/tables/value_path.h"

namespace {
// The row is static, one for each Row type, so the map that is returned can refer to its members
// after the call.
template <class Row>
FieldMap columnsOf() {
  static Row row;
  return fieldsOf(row);
}

// An empty path stands for the table itself, and a * for each member at that level. A table with
// rows inside rows needs an entry for each kind, as stage_info has for its stages and for their
// levels. A new row struct is checked only once it is entered here.
constexpr struct {
  const char *table, *rows;
  FieldMap (*columns)();
} READERS[] = {
    {"achi_info", "datas.*", columnsOf<AchiRow>},
    {"activity_info", "", columnsOf<ActivityInfoRow>},
    {"avatar_info", "datas.*", columnsOf<AvatarRow>},
    {"boss_info", "boss.*", columnsOf<BossRow>},
    {"boss_info", "boss.*.battle.*", columnsOf<BossFormRow>},
    {"chargeReward_info", "datas.*", columnsOf<PayTierRow>},
    {"diary_info", "", columnsOf<DiaryInfoRow>},
    {"entangle_info", "", columnsOf<EntangleInfoRow>},
    {"entangle_info", "entangleSkill.*", columnsOf<EntangleSkillRow>},
    {"event_info", "*.*", columnsOf<EventRow>},
    {"explore_info", "areas.*", columnsOf<ExploreRow>},
    {"explore_text", "datas.*", columnsOf<ExploreTextRow>},
    {"gacha_machine", "datas.*", columnsOf<GachaRow>},
    {"game_setting", "", columnsOf<GameSettingRow>},
    {"game_setting", "cityInfo.*", columnsOf<CityRow>},
    {"item_exchange_info", "datas.*", columnsOf<ExchangeRow>},
    {"item_exchange_info", "dazao.*", columnsOf<DazaoRow>},
    {"item_info", "datas.*", columnsOf<ItemRow>},
    {"mine_info", "", columnsOf<MineInfoRow>},
    {"mini_game", "miniGameCfg.*", columnsOf<MiniGameRow>},
    {"monster_info", "datas.*", columnsOf<MonsterRow>},
    {"monster_setting", "", columnsOf<MonsterSettingRow>},
    {"monster_skill", "datas.*", columnsOf<SkillRow>},
    {"npc_info", "datas.*", columnsOf<NpcRow>},
    {"payGift_info", "datas.*", columnsOf<PayTierRow>},
    {"pay_info", "datas.*", columnsOf<PayRow>},
    {"potential_info", "", columnsOf<PotentialInfoRow>},
    {"pve_bot", "datas.*", columnsOf<PveBotRow>},
    {"pve_info", "", columnsOf<PveInfoRow>},
    {"room_info", "datas.*", columnsOf<RoomRow>},
    {"room_price", "datas.*", columnsOf<PlacePriceRow>},
    {"setting", "", columnsOf<SettingRow>},
    {"shop_info", "*.*", columnsOf<ShopRow>},
    {"skin_info", "skins.*", columnsOf<SkinRow>},
    {"stack_price", "", columnsOf<StackInfoRow>},
    {"stack_price", "datas.*", columnsOf<PlacePriceRow>},
    {"stage_info", "datas.*", columnsOf<StageRow>},
    {"stage_info", "datas.*.level.*", columnsOf<StageLevelRow>},
    {"stage_sp", "datas.*", columnsOf<StageSpRow>},
    {"task_info", "datas.*", columnsOf<TaskRow>},
    {"task_info", "datas.*.startStep", columnsOf<TaskStepRow>},
    {"task_info", "datas.*.steps.*", columnsOf<TaskStepRow>},
    {"team_info", "", columnsOf<TeamInfoRow>},
};
}  // namespace

std::vector<std::string> rowFaults(const TableSource& source) {
  std::vector<std::string> faults;
  // The key is the columns function, not the table, so tables that share a struct also share their
  // names. A column that only room_price gives counts as found for stack_price, too.
  std::map<FieldMap (*)(), std::set<std::string>> found;
  auto add = [&](const std::string& table, const std::string& place, const std::string& what) {
    faults.push_back(table + (place.empty() ? ".json" : ".json " + place) + ": " + what);
  };
  for (auto& reader : READERS) {
    auto columns = reader.columns();
    eachAt(readTable(source, reader.table), reader.rows, [&](Value& row, const std::string& place) {
      auto fault = [&](const std::string& what) { add(reader.table, place, what); };
      // Ends the check of this one row only; its names are then not noted as found.
      if (!row.map()) return fault("a row must be a map");
      for (auto& [name, value] : row.map()->rows()) {
        auto column = columns.find(name);
        // Noted even if the value turns out to be wrong, so that a faulty value isn't reported as
        // a missing column as well.
        found[reader.columns].insert(name);
        // NAN is the fallback of num(), so it comes back just when the value can't be read as a
        // number. Columns of types other than int and Number are accepted with whatever they hold.
        if (!column)
          fault("there is no column " + name);
        else if ((column->type->name == std::string_view("int") || column->type->name == std::string_view("Number")) &&
                 std::isnan(value.num(NAN)))
          fault(name + " should be a number");
      }
    });
  }
  // The insert also marks the column as reported, so structs with several entries complain once,
  // under the first of them. If no row gives kelevel, the line is "room_price.json datas.*: the
  // column kelevel is missing", and stack_price adds none. Columns declared with rare() may be
  // absent.
  for (auto& reader : READERS)
    for (auto& column : reader.columns().all)
      if (!column.rare && found[reader.columns].insert(std::string(column.name)).second)
        add(reader.table, reader.rows, "the column " + std::string(column.name) + " is missing");
  return faults;
}
