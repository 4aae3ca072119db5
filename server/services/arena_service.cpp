// The arena. Scores begin anew each week; opponents are the rivals, with a team of the bots' table near one's own.
#include "framework/maths/random.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/pve_info_vo.h"
#include "game/model/team_vo.h"
#include "game/rules/outings.h"
#include "game/tables/adventure_rows.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/rules/rivals.h"
#include "server/service.h"

namespace {
constexpr int ARENA_CLOSED = 100;
using Lineup = std::vector<Ref<MonsterVo>>;  // by position; null where nobody stands

const auto& arenaAreas() { return Table::pve_info["pveArea"].map()->rows(); }

std::string arenaArea(const Request& request) {
  auto area = request.text("pveAreaName");
  require(!Table::pve_info["pveArea"][area].none(), Request::MALFORMED);
  return area;
}

// Brought up to this week and this day.
Sheet& arenaRecord(Keeper& keeper, const std::string& area) {
  auto& record = keeper.sheet("arena", area);
  if (int week = record["week"].whole(); week != ServerClock::week())
    record.set({{"week", ServerClock::week()},
                {"preWeekScore", week == ServerClock::week() - 1 ? record["score"].whole() : 0},
                {"weekRewardGet", 0},
                {"score", 0},
                {"victoryNum", 0},
                {"defeatedNum", 0}});
  if (record["day"].whole() != ServerClock::today()) record.set({{"day", ServerClock::today()}, {"num", 0}});
  return record;
}

Value fighterRow(const MonsterVo& mon) {
  auto row = mon.abilityAdd.row();
  auto more = Value::object({{"monsterId", mon.id},
                             {"typeId", mon.type},
                             {"nicName", mon.nicName},
                             {"monLevel", mon.level},
                             {"monTpLevel", mon.tplevel},
                             {"skin", mon.skin},
                             {"atk", mon.atk()},
                             {"def", mon.def()},
                             {"hp", mon.hp()},
                             {"dex", mon.dex()}});
  for (auto& [name, value] : more.map()->rows()) (*row.map())[name] = value;
  for (int part = 1; part <= MonsterVo::EQUIP_SLOTS; ++part)
    if (auto worn = BagCenter::getIns()->getById(mon.equip(part)))
      (*row.map())["equip" + std::to_string(part) + "TypeId"] = worn->type;
  return row;
}

int powerOf(const Lineup& lineup) {
  int power = 0;
  for (auto& mon : lineup) power += mon ? GameMath::zl_monVo(*mon) : 0;
  return power;
}

Value sideOf(const Rival& who, int id, const Lineup& lineup, const Value& record) {
  Value::List fighters;
  for (auto& mon : lineup)
    if (mon) fighters.push_back(fighterRow(*mon));
  return Value::object(
      {{"masterInfo", Value::object({{"roleName", who.name}, {"level", who.level}, {"avatar", who.avatar}})},
       {"pveTeamInfo", listOf(lineup, [](auto& mon) { return mon ? mon->id : 0; })},
       {"pveBattleData", Value::object({{"masterId", id},
                                        {"score", record["score"]},
                                        {"pveZdl", powerOf(lineup)},
                                        {"victoryNum", record["victoryNum"]},
                                        {"defeatedNum", record["defeatedNum"]},
                                        {"pveData", Value(fighters).json()}})}});
}

// One of the three teams that the area allows and whose power is nearest. None: the game then plays a bot of its own.
Value botNear(const std::string& area, int power) {
  auto& rules = Table::pve_info["pveArea"][area];
  std::vector<const PveBotRow*> allowed;
  for (auto& [at, bot] : Table::pve_bot) {
    int stars = 0;
    for (auto& unit : bot.teamData["mons"].list()) stars += MonsterVo::getStar(unit["type"].whole());
    if (stars <= rules["maxStar"].whole() && bot.botType == rules["botType"].text()) allowed.push_back(&bot);
  }
  std::ranges::stable_sort(allowed, {}, [&](auto bot) { return std::abs(bot->zdl - power); });
  allowed.resize(std::min<size_t>(allowed.size(), 3));
  return allowed.empty() ? Value() : Random::element(allowed)->teamData;
}

Value opponentFor(Keeper& keeper, const std::string& area, int power) {
  auto team = botNear(area, power);
  if (team.none()) return Value::object({});
  Lineup lineup;
  for (auto& unit : team["mons"].list()) {
    auto& mon = lineup.emplace_back(make<MonsterVo>(unit["type"].whole()));
    mon->id = int64_t(lineup.size());
    mon->mode = MonsterVo::GROWN;
    mon->level = unit["level"].whole();
    mon->buildByArea();
  }
  lineup.resize(size_t(Table::team_info["battleTeamMaxNum"].whole()));
  auto rival = Random::element(Rival::all());
  rival.level = std::max(keeper->level + Random::integer(0, 2), GameMath::getLevelByStageNum(team["numMax"].whole()));
  auto& own = arenaRecord(keeper, area);
  auto record = Value::object({{"score", std::max(0, own["score"].whole() + Random::integer(-30, 30))},
                               {"victoryNum", own["victoryNum"].whole() + Random::integer(0, 3)},
                               {"defeatedNum", Random::integer(0, 4)}});
  auto bonuses = std::exchange(keeper->globalAdd, {});  // the keeper's bonds don't strengthen the other side
  auto side = sideOf(rival, INT32_MAX, lineup, record);
  keeper->globalAdd = bonuses;
  return side;
}

Value queryPVEInfo(Keeper& keeper, const Request&) {
  auto areas = Value::object({});
  for (auto& [area, rules] : arenaAreas()) (*areas.map())[area] = arenaRecord(keeper, area).data();
  return Value::object({{"pveInfo", areas}});
}

Value startPVE(Keeper& keeper, const Request& request) {
  auto area = arenaArea(request);
  require(keeper->history->openPve() && !arenaRests(), "挑战赛暂未开放，请稍后再来吧。", ARENA_CLOSED);
  int matches = 0;
  for (auto& [any, rules] : arenaAreas()) matches += arenaRecord(keeper, any)["num"].whole();
  require(matches < Table::pve_info["pveDayNum"].whole(), "今天的挑战次数已经用完了。");
  Lineup lineup;
  for (int64_t id : teamNamed(keeper, area).monsters) {
    lineup.push_back(id ? refTo(&keeper.monster(id)) : nullptr);
    require(!id || !lineup.back()->inExploreTeam, "战阵中的魔物正在外出探索。");
  }
  require(powerOf(lineup) > 0, "战阵中没有可用的魔物。");
  auto enemy = opponentFor(keeper, area, powerOf(lineup));
  beginFight(keeper, "arena " + area, listOf(Table::pve_bot, [](auto& bot) { return bot.second.teamData; }));
  arenaRecord(keeper, area).add("num");
  Rival self{.name = keeper->name, .level = keeper->level, .avatar = keeper->avatar, .strength = 0};
  return Value::object(
      {{"myself", sideOf(self, keeper.id(), lineup, arenaRecord(keeper, area).data())}, {"enemy", enemy}});
}

Value finishPVE(Keeper& keeper, const Request& request) {
  auto area = arenaArea(request);
  auto &report = request.body["battleDataReq"], &rules = houseRule("arena");
  endFight(keeper, "arena " + area, report);
  bool won = report["win"].flag();
  if (won) countVictory(keeper, report);
  auto& record = arenaRecord(keeper, area);
  record.add(won ? "victoryNum" : "defeatedNum");
  record.set("score", std::max(0, record["score"].whole() + rules[won ? "won" : "lost"].whole()));
  keeper.postScore("rank_" + area, ServerClock::week(), record["score"].big());
  countForWeek(keeper, "pve");
  return Value::object({{"reward", grant(keeper, rules[won ? "win" : "loss"])},
                        {"param", Value::object({{"finalScore", record["score"]}})}});
}

// Once a week, for one area.
Value getPVEWeekReward(Keeper& keeper, const Request& request) {
  auto area = arenaArea(request);
  for (auto& [any, rules] : arenaAreas()) require(!arenaRecord(keeper, any)["weekRewardGet"].flag(), "已经领取过了。");
  auto& record = arenaRecord(keeper, area);
  require(record["preWeekScore"].whole() > 0, "现在还没有奖励可以领取。");
  record.set("weekRewardGet", 1);
  auto rank = PveCenter::getIns()->getRankByScore(record["preWeekScore"].whole());
  return Value::object({{"reward", grant(keeper, Table::pve_info["pveArea"][area]["weekReward"][rank->img()])}});
}

const Service pveService("pveService", {{"queryPVEInfo", queryPVEInfo},
                                        {"startPVE", startPVE},
                                        {"finishPVE", finishPVE},
                                        {"getPVEWeekReward", getPVEWeekReward}});
}  // namespace
