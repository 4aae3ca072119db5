/*
 * Compares the JSON tables of the game with a declared list of the records they may hold, and
 * reports what doesn't fit. RECORDS describes records by table and path in a short notation;
 * membersOf turns each description into rules, checkRecords finds the rules for a place with
 * leadsTo, and checkMembers applies them. Records with a kind and parameters, such as triggers,
 * are then checked a second time against the examples that SCRIPTS supplies. The top level of a
 * table has its own check, outlineFault, which uses the entries with an empty path. The rules also
 * remember values already seen, so one set must serve a whole table and must not be reused for
 * another.
 */
#include "workshop/record_check.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <set>

#include "battle/script/base_battle_controller.h"
#include "battle/script/base_mon_controller.h"
#include "battle/script/battle_area.h"
#include "battle/script/battle_trigger.h"
#include "game/model/abilities.h"
#include "game/model/achi_vo.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/condition_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/reward_vo.h"
#include "game/tables/value_path.h"
#include "runtime/core/lists.h"
#include "ui/texts/paster.h"
#include "workshop/row_check.h"
#include "workshop/similar_names.h"

namespace {
// The rules for one member of a record. membersOf fills them in and wrongValue tests them; only
// `seen` changes during the check, which is why the rules are passed on as non-const.
struct Member {
  // This is only a view, so the name it points to must outlive the rules.
  std::string_view kind = {};  // type of the value, named as in FieldType
  bool needed = false;
  bool own = false, single = false, plain = false, filled = false;
  std::set<std::string> seen = {};  // values so far, if `single` is true
  // The other member that must also be present when this one is.
  std::string with = {};
  // NAN in `least` means that there is no range. wrongValue tests only `least` for this, so a
  // range needs a minimum.
  double least = NAN, most = NAN;
};
using Members = std::map<std::string, Member, std::less<>>;

// Takes names and types from the fields that the game's own class declares, so a new field there
// is accepted here without a change to RECORDS. It makes nothing required; that comes from the
// record's `members`.
template <class Reader>
Members of() {
  Members all;
  Reader reader;
  for (auto& field : fieldsOf(reader).all) all[std::string(field.name)].kind = field.type->name;
  return all;
}

// Allows exactly the names in EQUIP_PARAS. The record that uses this has no "..." entry, so a
// misspelt ability is reported as unknown.
Members abilities() {
  Members all;
  for (auto& one : Abilities::EQUIP_PARAS) all[std::string(one.name)].kind = "Number";
  return all;
}

// The members that records at a place may have. They are the fields of the class in `reader`, and those in `members`:
//   type!      is required
//   level=1:9  is a number from 1 to 9, or a list of such numbers
//   id#        equals the key of its row
//   id*        is different in each row
//   items+num  also requires num
//   datas[]    is a list or an object
//   week[0]    is a list of numbers without quotes
//   daily[1]   is a list or an object with at least one entry
//   ...        other members are allowed: they are columns, which row_check.h checks, or can have any name
struct Record {
  // Names in `table` are separated by spaces and compared as a whole. An empty `path` stands for
  // the top level of the table.
  const char *table, *path;  // `table`: one or several, or "" for all. If several records match, the last counts
  const char* members;
  Members (*reader)() = nullptr;

  bool isIn(const std::string& id) const { return !*table || holds(Paster::split(table, " "), id); }
};
constexpr auto HOUSE = "house_rules";
// These lists are shared by several records. An open end after the colon sets no maximum:
// "num!=1:" is required and must be 1 or more. PIECES and PRICE differ only in `type` and
// `typeId`, so choose by what the reader of that place expects.
constexpr auto UNIT = "type! level!=1: autoValue nicname ornaments", REWARD = "mons[] items[]",
               PIECES = "type! num!=1:", PRICE = "typeId! num!=1:", MATERIAL = "name! value!=1:",
               BUTTON =
                   "open! img floatX floatY action actionPara condition passTask passStage hideBeforePass "
                   "darkBeforePass unpassMsg unpassStory";
// Order matters: the last match replaces earlier ones and isn't merged with them. At
// "cost.items.0" both "**.items.*" and "**.cost.items.*" match, and the later one makes `typeId`
// required instead of `type`. If the general entry came last, correct prices would be reported.
// Add specific records below general ones.
const Record RECORDS[] = {
    // the top level of tables; most contain only rows
    {"", "", "datas[]!"},
    {"diary_info entangle_info game_config mine_info monster_setting pve_info setting stack_price team_info tjchannel",
     "", "..."},
    {"activity_info", "", "weekActivity[1] ..."},
    {"game_setting", "", "tiCD=1: ..."},
    {"potential_info", "", "potentialLevelMaxAdd=1: ..."},
    {"build_info server_info", "", "...[]"},
    {"area_info", "", "areaInfo[]! areaMap[]!"},
    {"boss_info", "", "boss[]!"},
    {"brickData", "", "hero[]! skill[]! level[]! levelCost[]! paraName[]! tips[]! ..."},
    {"brickMon", "", "monster[]! monsterUI[]! stages[]! stageTips[]!"},
    {"event_info", "", "farmEvents[]! stageEvents[]! monEvents[]"},
    {"explore_info", "", "areas[]!"},
    {"item_exchange_info", "", "datas[]! dazao[]!"},
    {"loopStage_info", "", "weekLoopStages[]! rewards[]!"},
    {"looptask_info", "", "citys[]!"},
    {"mini_game", "", "miniGameCfg[]!"},
    {"npc_info", "", "datas[]! positionNpc[]!"},
    {"shop_info", "", "keShopList[] moneyShopList[] mustBeMoneyShopList[] removeShopList[]"},
    {"skin_info", "", "skins[]!"},
    // contents of rewards in the short form; more specific records follow below
    {"", "**.items.*", PIECES},
    {"", "**.mons.*", "type! num!=1: mode=0:2"},
    // fights
    {"", "**.battle", "battleField teams! groundType! time=-1: winType=1:4 loseType=1:4", of<BattleVo>},
    {"pve_info", "areaBattle.*.*", "battleField teams time=-1:", of<BattleVo>},
    {"", "**.teams.*", "numMax=0: waveUnlock mons!", of<BattleTeamVo>},
    {"pve_bot", "datas.*.teamData", "mons!", of<BattleTeamVo>},
    {"", "**.teams.*.mons.*", UNIT, of<BattleMonVo>},
    {"pve_bot", "datas.*.teamData.mons.*", UNIT, of<BattleMonVo>},
    {"", "**.battleField", "des fieldMode fieldName mapPoints mapAreas mapObjects"},
    {"setting", "defaultField.*", "des mapPoints mapAreas mapObjects"},
    {"", "**.mapPoints.*", "id! x! y! w h face"},
    {"", "**.mapAreas.*", "id! type! para x! y! w! h!"},
    {"", "**.mapObjects.*", "id type! x! y! scaleX scaleY layer"},
    {"", "**.controller.*", "id type! para!"},
    {"", "**.triggers.*", "id type! para! effects"},
    {"", "**.effects.*", "type! para!"},
    // rewards and costs
    {"", "**.reward", REWARD, of<RewardVo>},
    {"", "**.weekReward.*", REWARD, of<RewardVo>},
    {"activity_info", "dailyGift.*", REWARD, of<RewardVo>},
    {"activity_info", "dailyCheck.*", REWARD, of<RewardVo>},
    {"game_setting", "vipReward", REWARD, of<RewardVo>},
    {"", "**.rewards.*", "items+item_num item_num=0: item_chance=0:1 monsters+num num=0: chance=0:1 monMode=0:2",
     of<RewardPieceVo>},
    {"", "**.rewards.*.items.*", "name! value!=0:"},
    {"", "**.rewards.*.monsters.*", "name! value!=0:"},
    {"gacha_machine", "datas.*.eggs.*", "type! value!=0:"},
    {"gacha_machine", "datas.*.chance.*", "star!=1:5 percent!=0:100"},
    {"", "**.cost", "items", of<CostVo>},
    {"", "**.cost.items.*", PRICE},
    {"", "**.battleCost", "items", of<CostVo>},
    {"", "**.battleCost.items.*", PRICE},
    {"", "**.buildCost.*", "items", of<CostVo>},
    {"", "**.buildCost.*.items.*", PRICE},
    {"item_exchange_info", "datas.*", "id# need! reward! ..."},
    {"item_exchange_info", "datas.*.need", "items", of<CostVo>},
    {"item_exchange_info", "datas.*.need.items.*", PRICE},
    {"item_exchange_info", "datas.*.exchangeCondition", "exchangeType! exchangeNum!=1:"},
    {"pay_info", "datas.*", "id# ..."},
    {"shop_info", "*.*", "id* team! ..."},
    {"room_info", "datas.*", "type# maxNum!=1: ..."},
    {"room_info", "datas.*.need.*", PIECES},
    {"room_info", "datas.*.voucherNeed.*", PIECES},
    // species, skills and items
    {"monster_info", "datas.*",
     "type# name! element! star!=1:5 hp! atk! def! dex! spd_move! spd_atk! atk_dis! atk_type2! move_1! move_2! ..."},
    {"monster_info", "datas.*.move_1", "type! spd! dis! freq!"},
    {"monster_info", "datas.*.move_2", "type! spd! dis! freq!"},
    {"monster_skill", "datas.*", "lv1! lv2! lv3! lv4! lv5! ..."},
    {"monster_skill", "datas.*.*", "name! des! cd!=1000: cost!=0: para! ..."},
    {"item_info", "datas.*", "type# name! itemType!=1:6 quality!=1:5 maxNum=1: ..."},
    {"item_info", "datas.*.para", "action! reward ti avatarType skinType team day"},
    {"item_info", "datas.*.position", "position! img floatX floatY scale rotation front"},
    {"item_info", "datas.*.material.*", MATERIAL},
    {"item_info", "datas.*.buildCore.*", MATERIAL},
    {"item_info", "datas.*.buildMaterial.*", MATERIAL},
    {"skin_info", "skins.*", "typeId# ..."},
    {"", "**.ability", "", abilities},
    // places and their conditions
    {"", "**.condition", "week[0]=0:6", of<ConditionVo>},
    {"task_info", "datas.*", "name! type!=1:5 steps! ..."},
    {"task_info", "datas.*.steps.*", "position! ..."},
    {"task_info", "datas.*.steps.*.statusValue", "num=0: level=1: mode=0:2 money=1: ..."},
    {"stage_info", "datas.*", "name! city! cgimg! level! ..."},
    {"stage_info", "datas.*.level.*", "cost!=0: reward! battle! ..."},
    {"explore_info", "areas.*", "id# ..."},
    {"event_info", "*.*", "typeId* chance!=0: ..."},
    {"npc_info", "datas.*", "name! avatar! ..."},
    {"npc_info", "positionNpc.*", "npc! position! random!=0:1 storys[]! condition"},
    {"activity_info", "specialBtn.*", BUTTON},
    {"stage_sp", "datas.*.btn.*", BUTTON},
    {"mine_info", "mines.*.btn.*", BUTTON},
    {"", "**.actionPara", "area dungeon id story team type"},
    {"area_info", "areaMap.*.stages.*", "stageId! x! y!"},
    {"area_info", "areaMap.*.positions.*", "posId! condition action actionPara position!"},
    {"mine_info", "mines.*.layers.*", "name! stage bg! objs!"},
    {"mine_info", "mines.*.layers.*.objs.*",
     "type! typeId! x! y! scaleX scaleY stageId btnType needItem passHide monType monMode monHeight rewardId"},
    {"loopStage_info", "rewards.*", "stage! reward!"},
    {"brickMon", "stages.*.*", "type! x! y!"},
    {"diary_info", "cgs.*", "sort! title! des! cg!"},
    {"diary_info", "cgs.*.cg.*", "story! img!"},
    {"diary_info", "storys.*", "sort! name! story! hide"},
    // the server's rules
    {HOUSE, "",
     "world! notice! newKeeper! growth! forge! shop! timeEgg! events! boss! arena! miniGames! rivals! letters! "
     "giftCodes"},
    {HOUSE, "world", "id! name!"},
    {HOUSE, "notice", "open! img text close closeMsg closeRealName iosOpenGift"},
    {HOUSE, "newKeeper", "money! ke! monster! room! task!"},
    {HOUSE, "growth", "keeperExpByStar! fineBreedingShare!=0:1 potionShare!=0:1 potentialShare!=0:1"},
    {HOUSE, "forge", "luck!=0:1"},
    {HOUSE, "shop", "discount!=0:1 discountEvery!=1: goods!"},
    {HOUSE, "shop.goods.*", "money=0: ke=0: itemNum!=1: buyNum!=1:"},
    {HOUSE, "timeEgg", "machine! eggs!=1:"},
    {HOUSE, "events", "farmMinutes!=1: quietStages!=0: stageChance!=0:1 rewards!"},
    {HOUSE, "events.rewards.*", "mons[] items[] task hideStages[]", of<RewardVo>},
    {HOUSE, "events.rewards.*.items.*", PIECES},
    {HOUSE, "boss", "from! until! hp!=1: othersShare!=0: days=1:7 each hunt! byDamage!"},
    {HOUSE, "boss.each.*", "from until hp=1: othersShare=0: days=1:7"},
    {HOUSE, "boss.hunt", REWARD, of<RewardVo>},
    {HOUSE, "boss.byDamage.*", "damage!=0: reward!"},
    {HOUSE, "arena", "won! lost! win! loss!"},
    {HOUSE, "arena.win", REWARD, of<RewardVo>},
    {HOUSE, "arena.loss", REWARD, of<RewardVo>},
    {HOUSE, "miniGames.*", "steps fixed"},
    {HOUSE, "rivals", "names! best!"},
    {HOUSE, "letters", "welcome! boss! unclaimed! copy! daily[1]!"},
    {HOUSE, "letters.*", "title content reward"},
    {HOUSE, "letters.daily.*", "title! content! reward"},
    {HOUSE, "giftCodes.*", REWARD, of<RewardVo>},
};

// Records whose parameters depend on their kind. `example` returns an example of the parameters of a kind, or null if
// the game doesn't know the kind. `besides` lists further parameters.
struct Script {
  // `kind` and `para` are the names of the members that hold the kind and its parameters: for
  // steps of quests these are statusType and statusValue.
  const char *table, *path, *kind, *para;
  Value (*example)(const std::string& kind);
  const char* besides;
  bool all = false;  // all parameters of the example are required
};
// The list of kinds is built once for each Type and then kept. An unknown kind gives an empty
// Value without a map, which checkRecords takes as the sign that the kind doesn't exist.
template <class Type>
Value exampleOf(const std::string& kind) {
  static const auto kinds = Type::dic();
  auto known = std::ranges::find(kinds, kind, &ScriptKind::type);
  return known == kinds.end() ? Value() : known->para;
}
// The empty object only says that the effect exists. Its parameters aren't known per kind, so all
// effects share the names in `besides`, and a parameter of one effect is accepted in any other.
Value effectExample(const std::string& kind) { return BattleTrigger::hasEffect(kind) ? Value::object({}) : Value(); }
// Only the names of the parameters count here; their values are illustrations and aren't compared.
// A goal without parameters still needs its {} because a missing entry means an unknown kind.
Value goalExample(const std::string& kind) {
  static const auto goals = Value::parse(R"({
    "none": {}, "battle": {}, "passStage": {"stage": "0101", "level": 1}, "passLevel": {"level": 5},
    "getItem": {"type": 30001, "num": 3}, "getMoney": {"money": 100}, "getMonster": {"type": 1001010, "num": 1},
    "killMonster": {"type": 1001010, "num": 5}, "unlockMonster": {"type": 1001020}, "sysLock": {"key": "taskFeedMon"}
  })");
  return goals[kind];
}
// Unlike in RECORDS, order doesn't matter: every entry that matches a place is checked. The paths
// keep controllers of units apart from those of the battle, which have other kinds.
constexpr Script SCRIPTS[] = {
    {"", "**.mons.*.controller.*", "type", "para", exampleOf<MonControllerType>,
     "interval num time movType realAtk loopTime percentMode mov stopMove bossPoint"},
    {"", "**.battle.controller.*", "type", "para", exampleOf<BattleControllerType>,
     "activited beforeTime afterTime afterWave afterWaveTeam num time movType realAtk loopTime percentMode bossPoint "
     "atk_dis"},
    {"", "**.mapAreas.*", "type", "para", exampleOf<BattleAreaType>, "team realAtk percentMode"},
    {"", "**.triggers.*", "type", "para", exampleOf<BattleTriggerType>, ""},
    {"", "**.triggers.*.effects.*", "type", "para", effectExample,
     "target mid id team wave event script skill startShow delay face xd yd damping buff num time movType realAtk "
     "loopTime percentMode color mov type position scale fps floatX floatY front stopMovie"},
    {"achi_info", "datas.*", "achiType", "achiPara", AchiType::achiTypeObject, ""},
    {"task_info", "datas.*.steps.*", "statusType", "statusValue", goalExample, "mode remove", true},
};

// Lays the notation over the fields of the reader: a name that the class has keeps its type unless
// brackets change it, and other names are added. For "week[0]=0:6" the result is an Array, plain,
// from 0 to 6.
Members membersOf(const Record& record) {
  auto all = record.reader ? record.reader() : Members();
  for (auto& one : Paster::split(record.members, " ")) {
    auto text = one.text();
    auto& member = all[text.substr(0, text.find_first_of("!#*=+["))];
    member.needed = text.find('!') != text.npos;
    // The marks # and * are only recognised as the last character. A + must also come last,
    // because everything after it is taken as the name of the other member.
    member.own = text.ends_with('#');
    member.single = text.ends_with('*');
    if (text.find('[') != text.npos) member.kind = "Array";
    member.plain = text.find("[0]") != text.npos;
    member.filled = text.find("[1]") != text.npos;
    if (auto plus = text.find('+'); plus != text.npos) member.with = text.substr(plus + 1);
    auto least = text.find('='), most = text.find(':');
    if (least == text.npos) continue;
    // For "level!=1:5" this reads "1" and the next line "5"; for "num!=1:" the next line reads an
    // empty text and falls back to INFINITY. The colon can't be left out: without it, the maximum
    // would be read from the whole text.
    member.least = Value(text.substr(least + 1, most - least - 1)).num();
    member.most = Value(text.substr(most + 1)).num(INFINITY);
  }
  return all;
}

// Returns an empty text if the number is fine, as wrongValue does.
std::string wrongNumber(const std::string& name, const Member& member, const Value& value) {
  // Numbers in quotes are otherwise accepted, because num() also reads texts. Members marked [0]
  // need this test before the range, or "3" would pass as 3.
  if (member.plain && value.kind() == Value::TEXT) return name + " should be without quotes: " + value.json();
  // Comparisons with NAN are false, so a value that isn't a number can't pass and gets the message
  // about the range.
  if (value.num(NAN) >= member.least && value.num(NAN) <= member.most) return "";
  auto most = std::isinf(member.most) ? " or more" : " to " + numberText(member.most);
  return name + " should be " + numberText(member.least) + most + ", not " + value.json();
}

// Tests the strictest rules first and returns only the first fault. `row` is the key of the
// record, which matters only for members marked #.
std::string wrongValue(const std::string& name, Member& member, const Value& value, const std::string& row) {
  if (member.own && value.text() != row) return name + " should be " + row + " as its row, not " + value.json();
  // insert() fails if an earlier record had the same value, so the second and later ones are
  // reported, not the first.
  if (member.single && !member.seen.insert(value.text()).second)
    return "another one has the " + name + " " + value.text();
  bool list = value.kind() == Value::LIST;
  if (member.filled && (list ? value.list().empty() : value.map() && value.map()->size() == 0))
    return name + " needs at least one entry";
  // Without a range only the type is tested. The second case is for lists with a range: if `week`
  // is 3 instead of [3], the type is the fault, although 3 is within 0 to 6.
  if (std::isnan(member.least) || (member.kind == "Array" && !list)) return wrongKind(name, member.kind, value);
  // A single value is treated as a list of one, so a ranged member may hold either. An empty list
  // passes, unless [1] forbids it above.
  for (auto& one : list ? value.list() : Value::List{value})
    if (auto what = wrongNumber(name, member, one); !what.empty()) return what;
  return "";
}

// All errors of a record are reported in one line, because a misspelt member is usually also reported as missing.
void addTo(std::string& faults, const std::string& what) { faults += (faults.empty() ? "" : "; ") + what; }

// True if this is a single record where there should be a list of records.
bool isOne(const Value& records, const Members& members) {
  // A key that is the name of a member shows that the record itself stands where its rows should
  // be: "items": {"type": 30001, "num": 2} has the key `type`, while a proper object of rows has
  // their keys. `records` must be an object.
  return std::ranges::any_of(records.map()->rows(), [&](auto& row) { return members.contains(row.first); });
}

struct Unread {  // members of a record that the game doesn't read
  std::vector<std::string> names;
  bool othersMissing = false;  // true if other members are missing: the unread ones are probably misspelt
};

// Adds the faults of one record to `faults` and returns the names that no rule covers. `record`
// must be an object. The first loop looks at what is there, the second at what is missing.
Unread checkMembers(const Value& record, Members& members, const std::string& row, std::string& faults) {
  Unread unread;
  for (auto& [name, value] : record.map()->rows()) {
    auto known = members.find(name);
    // The entry "..." takes in all names without a rule of their own, and its own rules then apply
    // to them: with "...[]" each must be a list or an object.
    if (known == members.end()) known = members.find("...");
    if (known == members.end()) {
      addTo(faults, "unknown member " + name + suggestion(name, each(members, [](auto& one) { return one.first; })));
      unread.names.push_back(name);
    } else if (auto what = value.none() ? "" : wrongValue(name, known->second, value, row); !what.empty()) {
      addTo(faults, what);
    }
  }
  // Null and empty text count as missing, but 0 doesn't. The loop above skips null values, so a
  // required member that is null is reported once, as lacking.
  auto lacks = [&](const std::string& name) {
    auto& value = record[name];
    return value.none() || (value.kind() == Value::TEXT && value.text().empty());
  };
  auto miss = [&](const std::string& name) {
    addTo(faults, "lacks " + name);
    unread.othersMissing = true;
  };
  for (auto& [name, member] : members) {
    if (member.needed && lacks(name)) miss(name);
    // For "items+item_num", `items` without `item_num` is a fault, but `item_num` alone is not.
    if (!member.with.empty() && !lacks(name) && lacks(member.with)) miss(member.with);
  }
  return unread;
}

// Returns a hint if the names of unread members are in the code: the code may now read them at this place, too.
std::string remedyFor(const Unread& unread, const MisspeltNames::Words& known) {
  auto asked = [&](const std::string& name) {
    auto words = MisspeltNames::wordsIn(name);
    // includes() needs both sides sorted, which sets are. A name without letters has no words, and
    // an empty set is included in any other, so it must be ruled out first.
    return !words.empty() && std::ranges::includes(known, words);
  };
  bool read = !unread.othersMissing && std::ranges::any_of(unread.names, asked);
  return read ? "; if the code reads it here, list it in tools/workshop/record_check.cpp" : "";
}

// Returns a number. Times of day are converted to hours: 9.5 for "9:30".
double moment(const Value& value) {
  auto text = value.text();
  auto colon = text.find(':');
  return colon == text.npos ? value.num()
                            : Value(text.substr(0, colon)).num() + Value(text.substr(colon + 1)).num() / 60;
}

// Rewards have a short form and a long one (`rewards`). If there is a long one, possibly from the defaults, the game
// ignores the short form.
void checkForm(const Value& reward, std::string& faults) {
  for (auto name : {"items", "mons"})
    if (!reward["rewards"].none() && !reward[name].list().empty())
      addTo(faults, std::string(name) + R"( only count within rewards here: [{"item_num": 1, "items": [{"name": )" +
                        R"("30001,1,3", "value": 1}]}])");
}

// Checks that no minimum is above its maximum.
void checkRanges(const Value& record, std::string& faults) {
  // The minimum may stand anywhere in a name: "minHp" is compared with "maxHp". Names that merely
  // contain these letters do no harm, because their counterpart doesn't exist: "miniGames" would
  // need "maxiGames".
  for (auto& [name, value] : record.map()->rows())
    for (auto [least, most] : {std::pair{"min", "max"}, {"Min", "Max"}, {"start", "end"}, {"from", "until"}}) {
      auto at = name.find(least);
      if (at == name.npos) continue;
      auto other = std::string(name).replace(at, std::strlen(least), most);
      auto& end = record[other];
      // An end of 0 means no limit, unless it is written as a time: from "9:30" until "0:00" is
      // reported, because 9.5 is above 0.
      bool bounded = end.num() != 0 || end.text().find(':') != std::string::npos;
      if (bounded && moment(value) > moment(end)) addTo(faults, name + " is above " + other + ": " + value.json());
    }
}

// Conditions give a time of day as hours × 100 + minutes. Up to 24, the number is probably meant as hours.
void checkHours(const Value& condition, std::string& faults) {
  // 0 passes as not set. A 9 is reported as 0:09 and an 18 as 0:18, which shows the author how the
  // game would read it.
  for (std::string name : {"startTime", "endTime"})
    if (int time = condition[name].whole(); time > 0 && time <= 24)
      addTo(faults, name + " is 0:" + (time < 10 ? "0" : "") + std::to_string(time) + ": 18:00 is written 1800");
}
}  // namespace

// Compares from the end, name by name, so that "**" at the start of a path can stand for any
// number of names, even none. "**.teams.*" fits "battle.teams.0": * takes "0", the names `teams`
// are equal, and "**" takes the rest. "**" works only as the first part; elsewhere it would be
// compared as a plain name.
bool leadsTo(std::string_view path, std::string_view place) {
  auto cutLast = [](std::string_view& way) {
    auto dot = way.rfind('.');
    // Without a dot, npos + 1 wraps to 0, so the whole rest is the last name.
    auto last = way.substr(dot + 1);
    way = way.substr(0, dot == way.npos ? 0 : dot);
    return last;
  };
  while (!path.empty() && path != "**") {
    if (place.empty()) return false;
    auto wanted = cutLast(path), here = cutLast(place);
    if (wanted != "*" && wanted != "#" && wanted != here) return false;
  }
  // The path is used up here or has come to "**". In the first case the place must be used up too,
  // or a short path would match deeper places.
  return place.empty() || path == "**";
}

// Returns the faults of the table's top level, or an empty text.
std::string outlineFault(const std::string& table, const Value& data) {
  // Never null after the loop, because the first entry of RECORDS matches every table. Keep that
  // entry.
  const Record* outline = nullptr;
  for (auto& record : RECORDS)
    if (!*record.path && record.isIn(table)) outline = &record;
  if (!data.map()) return "should begin with {";
  std::string faults;
  auto members = membersOf(*outline);
  auto unread = checkMembers(data, members, "", faults);
  // A surplus } closes a record early, so members that belong deeper end up at the top level. If
  // required members are missing as well, a misspelt name is more likely, and the hint is left
  // out.
  bool slipped = !unread.names.empty() && !unread.othersMissing;
  return faults + (slipped ? ": is there a } too many above it?" : "");
}

void checkRecords(const std::string& table, const Value& data, const MisspeltNames::Words& known,
                  const Report& report) {
  // Built once per call, so `seen` covers the whole table: the path "*.*" of shop_info shares one
  // set, and an id in two of its lists is reported. The pointers from membersAt stay valid because
  // nothing is added after this loop.
  std::vector<std::pair<const char*, Members>> records;
  for (auto& record : RECORDS)
    if (record.isIn(table)) records.emplace_back(record.path, membersOf(record));
  auto membersAt = [&](const std::string& place) {
    // Searches backwards, so the last matching record wins.
    auto found = std::find_if(records.rbegin(), records.rend(), [&](auto& one) { return leadsTo(one.first, place); });
    return found == records.rend() ? nullptr : &found->second;
  };
  std::vector<std::string> nowhere;  // wrong places, below which nothing is checked
  eachAt(data, "**", [&](Value& at, const std::string& place) {
    // Only objects have members to check. Skipping what lies below a wrong place avoids a flood of
    // follow-up faults, and needs a record to be visited before its contents.
    if (!at.map() || std::ranges::any_of(nowhere, [&](auto& above) { return place.starts_with(above); })) return;
    std::string faults;
    checkRanges(at, faults);
    checkForm(at, faults);
    if (leadsTo("**.condition", place)) checkHours(at, faults);
    // The added ".*" asks for the rules of a row below this place. This must come before the check
    // of the members, which would take the members of the single record for keys of rows.
    if (auto each = membersAt(place + ".*"); each && isOne(at, *each)) {
      nowhere.push_back(place + ".");
      return report(place, "should be like [{…}]");
    }
    if (auto members = membersAt(place)) {
      // The last part of the place is the key of the row, which members marked # must equal.
      auto unread = checkMembers(at, *members, place.substr(place.rfind('.') + 1), faults);
      // The dot at the end keeps a wrong `item` from also hiding its neighbour `items`.
      for (auto& name : unread.names) nowhere.push_back(place + "." + name + ".");
      faults += remedyFor(unread, known);
    }
    if (!faults.empty()) report(place, faults);
    for (auto& script : SCRIPTS) {
      if ((*script.table && script.table != table) || !leadsTo(script.path, place)) continue;
      auto kind = at[script.kind].text();
      // A missing kind isn't reported here; where it is required, RECORDS says so.
      if (kind.empty()) continue;
      auto example = script.example(kind);
      if (!example.map()) {
        // There is no common list of kinds to suggest from, so each word known from the code is
        // tried, and those that this script accepts are the candidates.
        auto kinds = only(known, [&](auto& name) { return script.example(name).map(); });
        report(place, "there is no " + std::string(script.kind) + " " + kind + suggestion(kind, kinds));
        continue;
      }
      Members members;
      // With `all`, every parameter in the example is required: a getItem goal needs both `type`
      // and `num`. Otherwise they are only permitted, like those in `besides`.
      for (auto& [name, value] : example.map()->rows()) members[name].needed = script.all;
      for (auto& name : Paster::split(script.besides, " ")) members[name.text()];
      std::string wrong;
      auto& para = at[script.para];
      if (para.none() && !members.empty()) report(place, "lacks " + std::string(script.para));
      if (para.map())
        if (auto unread = checkMembers(para, members, "", wrong); !script.all) wrong += remedyFor(unread, known);
      if (!wrong.empty()) report(place + "." + script.para + " of " + kind, wrong);
    }
  });
}
