/*
 * Loads the static tables at the start of the game and derives the lists that depend on several of
 * them. startUp() takes each table from a TableSource through Loader, which translates its texts,
 * and copies it into rows or keeps it as a Value. The order matters, because recipes need the
 * items, and portraits need the sorted monsters and the skins. The sorted lists hold pointers into
 * the tables, so they must be built again whenever a table is filled anew.
 */
#include "game/tables/table.h"

#include <algorithm>
#include <set>

#include "framework/ct.h"
#include "game/model/equip_build_vo.h"
#include "game/model/game_tools.h"
#include "game/model/img_center.h"
#include "game/model/item_vo.h"
#include "game/model/npc_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/home_rows.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/place_price_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/skill_row.h"
#include "game/tables/table_texts.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/log.h"
#include "runtime/system/file.h"
#include "ui/resources/rm.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

// The text is just the name that appears in the log when a row is missing. It needn't be the name
// of a file: cityInfo is a part of game_setting, and dazao a part of item_exchange_info. Where the
// rows come from is decided in startUp().
Rows<CityRow> Table::city_info{"cityInfo"};
Rows<MonsterRow> Table::monster_info{"monster_info"};
Rows<SkillRow> Table::monster_skill{"monster_skill"};
Rows<PlacePriceRow> Table::stack_price{"stack_price"};
Rows<StageRow> Table::stage_info{"stage_info"};
Rows<ItemRow> Table::item_info{"item_info"};
std::vector<EquipBuildVo> Table::equipbuild_list;
Rows<RoomRow> Table::room_info{"room_info"};
Rows<PlacePriceRow> Table::room_price{"room_price"};
Rows<TaskRow> Table::task_info{"task_info"};
Rows<AchiRow> Table::achi_info{"achi_info"};
Rows<GachaRow> Table::gacha_machine{"gacha_machine"};
Rows<NpcRow> Table::npc_info{"npc_info"};
Rows<EventRow> Table::event_table{"event_info"};
Rows<EntangleSkillRow> Table::entangle_skill{"entangleSkill"};
Rows<ExploreRow> Table::explore_info{"explore_info"};
Rows<ExploreTextRow> Table::explore_text{"explore_text"};
Rows<PayRow> Table::pay_info{"pay_info"};
Rows<PayTierRow> Table::payGift_info{"payGift_info"};
Rows<ExchangeRow> Table::exchange_info{"item_exchange_info"};
Rows<DazaoRow> Table::dazao_info{"dazao"};
Rows<AvatarRow> Table::avatar_info{"avatar_info"};
Rows<ShopRow> Table::shop_info{"shop_info"};
Rows<PveBotRow> Table::pve_bot{"pve_bot"};
Rows<StageSpRow> Table::stage_sp{"stage_sp"};
Rows<BossRow> Table::boss_info{"boss_info"};
Rows<SkinRow> Table::skin_info{"skin_info"};
Rows<MiniGameRow> Table::mini_game{"mini_game"};
Rows<PayTierRow> Table::chargeReward_info{"chargeReward_info"};

// The set lives as long as the program, so loading the tables again doesn't make the same row be
// logged a second time.
void logMissingRow(const std::string& table, const std::string& id) {
  static std::set<std::pair<std::string, std::string>> logged;
  if (logged.insert({table, id}).second) logLine("【tables】", table, "has no row", id);
}

namespace {
// Keeps only a reference to the source, so it must not outlive the call of startUp() that creates
// it.
struct Loader {
  const TableSource& source;
  bool complete = true;

  // A missing table doesn't stop the loading. It is logged and clears `complete`, unless it is
  // optional, and the rest still loads, so one start names all the required tables that are
  // missing.
  Value operator()(const std::string& id, bool optional = false) {
    auto table = readTable(source, id);
    if (table.none() && !optional) {
      logLine("【tables】", id, "is missing");
      complete = false;
    }
    // Must happen before rows are made from the table, since they take over the texts as they are
    // then.
    eachTableText(id, table, [](Value& text) { text = lang(text.text()); });
    return table;
  }
};

// Rows with equal keys keep their order in the file. The pointers survive later additions to the
// table, but not its next fill().
template <class Row, class Key>
std::vector<const Row*> sorted(const Rows<Row>& table, const Key& key) {
  std::vector<const Row*> rows;
  for (auto& one : table) rows.push_back(&one.second);
  std::ranges::stable_sort(rows, {}, key);
  return rows;
}

// The columns for single editions, such as platform_channel_xyz, have no field in the row, so they
// are moved to ownXyz before the row is read. The plain xyz lacks the underscore in front and
// stays a normal column. The loop runs over a copy of the rows because it erases from the map.
GameSettingRow readGameSetting(const Value& table) {
  std::map<std::string, std::string> ownXyz;
  if (auto columns = table.sharedMap())
    for (auto [name, value] : std::vector(columns->rows()))
      if (name.ends_with("_xyz") && columns->erase(name)) ownXyz[name] = value.text();
  auto setting = rowFrom<GameSettingRow>(table);
  setting.ownXyz = ownXyz;
  return setting;
}

// Sorts the lists in place: the copies in the loop share their lists with `diary`, so the order
// reaches the caller's row although it is const.
void sortDiary(const DiaryInfoRow& diary) {
  for (auto& all : {diary.cgs, diary.storys})
    if (auto rows = all.sharedList())
      std::stable_sort(rows->begin(), rows->end(),
                       [](const Value& a, const Value& b) { return a["sort"].num() < b["sort"].num(); });
  // Stories get consecutive numbers in their new order, so sort values 5, 20, 20 become 1, 2, 3.
  // The pictures in cgs keep the values of the table.
  int number = 0;
  for (auto& story : diary.storys.list()) story.set("sort", ++number);
}

// Needs item_info to be filled. The list is emptied first, so that loading again doesn't double
// the recipes.
void buildRecipes() {
  Table::equipbuild_list.clear();
  for (auto& [id, item] : Table::item_info) {
    if (item.itemType != ItemType::TYPE_EQUIP || !item.canAlchemy) continue;
    EquipBuildVo recipe{.type = item.type,
                        .chance = item.chance,
                        .core = MaterialAmount::listOf(item.buildCore),
                        .material = MaterialAmount::listOf(item.buildMaterial)};
    // What the core items are themselves made of is added to the recipe's own material. A core
    // without a row in item_info is logged and adds the material of an empty row.
    for (auto& core : recipe.core) MaterialAmount::add(recipe.material, Table::item_info[core.name].material);
    Table::equipbuild_list.push_back(std::move(recipe));
  }
}

// Adds a portrait for each monster type that can be owned, and for each costume, after those of the table.
void buildAvatars() {
  // An id that the table already has gets the new row at its old place; other ids go to the end.
  auto add = [](int id, const char* type) {
    AvatarRow row;
    row.avatarId = id;
    row.type = type;
    row.img = ImgCenter::getMonAvatar(id);
    Table::avatar_info.put(id, row);
  };
  for (auto monster : Table::monster_infoArr)
    if (!monster->hideLib && !monster->pifu) add(monster->type, "entangle");
  for (auto& [id, skin] : Table::skin_info) add(skin.typeId, "skin");

  // Collected only after the last put(), so that the list contains the added portraits as well.
  Table::avatar_infoArr.clear();
  for (auto& [id, row] : Table::avatar_info) Table::avatar_infoArr.push_back(&row);
}

// Line breaks don't separate words. They are removed before the split, so the last word of a line
// and the first of the next run together unless a separator stands between them. A byte order mark
// would otherwise become part of the first word.
void readWords(std::string text) {
  if (text.starts_with("\xEF\xBB\xBF")) text.erase(0, 3);
  std::erase_if(text, [](char c) { return c == '\r' || c == '\n'; });
  GameTools::words.clear();
  for (auto& word : Paster::split(text))
    if (!word.text().empty()) GameTools::words.push_back(word.text());
}
}  // namespace

bool Table::startUp() {
  return startUp([](const std::string& id) -> Value {
    if (id == "channel_tag") {  // only exists in the editions of some stores, as a separate file
      auto file = File::resolve("app:/channel_tag.json");
      return file.exists() ? Value::parse(file.read(), id) : Value();
    }
    // An empty Value tells Loader that the table is missing. Resources that aren't JSON, like the
    // word list, arrive as one text.
    if (!RM::TXT->hasResource(id)) return {};
    if (RM::TXT->getResource(id)->type == "json") return RM::TXT->getJson(id);
    return RM::TXT->getTxt(id);
  });
}

// Returns false if a required table was missing; whatever could be loaded is in place even then.
bool Table::startUp(const TableSource& source) {
  Loader load{source};
  CT::scan();
  auto progress = [](const char* text) {
    if (onProgress) onProgress(text);
  };

  setting = rowFrom<SettingRow>(load("setting"));
  game_setting = readGameSetting(load("game_setting"));
  city_info.fill(game_setting.cityInfo);
  farm_level.fill(load("farm_level")["datas"]);
  monster_info.fill(load("monster_info")["datas"]);
  // The key is text, so the order goes by characters: a monster with sort 10 comes before one with
  // sort 9.
  monster_infoArr = sorted(monster_info, [](auto row) { return std::to_string(row->sort); });
  monster_skill.fill(load("monster_skill")["datas"]);
  monster_setting = rowFrom<MonsterSettingRow>(load("monster_setting"));
  monster_level.fill(load("monster_level")["datas"]);
  stack_info = rowFrom<StackInfoRow>(load("stack_price"));
  stack_price.fill(stack_info.datas);
  alchemyStack_price = stack_info.alchemyDatas;
  team_info = rowFrom<TeamInfoRow>(load("team_info"));
  // With "id" the rows are found by that member instead of by their key or position in the file.
  stage_info.fill(load("stage_info")["datas"], "id");
  item_info.fill(load("item_info")["datas"]);
  // Rooms don't carry their own type, so the key is written into each one before the rows are
  // read.
  auto rooms = load("room_info")["datas"];
  if (auto map = rooms.map())
    for (auto& [type, room] : map->rows()) room.set("type", type);
  room_info.fill(rooms);
  room_price.fill(load("room_price")["datas"]);
  task_info.fill(load("task_info")["datas"]);
  achi_info.fill(load("achi_info")["datas"]);
  diary_info = rowFrom<DiaryInfoRow>(load("diary_info"));
  sortDiary(diary_info);
  looptask_info = load("looptask_info")["citys"];
  activity_info = rowFrom<ActivityInfoRow>(load("activity_info"));
  gacha_machine.fill(load("gacha_machine")["datas"], "id");

  auto npcs = load("npc_info");
  npc_info.fill(npcs["datas"]);
  npc_position.clear();
  for (auto& row : npcs["positionNpc"].list()) {
    npc_position.push_back(make<PositionNPC>());
    npc_position.back()->ondata(row);
  }

  event_info = load("event_info");
  // Only the first call empties the table; the other two add to it, and an event with an id that
  // is already there replaces the earlier one. The monEvents go by their key or position instead
  // of typeId.
  event_table.fill(event_info["farmEvents"], "typeId");
  event_table.add(event_info["monEvents"]);
  event_table.add(event_info["stageEvents"], "typeId");

  entangle_info = rowFrom<EntangleInfoRow>(load("entangle_info"));
  entangle_skill.fill(entangle_info.entangleSkill);
  explore_info.fill(load("explore_info")["areas"]);
  explore_text.fill(load("explore_text")["datas"]);
  readWords(load("words").text());
  potential_info = rowFrom<PotentialInfoRow>(load("potential_info"));
  buildRecipes();

  pay_info.fill(load("pay_info")["datas"]);
  pay_infoArr = sorted(pay_info, &PayRow::id);
  payGift_info.fill(load("payGift_info")["datas"]);
  payGift_infoArr = sorted(payGift_info, &PayTierRow::id);
  mine_info = rowFrom<MineInfoRow>(load("mine_info"));
  auto exchanges = load("item_exchange_info");
  exchange_info.fill(exchanges["datas"]);
  exchange_infoArr = sorted(exchange_info, &ExchangeRow::id);
  dazao_info.fill(exchanges["dazao"]);
  build_info = load("build_info");
  tjchannel = load("tjchannel");
  server_info = load("server_info");
  progress("11%");

  avatar_info.fill(load("avatar_info")["datas"], "avatarId");
  pve_info = rowFrom<PveInfoRow>(load("pve_info"));
  auto shops = load("shop_info");
  // Empties the table first, since the four lists are then added one after the other. If an id is
  // in several lists, the row of the last one counts.
  shop_info.fill({});
  for (auto list : {"keShopList", "mustBeMoneyShopList", "moneyShopList", "removeShopList"})
    shop_info.add(shops[list], "id");
  pve_bot.fill(load("pve_bot")["datas"]);
  channel_tag = load("channel_tag", true);
  progress("12%");
  progress("13%");

  stage_sp.fill(load("stage_sp")["datas"]);
  boss_info.fill(load("boss_info")["boss"]);
  area_info = load("area_info");
  skin_info.fill(load("skin_info")["skins"]);
  mini_game.fill(load("mini_game", true)["miniGameCfg"]);
  chargeReward_info.fill(load("chargeReward_info", true)["datas"]);
  loopStage_info = load("loopStage_info", true);
  game_config = load("game_config");
  // Comes after avatar_info, skin_info and monster_infoArr are ready, because it reads all three.
  buildAvatars();
  CT::scan("Table::startUp");
  return load.complete;
}
