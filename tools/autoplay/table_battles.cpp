#include "autoplay/table_battles.h"

#include "battle/field/battle_ground.h"
#include "battle/unit/battle_mon.h"
#include "framework/data/object_util.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/adventure/pve_center.h"
#include "game/centers/session/game.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/growth_attributes.h"
#include "game/model/monster_element.h"
#include "game/model/monster_vo.h"
#include "game/model/pve_chara_data_vo.h"
#include "game/model/pve_info_vo.h"
#include "game/model/team_vo.h"
#include "game/rules/growth.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/monster_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/core/random_source.h"

namespace {
constexpr auto FIGHTING_TEAM = "teamA";
constexpr int STEP = 10;  // after each ten levels, a monster needs its full potential to rise further

struct Usual {
  int fromLevel;           // lowest level of the monsters
  int keeperLevel;         // determines the size of the team
  std::string_view stars;  // a digit for each monster
};
constexpr Usual USUAL_TEAMS[] = {{1, 2, "1"},         {2, 3, "11"},        {6, 6, "111"},     {8, 7, "211"},
                                 {12, 12, "2221"},    {17, 16, "3222"},    {21, 18, "43222"}, {26, 22, "433322"},
                                 {31, 26, "4433332"}, {38, 30, "54433322"}};

// Battles that the main story reaches before players have trained their monsters. The teams consist of monsters that
// the story has given by then. With `potential`, the monsters have used the stones of the quest about potential.
struct Newcomers {
  std::string_view battle;
  std::vector<int> types;
  int level;
  int aim;  // intended wins in percent; below 50, the battle should be lost without orders
  bool potential = false;
};
constexpr int UNTRAINED = 10;  // highest level of monsters whose potential hasn't been raised
const Newcomers NEWCOMERS[] = {{"0102/1", {1001010}, 2, 97},
                               {"0103/1", {1001010, 1001020}, 3, 7},
                               {"0104/1", {1001010, 1001020}, 3, 60},
                               {"0105/1", {1001010, 1001020}, 4, 55},
                               {"0106/1", {1001010, 1001020, 1001030}, 6, 80},
                               {"0107/1", {1001010, 1001020, 1001030}, 6, 60},
                               {"0108/1", {1001010, 1001020, 1001030}, 7, 70},
                               {"0109/1", {1001010, 1001020, 1001030}, 8, 55},
                               {"0115/1", {1001010, 1001020, 1001030}, 9, 65},
                               {"0115/2", {1001010, 1001020, 1001030}, UNTRAINED, 20},
                               {"0201/1", {1001010, 1001020, 1001030}, UNTRAINED, 60},
                               {"0202/1", {1001010, 1001020, 2007010}, UNTRAINED, 80, true},
                               {"0203/1", {2007010, 2008010, 2009010}, UNTRAINED, 80, true},
                               {"0204/1", {2007010, 2008010, 2009010}, UNTRAINED, 60, true},
                               {"0205/1", {2007010, 2008010, 2009010, 1001010}, UNTRAINED, 80, true},
                               {"0210/1", {2007010, 2008010, 2009010, 1001010}, UNTRAINED, 80, true}};

const Newcomers* newcomersTo(const std::string& battle) {
  auto found = std::ranges::find(NEWCOMERS, battle, &Newcomers::battle);
  return found == std::end(NEWCOMERS) ? nullptr : &*found;
}

// Orders that decide battles: which monster goes where, and when. A character in the battle suggests each order. The
// first order for a battle wins it, or nearly does. Further orders for the same battle follow later suggestions.
struct Moment {
  double seconds;     // in battle time
  int64_t after = 0;  // if set, the seconds count from the death of this unit
};
struct Order {
  std::string_view battle;
  Moment from;
  int64_t who;     // id of a guest in the team, or ONE or ALL of the keeper's monsters
  int64_t target;  // id of a unit in the record, or NOBODY for an order to go to `place`
  Point place = {};
  int aim = 0;  // intended wins in percent for the usual team without orders
};
constexpr int64_t NOBODY = 0, ONE = 0, ALL = -1, GUEST = 99001, ENEMY = 99001;
constexpr Order ORDERS[] = {{"0103/1", {6}, ONE, ENEMY},
                            {"0104/1", {6}, ONE, ENEMY},
                            {"0104/1", {2, 99003}, ALL, 10001},
                            {"0105/1", {6}, ONE, ENEMY},
                            {"0105/1", {2, 99003}, ALL, 99002},
                            {"0106/1", {3}, GUEST, NOBODY, {95, 695}},
                            {"0106/1", {2, 99004}, ALL, 99002},
                            {"0107/1", {6}, GUEST, NOBODY, {580, 695}},
                            {"0107/1", {3, 10003}, GUEST, NOBODY, {95, 695}},
                            {"0108/1", {5}, ONE, ENEMY},
                            {"0108/1", {3, 99001}, ONE, 99002},
                            {"0109/1", {4}, ONE, 10001},
                            {"0109/1", {7, 10002}, ONE, 10004},
                            {"0115/1", {4}, GUEST, NOBODY, {250, 700}},
                            {"0115/1", {12}, 99002, NOBODY, {250, 640}},
                            {"0115/2", {5}, ALL, ENEMY},
                            {"0201/1", {5}, ONE, ENEMY},
                            {"0204/1", {3}, GUEST, NOBODY, {195, 695}},
                            {"0303/1", {6}, GUEST, NOBODY, {120, 690}, 60},
                            {"0305/1", {8}, ONE, 99002, {}, 60},
                            {"0401/1", {3}, ONE, ENEMY, {}, 97},
                            {"0403/1", {4}, GUEST, NOBODY, {430, 695}, 88},
                            {"0406/1", {4}, GUEST, NOBODY, {320, 695}, 93},
                            {"0502/1", {5}, GUEST, NOBODY, {95, 695}, 98}};

// Gives the orders of one battle at their times. An order is skipped if its target is dead by then.
struct Commander {
  void operator()(BattleGround& ground) {
    if (ground.paused) return;
    double now = ground.battleTime.passTime() / 1000.0;
    for (auto order = left.begin(); order != left.end(); ++order) {
      auto& [seconds, after] = order->from;
      if (after != NOBODY) {
        auto before = ground.findMonByMid(after, true);
        if (!before || !before->dead()) continue;
        seconds += now;
        after = NOBODY;
      }
      if (now < seconds || !give(*order, ground)) continue;
      if (order->who != ALL) left.erase(order);
      return;
    }
  }

  static bool give(const Order& order, BattleGround& ground) {
    auto target = order.target == NOBODY ? nullptr : ground.findMonByMid(order.target);
    if (order.target != NOBODY && !target) return false;
    for (auto mon : ground.findMonsByTeam(BattleTeamVo::PLAYER)) {
      bool meant = order.who > 0 ? mon->monVo->isNamed(order.who) : mon->targetMon != target;
      if (!meant || !ground.beginOrder(mon)) continue;
      target ? ground.orderAttack(target) : ground.orderMove(order.place);
      return true;
    }
    return false;
  }

  std::vector<Order> left;
};

int beatenBy(int element) { return Table::monster_setting.element[element]["counter"].whole(); }

// Returns random species with these stars: as many as possible of the element `liked`, as few as possible of `avoided`.
std::vector<int> speciesOf(std::string_view stars, int liked, int avoided) {
  auto left = Random::randomArr(Table::monster_infoArr);
  std::erase_if(left, [](auto row) { return row->hideLib || !row->skill_1; });  // food monsters have no skill
  std::ranges::stable_sort(left, {}, [&](auto row) { return (row->element == avoided) - (row->element == liked); });
  std::vector<int> types;
  for (char star : stars) {
    auto found = std::ranges::find_if(left, [&](auto row) { return row->star == star - '0'; });
    types.push_back((*found)->type);
    left.erase(found);
  }
  return types;
}

void exhaustPotential(MonsterVo& mon) {
  for (auto& attribute : GROWTH_ATTRIBUTES) mon.*attribute.potential = potentialCap(mon, attribute);
}

void enterKeeper(int keeperLevel, const std::vector<int>& types, int level,
                 const std::string& teamName = FIGHTING_TEAM) {
  Game::master = make<MasterVo>();
  Master->level = keeperLevel;
  auto team = Master->teams.emplace_back(make<TeamVo>());
  team->teamName = teamName;
  team->teamType = TeamType::BATTLE_TEAM;
  for (int type : types) {
    auto mon = Master->monsters.emplace_back(make<MonsterVo>(type));
    mon->buildByArea();
    mon->buildSkill();
    mon->id = int64_t(Master->monsters.size());
    mon->mode = MonsterVo::GROWN;
    mon->level = level;
    for (; mon->potentialLevel * STEP < level; ++mon->potentialLevel) exhaustPotential(*mon);
    mon->process = MonsterProcess::IN_ROOM;
    team->monsters.push_back(mon->id);
  }
  team->monsters.resize(Table::team_info.positions(team->teamType).list().size());
}

const Usual& usualAt(int level) {
  return *std::prev(std::ranges::upper_bound(USUAL_TEAMS, level, {}, &Usual::fromLevel));
}

void enterUsualKeeper(int level, int liked, int avoided) {
  auto& usual = usualAt(level);
  enterKeeper(usual.keeperLevel, speciesOf(usual.stars, liked, avoided), level);
}

// Returns a team with the usual number of monsters and stars, as far as the arena allows. No species appears twice.
// First fills all places with monsters of few stars. Then uses the remaining stars to replace the weakest of them.
std::vector<int> arenaTeam(const std::string& area, std::string_view stars) {
  int starsLeft = 0;
  for (char star : stars) starsLeft += star - '0';
  starsLeft = std::min(starsLeft, Table::pve_info.pveArea[area]["maxStar"].whole());
  auto& admitted = Table::team_info.teamMonTypes[area].list();
  auto left = only(Random::randomArr(Table::monster_infoArr), [&](auto row) {
    return !row->hideLib && row->skill_1 && (admitted.empty() || holds(admitted, Value(row->type)));
  });
  std::ranges::stable_sort(left, {}, &MonsterRow::star);
  std::vector<const MonsterRow*> team;
  for (; team.size() < stars.size() && left.front()->star <= starsLeft; left.erase(left.begin()))
    starsLeft -= team.emplace_back(left.front())->star;
  for (;;) {
    auto common = std::ranges::min_element(team, {}, &MonsterRow::star);
    auto rarer = std::ranges::upper_bound(left, (*common)->star, {}, &MonsterRow::star);
    if (rarer == left.end() || (*rarer)->star - (*common)->star > starsLeft) break;
    starsLeft -= (*rarer)->star - (*common)->star;
    std::swap(*common, *rarer);
  }
  std::vector<int> types;
  for (auto row : team) types.push_back(row->type);
  return types;
}

void enterNewcomer(const Newcomers& newcomers) {
  enterKeeper(newcomers.level, newcomers.types, newcomers.level);
  if (newcomers.potential)
    for (auto& mon : Master->monsters) exhaustPotential(*mon);
}
}  // namespace

std::vector<TableBattle> TableBattle::all() {
  std::vector<TableBattle> all;
  auto add = [&](const std::string& id, const std::string& part, TableBattle battle) {
    if (battle.record.none()) return;
    battle.id = id;
    battle.name = id + "/" + part;
    all.push_back(std::move(battle));
  };
  for (auto& [id, stage] : Table::stage_info)
    for (auto& [depth, level] : stage.level)
      add(id, depth, {.record = level.battle, .reward = level.reward, .monExp = level.monExp});
  for (auto& [id, quest] : Table::task_info)
    for (auto& [at, step] : quest.steps)
      add(id, at, {.record = step.battle, .reward = step.reward, .monExp = step.reward["exp"].whole()});
  for (auto& [id, boss] : Table::boss_info)
    for (auto& [at, form] : boss.battle) add(id, std::to_string(form.mode), {.record = form.battle, .isBoss = true});
  return all;
}

int TableBattle::level() const { return std::max(record["teams"][0]["mons"][0]["level"].whole(), 1); }

int TableBattle::element() const {
  std::map<int, int> count;
  int all = 0;
  for (auto& enemy : record["teams"][0]["mons"].list())
    ++all, ++count[Table::monster_info[enemy["type"].whole()].element];
  for (auto [element, times] : count)
    if (times * 3 > all * 2 && beatenBy(element)) return element;
  return 0;
}

int TableBattle::depth() const { return Table::stage_info.has(id) ? name.back() - '0' : 1; }

bool TableBattle::needsOrders() const {
  auto newcomers = newcomersTo(name);
  return newcomers && newcomers->aim < 50;
}

std::function<void(BattleGround&)> TableBattle::order() const {
  auto orders = only(std::vector(std::begin(ORDERS), std::end(ORDERS)), [&](auto& one) { return one.battle == name; });
  if (orders.empty()) return {};
  return Commander{std::move(orders)};
}

int TableBattle::aim() const {
  constexpr int BY_TOWN[][5] = {{97, 94, 90, 90, 90}, {80, 79, 78, 77, 76}, {70, 68, 66, 64, 62}};
  constexpr int BESIDE = 85, QUEST = 92;
  if (!Table::stage_info.has(id)) return QUEST;
  if (auto newcomers = newcomersTo(name)) return newcomers->aim;
  if (auto order = std::ranges::find(ORDERS, name, &Order::battle); order != std::end(ORDERS)) return order->aim;
  bool mainRoad = id[0] == '0' && std::ranges::all_of(id, [](char c) { return c >= '0' && c <= '9'; });
  auto& byTown = BY_TOWN[depth() - 1];
  auto town = std::min(size_t(Table::stage_info[id].city), std::size(byTown));  // the island counts as the last town
  return depth() == 1 && !mainRoad ? BESIDE : byTown[town - 1];
}

void TableBattle::enterTeam(uint64_t seed, Choice choice) const {
  seedRandom(seed);
  int theirs = element(), weak = theirs ? beatenBy(theirs) : 0, strong = 0;
  for (int one = 1; weak && one <= MonsterElement::NONE; ++one)
    if (beatenBy(one) == theirs) strong = one;
  if (choice == ANY) strong = weak = 0;
  if (choice == WRONG) std::swap(strong, weak);
  auto newcomers = choice == ANY ? newcomersTo(name) : nullptr;
  newcomers ? enterNewcomer(*newcomers) : enterUsualKeeper(level(), strong, weak);
}

Ref<BattleVo> TableBattle::assemble(uint64_t seed, Choice choice) const {
  enterTeam(seed, choice);
  return BattleCenter::assemble(record, FIGHTING_TEAM);
}

Ref<BattleVo> matchWithBot(const std::string& area) {
  PveAreaInfoVo ring;
  ring.pveAreaType = area;
  auto bot = PveCenter::getIns()->getBotVo(ring);
  auto sides = Value::object({{"teams", Value::List{PveCenter::getIns()->getPveBattleTeamVo(*bot)}}});
  auto field = Random::element(Table::pve_info.areaBattle[area].list());
  auto battle = BattleCenter::assemble(ObjectUtil::combineObject({field, sides}), area);
  battle->battleMode = BattleModeType::PVE;
  battle->initPve();
  return battle;
}

Ref<BattleVo> usualMatch(const std::string& area, int level, uint64_t seed) {
  seedRandom(seed);
  auto& usual = usualAt(level);
  enterKeeper(usual.keeperLevel, arenaTeam(area, usual.stars), level, area);
  return matchWithBot(area);
}
