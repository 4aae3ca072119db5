/*
 * Builds one side of an arena match, either from a server record or from a bot's row adjusted to
 * the player's area. PveCharaDataVo drives both paths: onData() and onBot() create the profile and
 * battle data and fill the list of team positions. Both end with battle units in
 * pveBattleMonVoArray, converted by unitOf() for keepers and copied from the row for bots.
 */
#include "game/model/pve_chara_data_vo.h"

#include <algorithm>

#include "framework/maths/random.h"
#include "game/model/battle/battle_mon_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/game_math.h"
#include "game/model/game_tools.h"
#include "game/model/monster_vo.h"
#include "game/model/numbers.h"
#include "game/model/pve_info_vo.h"
#include "game/model/team_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"

void PveMasterInfoVo::onBot(const PveBotRow& bot) {
  auto& team = bot.teamData;
  int highest = 0, fighting = team["numMax"].whole();
  for (auto& unit : team["mons"].list()) highest = std::max(highest, unit["level"].whole());
  roleName = GameTools::makeRandomName();
  // Limited to the highest level of keepers, because monsters reach higher levels.
  level = std::min(highest + Random::integer(0, 3), GameMath::masterMaxLevel());
  // The 1 is listed twice to make it twice as likely as 2.
  avatar = Random::element(std::vector{1, 1, 2});
  // The level must permit as many fighting monsters as the bot's team has, so a level that is too
  // low is raised to the one that unlocks that number.
  if (GameMath::getStageNumByLevel(level) < fighting) level = GameMath::getLevelByStageNum(fighting);
}

Value PveBattleDataVo::unitOf(const Value& mondata, int teamPos) {
  // Only the filled equipment slots count: a type id of 0 or less is skipped, so the list can be
  // shorter than the number of slots.
  std::vector<int> ornaments;
  for (int slot = 1; slot <= MonsterVo::EQUIP_SLOTS; ++slot)
    if (int type = mondata["equip" + std::to_string(slot) + "TypeId"].whole(); type > 0) ornaments.push_back(type);

  // A temporary monster, given just the type, levels and skin, supplies the skills, attack
  // distance and base speeds of the unit. The dexterity bonuses are added to the speeds
  // separately, from the record.
  auto mon = make<MonsterVo>(mondata["typeId"].whole());
  mon->level = mondata["monLevel"].whole();
  mon->tplevel = mondata["monTpLevel"].whole();
  mon->buildSkill();
  mon->skin = mondata["skin"].whole();

  int dex = mondata["dex"].whole();
  auto unit = Value::object({{"setOScale", 0},
                             {"nicname", mondata["nicName"]},
                             {"level", mon->level},
                             {"type", mon->skinShowType()},
                             {"mode", 2},
                             {"teamPos", TeamVo::fieldPosition(teamPos)},
                             {"atk_dis", mon->atk_dis()},
                             {"spd_mov", mon->spd_move() + GameMath::addMovSpdByDex(dex)},
                             {"spd_atk", mon->spd_atk() + GameMath::addAtkSpdByDex(dex)},
                             {"autoValue", false},
                             {"ai", OPPONENT_AI},
                             {"ai_search", OPPONENT_AI},
                             {"mid", mondata["monsterId"]},
                             {"skill_1", mon->skill_1},
                             {"skill_1_lv", mon->skill_1_lv()},
                             {"skill_2", mon->skill_2},
                             {"skill_2_lv", mon->skill_2_lv()},
                             {"ornaments", listOf(ornaments)},
                             {"apRecovery", true},
                             {"atkStunTime", BattleMonVo::EQUIP_STUN_SECONDS},
                             {"defStunTime", BattleMonVo::EQUIP_STUN_SECONDS},
                             {"defStunType", EquipVo::kindAmong(ornaments, "defStun", "defStunType")},
                             {"atkStunType", EquipVo::kindAmong(ornaments, "atkStun", "atkStunType")}});
  // The remaining abilities are copied from the record under the same names, not calculated from
  // the temporary monster.
  for (auto& one : Abilities::EQUIP_PARAS) unit.set(std::string(one.name), mondata[std::string(one.name)]);
  return unit;
}

void PveBattleDataVo::onData(const Value& record, const PveCharaDataVo& info) {
  // This has to come first, since it fills pveTeamData from the JSON text in "pveData", which the
  // loop goes through.
  read(record);
  for (auto& mon : pveTeamData.list()) {
    if (!Table::monster_info.has(mon["typeId"])) continue;  // a type that is newer than this client's tables
    auto& team = info.pveTeamInfo;
    // The index of the monster's id in the team list is its position: id 7 in [5, 7, 9] gives 1. A
    // monster that isn't in the list gets -1.
    auto at = std::ranges::find_if(team, [&](const Value& id) { return id == mon["monsterId"]; });
    pveBattleMonVoArray.push_back(unitOf(mon, at == team.end() ? -1 : int(at - team.begin())));
  }
}

void PveBattleDataVo::onBot(const PveBotRow& bot, const PveAreaInfoVo& area) {
  // Scores below 40 stay as they are, so that subtracting up to 40 can't make the result negative.
  score = area.score < 40 ? area.score : area.score + Random::integer(-40, 40);
  pveZdl = bot.zdl;
  // With 100 victories in the player's area, the bot gets about 90 to 105, decimals cut off.
  victoryNum = toInt(area.victoryNum * Random::number(0.9, 1.05));
  defeatedNum = toInt(area.victoryNum * Random::number(0.8, 1.05));
  for (auto& row : bot.teamData["mons"].list()) {
    auto unit = Value::parse(row.json(), "pve_bot");  // a copy, because the battle changes it
    // The table's attack distance is a minimum: a recorded 100 with 150 in the table becomes 150,
    // but a recorded 200 stays.
    int reach = Table::monster_info[unit["type"]].atk_dis;
    if (unit["atk_dis"].whole() < reach) unit.set("atk_dis", reach);
    pveBattleMonVoArray.push_back(unit);
  }
}

void PveCharaDataVo::onData(const Value& record) {
  masterInfo = ofRow<PveMasterInfoVo>(record["masterInfo"]);
  // The team list must be set before the battle data is read, because that step looks up each
  // monster's position in it.
  pveTeamInfo = record["pveTeamInfo"].list();
  pveBattleData = make<PveBattleDataVo>();
  pveBattleData->onData(record["pveBattleData"], *this);
}

void PveCharaDataVo::onBot(const PveBotRow& bot, const PveAreaInfoVo& area) {
  masterInfo = make<PveMasterInfoVo>();
  masterInfo->onBot(bot);
  pveBattleData = make<PveBattleDataVo>();
  pveBattleData->onBot(bot, area);
  // Every position starts as empty. The lower limit of 0 keeps a negative table value from turning
  // into a huge size.
  pveTeamInfo.assign(size_t(std::max(0, Table::team_info.battleTeamMaxNum)), -1);
  // A negative position becomes a very large size_t, so this one comparison rejects positions on
  // both sides of the range.
  for (auto& unit : bot.teamData["mons"].list())
    if (size_t at = size_t(unit["teamPos"].whole()); at < pveTeamInfo.size()) pveTeamInfo[at] = unit;
}
