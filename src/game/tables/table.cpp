#include "game/tables/table.h"

#include <algorithm>
#include <cmath>
#include <set>

#include "game/model/game_tools.h"
#include "game/model/img_center.h"
#include "game/model/item_vo.h"
#include "game/model/npc_vo.h"
#include "game/tables/table_texts.h"
#include "runtime/core/log.h"
#include "runtime/core/mapper.h"
#include "runtime/system/file.h"
#include "ui/resources/rm.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

std::function<void(const std::string& progress)> Table::onProgress;
Value Table::setting;
Value Table::game_setting;
Rows<Value> Table::city_info{"cityInfo"};
Rows<Value> Table::farm_level{"farm_level"};
Rows<MonsterRow> Table::monster_info{"monster_info"};
std::vector<const MonsterRow*> Table::monster_infoArr;
Rows<SkillRow> Table::monster_skill{"monster_skill"};
Value Table::monster_setting;
Value Table::monster_group;
Value Table::monster_element;
Rows<Value> Table::monster_level{"monster_level"};
Value Table::stack_info;
Rows<PlacePriceRow> Table::stack_price{"stack_price"};
Value Table::alchemyStack_price;
Value Table::team_info;
Rows<Value> Table::stage_info{"stage_info"};
Rows<ItemRow> Table::item_info{"item_info"};
std::vector<EquipBuildVo> Table::equipbuild_list;
Rows<Value> Table::room_info{"room_info"};
Rows<PlacePriceRow> Table::room_price{"room_price"};
Rows<Value> Table::task_info{"task_info"};
Rows<Value> Table::achi_info{"achi_info"};
Value Table::diary_info;
Value Table::looptask_info;
Value Table::activity_info;
Rows<Value> Table::gacha_machine{"gacha_machine"};
Rows<Value> Table::npc_info{"npc_info"};
std::vector<Ref<PositionNPC>> Table::npc_position;
Value Table::event_info;
Rows<Value> Table::event_table{"event_info"};
Value Table::entangle_info;
Rows<Value> Table::entangle_skill{"entangleSkill"};
Rows<Value> Table::explore_info{"explore_info"};
Rows<Value> Table::explore_text{"explore_text"};
Value Table::potential_info;
Rows<Value> Table::pay_info{"pay_info"};
Value::List Table::pay_infoArr;
Rows<Value> Table::payGift_info{"payGift_info"};
Value::List Table::payGift_infoArr;
Value Table::mine_info;
Rows<Value> Table::exchange_info{"item_exchange_info"};
Value::List Table::exchange_infoArr;
Value Table::dazao_info;
Value Table::build_info;
Value Table::tjchannel;
Value Table::server_info;
Value Table::channel_tag;
Rows<Value> Table::avatar_info{"avatar_info"};
Value::List Table::avatar_infoArr;
Value Table::pve_info;
Rows<Value> Table::shop_info{"shop_info"};
Value::List Table::pve_bot;
Rows<Value> Table::stage_sp{"stage_sp"};
Rows<Value> Table::boss_info{"boss_info"};
Value Table::area_info;
Rows<Value> Table::skin_info{"skin_info"};
Rows<Value> Table::mini_game{"mini_game"};
Rows<Value> Table::chargeReward_info{"chargeReward_info"};
Value Table::loopStage_info;
Value Table::game_config;

void logMissingRow(const std::string& table, const std::string& id) {
  static std::set<std::pair<std::string, std::string>> told;
  if (told.insert({table, id}).second) logLine("【tables】", table, "has no row", id);
}

namespace {
struct Loader {
  const TableSource& source;
  bool complete = true;

  Value operator()(const std::string& id, bool optional = false) {
    auto table = readTable(source, id);
    if (table.none() && !optional) {
      logLine("【tables】", id, "is missing");
      complete = false;
    }
    eachTableText(id, table, [](Value& text) { text = lang(text.text()); });
    return table;
  }
};

template <class Visit>
void eachRow(const Value& rows, const Visit& visit) {  // of a map by key, of a list by position
  if (auto map = rows.map())
    for (auto& [id, row] : map->rows()) visit(id, row);
  else
    for (size_t i = 0; i < rows.list().size(); ++i) visit(std::to_string(i), rows[i]);
}

void fillTable(Rows<Value>& table, const Value& rows, const char* idField = nullptr) {
  table.clear();
  eachRow(rows, [&](const std::string& id, const Value& row) { table.put(idField ? row[idField].text() : id, row); });
}

// Typed rows. A field that holds something else keeps its default and leaves a line in the log.
template <class Row>
void fillTable(Rows<Row>& table, const Value& rows, const char* name) {
  table.clear();
  eachRow(rows, [&](const std::string& id, const Value& data) {
    Row& row = table.put(id, Row());
    for (auto& field : fieldsOf(row).all) {
      auto& value = data[std::string(field.name)];
      bool number = field.type->name == std::string_view("int") || field.type->name == std::string_view("Number");
      if (number && !value.none() && std::isnan(value.num(NAN)))
        logLine("【tables】", name, id + ":", field.name, "should be a number");
      else
        field.type->read(field.at, value);
    }
  });
}

// Each row with its id as a member of its own.
void idInRow(const Rows<Value>& table, const char* field) {
  for (auto& [id, row] : table)
    if (auto map = row.sharedMap(); map && !map->find(field)) (*map)[field] = id;
}

template <class Key>
Value::List sorted(const Rows<Value>& table, const Key& key) {
  Value::List rows;
  for (auto& one : table) rows.push_back(one.second);
  std::stable_sort(rows.begin(), rows.end(), [&](const Value& a, const Value& b) { return key(a) < key(b); });
  return rows;
}
std::string idText(const Value& row) { return row["id"].text(); }
double idNumber(const Value& row) { return row["id"].num(); }

void sortDiary(const Value& diary) {
  for (auto member : {"cgs", "storys"})
    if (auto rows = diary[member].sharedList())
      std::stable_sort(rows->begin(), rows->end(),
                       [](const Value& a, const Value& b) { return a["sort"].num() < b["sort"].num(); });
  int number = 0;
  for (auto& story : diary["storys"].list())
    if (auto row = story.sharedMap()) (*row)["sort"] = ++number;
}

void buildRecipes() {
  Table::equipbuild_list.clear();
  for (auto& [id, item] : Table::item_info) {
    if (item.itemType != ItemType::TYPE_EQUIP || !item.canAlchemy) continue;
    EquipBuildVo recipe{.type = item.type,
                        .chance = item.chance,
                        .core = MaterialAmount::listOf(item.buildCore),
                        .material = MaterialAmount::listOf(item.buildMaterial)};
    for (auto& core : recipe.core) MaterialAmount::add(recipe.material, Table::item_info[core.name].material);
    Table::equipbuild_list.push_back(std::move(recipe));
  }
}

// Portraits of the table first, then one for each monster type that can be owned, and one for each costume.
void buildAvatars() {
  auto add = [](int id, const char* type) {
    auto row = Value::object({{"avatarId", id}, {"type", type}, {"img", ImgCenter::getMonAvatar(id)}});
    Table::avatar_infoArr.push_back(row);
    Table::avatar_info.put(id, row);
  };
  for (auto monster : Table::monster_infoArr)
    if (!monster->hideLib && !monster->pifu) add(monster->type, "entangle");
  for (auto& [id, skin] : Table::skin_info) add(skin["typeId"].whole(), "skin");
}

void readWords(std::string text) {
  if (text.starts_with("\xEF\xBB\xBF")) text.erase(0, 3);
  std::erase_if(text, [](char c) { return c == '\r' || c == '\n'; });
  GameTools::words.clear();
  for (auto& word : Paster::split(text)) GameTools::words.push_back(word.text());
}
}  // namespace

bool Table::startUp() {
  return startUp([](const std::string& id) -> Value {
    if (id == "channel_tag") {  // a plain file of the store's edition
      auto file = File::resolve("app:/channel_tag.json");
      return file.exists() ? Value::parse(file.read(), id) : Value();
    }
    if (!RM::TXT->hasResource(id)) return {};
    if (RM::TXT->getResource(id)->type == "json") return RM::TXT->getJson(id);
    return RM::TXT->getTxt(id);
  });
}

bool Table::startUp(const TableSource& source) {
  Loader load{source};
  auto progress = [](const char* text) {
    if (onProgress) onProgress(text);
  };

  setting = load("setting");
  game_setting = load("game_setting");
  fillTable(city_info, game_setting["cityInfo"]);
  fillTable(farm_level, load("farm_level")["datas"]);
  fillTable(monster_info, load("monster_info")["datas"], "monster_info");
  monster_infoArr.clear();
  for (auto& one : monster_info) monster_infoArr.push_back(&one.second);
  std::stable_sort(monster_infoArr.begin(), monster_infoArr.end(), [](const MonsterRow* a, const MonsterRow* b) {
    return std::to_string(a->sort) < std::to_string(b->sort);
  });
  fillTable(monster_skill, load("monster_skill")["datas"], "monster_skill");
  monster_setting = load("monster_setting");
  monster_group = monster_setting["group"];
  monster_element = monster_setting["element"];
  fillTable(monster_level, load("monster_level")["datas"]);
  stack_info = load("stack_price");
  fillTable(stack_price, stack_info["datas"], "stack_price");
  alchemyStack_price = stack_info["alchemyDatas"];
  team_info = load("team_info");
  fillTable(stage_info, load("stage_info")["datas"], "id");
  fillTable(item_info, load("item_info")["datas"], "item_info");
  fillTable(room_info, load("room_info")["datas"]);
  idInRow(room_info, "type");
  fillTable(room_price, load("room_price")["datas"], "room_price");
  fillTable(task_info, load("task_info")["datas"]);
  fillTable(achi_info, load("achi_info")["datas"]);
  idInRow(achi_info, "id");
  diary_info = load("diary_info");
  sortDiary(diary_info);
  looptask_info = load("looptask_info")["citys"];
  activity_info = load("activity_info");
  fillTable(gacha_machine, load("gacha_machine")["datas"], "id");

  auto npcs = load("npc_info");
  fillTable(npc_info, npcs["datas"]);
  npc_position.clear();
  for (auto& row : npcs["positionNpc"].list()) {
    npc_position.push_back(make<PositionNPC>());
    npc_position.back()->ondata(row);
  }

  event_info = load("event_info");
  fillTable(event_table, event_info["farmEvents"], "typeId");
  eachRow(event_info["monEvents"], [](const std::string& id, const Value& row) { event_table.put(id, row); });
  for (auto& row : event_info["stageEvents"].list()) event_table.put(row["typeId"], row);

  entangle_info = load("entangle_info");
  fillTable(entangle_skill, entangle_info["entangleSkill"]);
  fillTable(explore_info, load("explore_info")["areas"]);
  fillTable(explore_text, load("explore_text")["datas"]);
  readWords(load("words").text());
  potential_info = load("potential_info");
  buildRecipes();

  fillTable(pay_info, load("pay_info")["datas"]);
  pay_infoArr = sorted(pay_info, idText);
  fillTable(payGift_info, load("payGift_info")["datas"]);
  payGift_infoArr = sorted(payGift_info, idText);
  mine_info = load("mine_info");
  auto exchanges = load("item_exchange_info");
  fillTable(exchange_info, exchanges["datas"]);
  exchange_infoArr = sorted(exchange_info, idNumber);
  dazao_info = exchanges["dazao"];
  build_info = load("build_info");
  tjchannel = load("tjchannel");
  server_info = load("server_info");
  progress("11%");

  auto avatars = load("avatar_info")["datas"];
  avatar_infoArr = avatars.list();
  fillTable(avatar_info, avatars, "avatarId");
  pve_info = load("pve_info");
  auto shops = load("shop_info");
  shop_info.clear();
  for (auto list : {"keShopList", "mustBeMoneyShopList", "moneyShopList", "removeShopList"})
    for (auto& row : shops[list].list()) shop_info.put(row["id"], row);
  pve_bot = load("pve_bot")["datas"].list();
  channel_tag = load("channel_tag", true);
  progress("12%");
  progress("13%");

  fillTable(stage_sp, load("stage_sp")["datas"]);
  fillTable(boss_info, load("boss_info")["boss"]);
  area_info = load("area_info");
  fillTable(skin_info, load("skin_info")["skins"]);
  fillTable(mini_game, load("mini_game", true)["miniGameCfg"]);
  fillTable(chargeReward_info, load("chargeReward_info", true)["datas"]);
  loopStage_info = load("loopStage_info", true);
  game_config = load("game_config");
  buildAvatars();
  return load.complete;
}
