/*
 * Turns the game's model objects into Values that can be written as JSON, with the field names
 * their reader expects. The overloads of rowOf() handle single objects, while the functions that
 * take a MasterVo each pick one part of a player's state. They read the model without changing it
 * and share the helpers for maps and lists. Two conventions need care when a field is added: many
 * times are multiplied by 1000 on the way out, and some nested data is sent as JSON text inside a
 * string instead of as a nested value.
 */
#include "server/store/rows.h"

#include "game/model/alchemy_stack_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "server/service.h"

namespace {
// Keys become text, because JSON has no other kind: the key 7 is written as "7". `convert` gets
// each value and returns what is stored under its key.
template <class Map, class Convert>
Value mapOf(const Map& map, const Convert& convert) {
  auto all = std::make_shared<Value::Map>();
  for (auto& [key, value] : map) (*all)[Value(key).text()] = convert(value);
  return all;
}
// For maps whose values a Value can hold directly; the others pass their own `convert`.
template <class Map>
Value mapOf(const Map& map) {
  return mapOf(map, [](auto& value) { return Value(value); });
}

// Turns flags indexed by level into a list of the levels that are set. Index 0 is skipped, as
// levels count from 1: the flags 0, 1, 0, 1 give [1, 3]. An empty `levels` gives an empty list.
Value levelList(const HistoryVo::Levels& levels) {
  Value::List all;
  for (size_t level = 1; level < levels.size(); ++level)
    if (levels[level]) all.push_back(level);
  return all;
}
}  // namespace

// Three times are multiplied by 1000, so a timeGet of 5 is sent as 5000; code that reads a row
// back has to divide. Flags are sent as numbers instead of true and false. Several names differ
// from the model's: potential_atk becomes pAtk, and tplevel becomes tpLevel. The field
// entangleSkills is a string that contains JSON, which the reader must parse separately.
Value rowOf(const MonsterVo& mon) {
  return Value::object({{"id", mon.id},
                        {"typeId", mon.type},
                        {"nicName", mon.nicName},
                        {"timeGet", mon.timeGet * 1000},
                        {"timeStart", mon.timeStart * 1000},
                        {"mode", mon.mode},
                        {"process", mon.process},
                        {"roomId", mon.roomId},
                        {"level", mon.level},
                        {"exp", mon.exp},
                        {"tpLevel", mon.tplevel},
                        {"tpExp", mon.tpexp},
                        {"feel", mon.feel},
                        {"gAtk", double(mon.g_atk)},
                        {"gDef", double(mon.g_def)},
                        {"gHp", double(mon.g_hp)},
                        {"gDex", double(mon.g_dex)},
                        {"pAtk", double(mon.potential_atk)},
                        {"pDef", double(mon.potential_def)},
                        {"pHp", double(mon.potential_hp)},
                        {"pDex", double(mon.potential_dex)},
                        {"potentialLevel", mon.potentialLevel},
                        {"lock", int(mon.lock)},
                        {"sysLock", int(mon.sysLock)},
                        {"inExploreTeam", int(mon.inExploreTeam)},
                        {"equip1", mon.equip1},
                        {"equip2", mon.equip2},
                        {"equip3", mon.equip3},
                        {"equip4", mon.equip4},
                        {"equip5", mon.equip5},
                        {"giftTime", mon.giftTime * 1000},
                        {"skin", mon.skin},
                        {"entangle", int(mon.entangle)},
                        {"entangleLevel", mon.entangleLevel},
                        {"entangleSkills", mapOf(mon.entangleSkill).json()}});
}

// Looks at the object's real type, so a caller may pass equipment as a plain ItemVo and still get
// the additional fields. Other items have no isUsed, itemClass or equipParams at all.
Value rowOf(const ItemVo& item) {
  auto row = Value::object({{"id", item.id}, {"typeId", item.type}, {"num", item.num}});
  if (auto equip = dynamic_cast<const EquipVo*>(&item)) {
    auto values = Value::object({{"atkPoiType", equip->atkPoiType}});
    // Leaves out parameters that are 0, so a reader must take a missing name as 0. The field
    // atkPoiType is there even if it is 0.
    for (auto& one : Abilities::EQUIP_PARAS)
      if (double value = equip->*one.value) (*values.map())[std::string(one.name)] = value;
    // Refers to the map inside `row`, so the fields added here are part of what is returned.
    auto& more = *row.map();
    more["isUsed"] = int(equip->isUsed);
    more["itemClass"] = 3;
    more["equipParams"] = values.json();
  }
  return row;
}

Value rowOf(const StackVo& stack) {
  return Value::object({{"id", stack.id},
                        {"position", stack.position},
                        {"openType", stack.openType},
                        {"monsterId", stack.monsterId},
                        {"atkNum", stack.atkNum},
                        {"defNum", stack.defNum},
                        {"hpNum", stack.hpNum},
                        {"dexNum", stack.dexNum}});
}

// The name comes from autoName(), not straight from a field of the room.
Value rowOf(const RoomVo& room) {
  return Value::object(
      {{"id", room.id}, {"typeId", room.type}, {"openType", room.openType}, {"name", room.autoName()}});
}

// The monsters are a nested list here, whereas the row of an ExploreTeamVo has them as text.
Value rowOf(const TeamVo& team) {
  return Value::object({{"teamType", team.teamType}, {"teamName", team.teamName}, {"monsters", listOf(team.monsters)}});
}

// The model counts steps from 0 and the row from 1: a step of 0 is sent as a curStep of 1. The
// stepValue is sent unchanged.
Value rowOf(const TaskVo& task) {
  return Value::object(
      {{"id", task.id}, {"typeId", task.typeId}, {"curStep", task.step + 1}, {"stepValue", task.stepValue}});
}

// The field itemTypes is JSON text such as "[3,5]" while the station is starting. Otherwise it is
// an empty string, not "[]", whatever the model's list still contains.
Value rowOf(const AlchemyStackVo& station) {
  return Value::object({{"id", station.id},
                        {"starting", int(station.starting)},
                        {"endTime", station.endTime * 1000},
                        {"itemTypes", station.starting ? listOf(station.itemTypes).json() : ""}});
}

Value rowOf(const ExploreTeamVo& team) {
  // Cuts the brackets off the JSON: [3,5] becomes 3,5. An empty list is [], from which an empty
  // string remains.
  auto text = [](auto& list) {  // with commas between
    auto json = listOf(list).json();
    return json.substr(1, json.size() - 2);
  };
  // A team without a reward gets an empty string, because `reward` may be null. Otherwise the
  // reward's row is sent as JSON text.
  return Value::object({{"id", team.id},
                        {"area", team.area},
                        {"status", team.status},
                        {"endTime", team.endTime * 1000},
                        {"monsters", text(team.monsters)},
                        {"random", text(team.randoms)},
                        {"rewardResult", team.reward ? team.reward->row().json() : ""}});
}

// Contains each parameter, even if it is 0, unlike the equipParams of an item. Both go through
// EQUIP_PARAS, so a parameter added to that table appears in both.
Value rowOf(const Abilities& abilities) {
  auto all = std::make_shared<Value::Map>();
  for (auto& one : Abilities::EQUIP_PARAS) (*all)[std::string(one.name)] = abilities.*one.value;
  return all;
}

// Also merged into masterRow(), so a field added here appears there as well and must not share a
// name with one of its fields.
Value bonusRow(const MasterVo& master) {
  auto& add = master.globalAdd;
  return Value::object({{"globalAtk", double(add.atk)},
                        {"globalDef", double(add.def)},
                        {"globalHp", double(add.hp)},
                        {"globalDex", double(add.dex)}});
}

// Here timeTi is multiplied by 1000 but createTime isn't: the two are held in different units in
// the model.
Value masterRow(const MasterVo& master) {
  auto row = Value::object({{"id", master.id},
                            {"createTime", int64_t(master.createTime)},
                            {"level", master.level},
                            {"roleName", master.name},
                            {"farmName", master.farmName},
                            {"avatar", master.avatar},
                            {"exp", master.exp},
                            {"money", master.money},
                            {"ti", master.ti},
                            {"ke", master.ke},
                            {"timeTi", master.timeTi * 1000}});
  // Needs a variable of its own: the loop below walks through the map that it owns, which a
  // temporary could destroy before the first step.
  auto bonuses = bonusRow(master);
  for (auto& [name, value] : bonuses.map()->rows()) (*row.map())[name] = value;
  return row;
}

// `history` must not be null. For the two stage maps, levelList() reduces the flags under each key
// to a list of levels, so a key with no level set still appears, with an empty list. The daily
// counts leave under another name than in the model: payTypeDayCount becomes
// everyDayBuyProductNum.
Value historyRow(const MasterVo& master) {
  auto& history = *master.history;
  return Value::object({{"numAddMoney", history.numAddMoney},
                        {"numChicken", history.numChicken},
                        {"countBattle", history.countBattle},
                        {"guide_main", history.guide_main},
                        {"guide_record", listOf(history.guide_record)},
                        {"monLib", listOf(history.monLib)},
                        {"equipLib", listOf(history.equipLib)},
                        {"numFeedMonsters", mapOf(history.numFeedMonsters)},
                        {"numKillMonsters", mapOf(history.numKillMonsters)},
                        {"unlockStage", mapOf(history.unlockStage, levelList)},
                        {"passStage", mapOf(history.passStage, levelList)},
                        {"unlockTask", mapOf(history.unlockTask)},
                        {"passTask", mapOf(history.passTask)},
                        {"passAchi", listOf(history.passAchi)},
                        {"unlockCity", listOf(history.unlockCity)},
                        {"loopTask", mapOf(history.loopTask, [](auto& types) { return listOf(types); })},
                        {"loopTaskTime", history.loopTaskTime * 1000},
                        {"loopTaskNum", history.loopTaskNum},
                        {"payTypeCount", mapOf(history.payTypeCount)},
                        {"everyDayBuyProductNum", mapOf(history.payTypeDayCount)}});
}

// Of exchangeNum only the second part of each pair is sent, in the container's order. The keys are
// lost, so a reader can tell the entries apart only by their position.
Value secondRow(const MasterVo& master) {
  auto& history = *master.history;
  return Value::object({{"itemExchangeInfo", listOf(history.exchangeNum, [](auto& one) { return one.second; })},
                        {"unlockSkins", listOf(history.unlockSkins)},
                        {"timeEggItems", history.timeEggItems}});
}

// `activityHistory` must not be null. Only dailyGiftCheckTime is multiplied by 1000, and before
// the cast, so that a fraction isn't cut off too early: 1.5 gives 1500, not 1000. The other times
// are cast as they are. The vipTime comes from the master itself, not from its activity history.
Value activityRow(const MasterVo& master) {
  auto& activity = *master.activityHistory;
  return Value::object(
      {{"dailyGift", Value::object({{"dailyGiftCheckTime", int64_t(activity.dailyGiftCheckTime * 1000)},
                                    {"dailyGiftLevel", activity.dailyGiftLevel},
                                    {"dailyGiftCount", activity.dailyGiftCount},
                                    {"signCount", activity.dailyGiftSignCount}})},
       {"dailyCheck",
        Value::object({{"checkDay", activity.dailyCheckCount}, {"checkTime", int64_t(activity.dailyCheckTime)}})},
       {"vipInfo",
        Value::object({{"getTime", int64_t(activity.vipCheckTime)}, {"vipTime", int64_t(master.vipTime)}})}});
}

// Joins the gifts with commas and puts none before the first: a and b give "a,b". Without gifts
// the field is an empty string.
Value payRow(const MasterVo& master) {
  std::string gifts;
  for (auto& gift : master.history->payGiftTypes) gifts += (gifts.empty() ? "" : ",") + gift;
  return Value::object({{"payPoint", master.history->payPoint}, {"payGiftTypes", gifts}});
}

// The timers are sent as the model holds them, without the factor of 1000 that other rows apply to
// times.
Value eventTimersRow(const MasterVo& master) { return mapOf(master.randomEventTimer); }
Value eventsRow(const MasterVo& master) { return mapOf(master.randomEvent); }
