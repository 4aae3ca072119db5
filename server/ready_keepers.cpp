/*
 * Builds keepers with progress by running the game's and server's rules on a fresh keeper. An
 * account name selects a recipe from READY_KEEPERS or else names a quest. The recipes build on
 * each other: `crowded` runs `rich`, which runs `evening`, then `unguided`, then `tutored`, so a
 * change to one carries over to those above it. For a quest, playUpTo() continues from `rich`.
 * playQuests() and reach() call each other until the chain of quests before the wanted one is
 * complete. Saving comes last, in makeReadyKeeper().
 */
#include "server/ready_keepers.h"

#include <algorithm>

#include "game/model/bag_vo.h"
#include "game/model/equip_build_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "game/rules/adventures.h"
#include "game/rules/growth.h"
#include "game/rules/quests.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/quest_rows.h"
#include "runtime/core/lists.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
// Declared early because playQuests() and reach() call each other.
void reach(Keeper& keeper, const std::string& quest);

// Completes the quests in the given order, each after those that lead to it. A quest's steps are
// done when `stepVo` is null.
void playQuests(Keeper& keeper, std::initializer_list<const char*> types) {
  for (std::string type : types) {
    reach(keeper, type);
    if (canBeginQuest(type)) beginQuest(keeper, type);
    auto task = Master->task(type);
    for (; task->stepVo; advanceQuest(*task)) {
      // The battle isn't fought. The checks for entering the stage still apply, and a refusal ends
      // the creation of the keeper; otherwise the stage counts as passed.
      if (auto stage = task->stepVo->isStageBattle()) {
        int level = Value(stage->level).whole();
        refuseFor(EnterStage{make<StageVo>(stage->stageid), level}.refusal());
        markStagePassed(stage->stageid, level);
      }
      // No guide runs here that could record the key named by the step.
      if (task->stepVo->statusType() == TaskStatusType::SYS_LOCK)
        keeper->history->guide_record.insert(task->stepVo->statusValue()["key"].text());
      // Must run before the loop's advanceQuest(), which moves `stepVo` on to the next step.
      grant(keeper, task->stepVo->reward());
    }
    completeQuest(keeper, task);
  }
  // give() only adds the rewards' experience to `exp`; the level follows here.
  levelUp(keeper);
}

// Never lowers a monster. `level` must be one that maxLevel() can reach, because the loop ends
// only then.
void trainTo(MonsterVo& mon, int level) {
  for (; mon.maxLevel() < level; ++mon.potentialLevel)  // a higher potential level requires full potentials
    for (auto& attribute : GROWTH_ATTRIBUTES) mon.*attribute.potential = potentialCap(mon, attribute);
  // The table holds total experience: if it says 500, a monster with 200 gains 300, and one with
  // 600 gains 0.
  gainExp(mon, std::max(0, int(Table::monster_level[level] - mon.exp)));
}

MonsterVo& raised(Keeper& keeper, int type, int level) {
  auto& mon = giveAdult(keeper, type);
  ++keeper->history->numFeedMonsters[type];
  trainTo(mon, level);
  return mon;
}

// Makes the piece itself, because giveItem() with a type and a number creates only eggs and plain
// items.
void giveEquipment(Keeper& keeper, int type) {
  auto piece = make<EquipVo>(type);
  piece->buildAuto();
  giveItem(keeper, piece);
}

// Starts from what createKeeper() gave: `monsters[0]` is the starting monster, and teamA exists
// but is empty.
void tutored(Keeper& keeper) {
  playQuests(keeper, {"1001002"});
  reachTutorialStep(GMain::goWildOver);
  keeper->history->guide_record.insert(GSub::FIRST_OUT);
  takeItems(keeper, 1001020, 1);  // removes the egg that is meant for the tutorial
  auto& team = teamNamed(keeper, "teamA").monsters;
  team[0] = keeper->monsters[0]->id;
  // The adult replaces the egg taken above; both have the type 1001020.
  team[1] = raised(keeper, 1001020, 1).id;
  giveItem(keeper, 1001040, 2);
}

// Leaves quest 1001006 unfinished at step 3. Its steps are advanced directly, so unlike in
// playQuests() their rewards aren't granted.
void drawing(Keeper& keeper) {
  tutored(keeper);
  reach(keeper, "1001006");
  auto task = Master->task("1001006");
  while (task->step < 3) advanceQuest(*task);
}

void unguided(Keeper& keeper) {
  tutored(keeper);
  playQuests(keeper, {"1003008", "1001008"});
  auto& team = teamNamed(keeper, "teamA").monsters;
  // tutored() filled the first two places of the team; the third is filled below.
  trainTo(keeper.monster(team[0]), 9);
  trainTo(keeper.monster(team[1]), 8);
  team[2] = raised(keeper, 2007010, 8).id;
  addRoom(keeper, RoomOpenType::MONEY);
  for (int type : {1001030, 1001040, 2010010}) raised(keeper, type, 5);
  for (int type : {1001010, 1001010, 1006010, 3013010}) raised(keeper, type, 1);
  // The egg gets a new slot at position 1, since createKeeper() put the free one at position 0.
  hatchIn(keeper, addStack(keeper, StackOpenType::GOLD, 1), 2009010);
  for (int type : {30001, 30002, 30003, 30004, 30005, 31001, 20015, 20005}) giveItem(keeper, type, 12);
  for (int type : {40101, 40201, 40401}) giveEquipment(keeper, type);
  keeper->ke += 100;
  // createKeeper() marks today's post as delivered and sends only the welcome letter, so the daily
  // letters are added here.
  for (auto& letter : houseRule("letters")["daily"].list()) sendLetter(keeper, letter);
}

// Differs from `unguided` only in the guide record, where these keys now count as done.
void evening(Keeper& keeper) {
  unguided(keeper);
  keeper->history->guide_record.insert(
      {GMain::battleTeach2,  GSub::SELL_MON,      GSub::SELL_MON2,         GSub::SELL_MON3,
       GSub::START_WILD,     GSub::FIRST_FAIL,    GSub::FIRST_FAIL2,       GSub::FIRST_FAIL3,
       GSub::MINE_FAIL,      GSub::OPEN_BUILD,    GSub::OPEN_MARKET,       GSub::OPEN_PVE,
       GSub::OPEN_BAR,       GSub::OPEN_XIEHUI,   GSub::OPEN_KEGACHA,      GSub::OPEN_EXPLORE,
       GSub::OPEN_ALCHEMY,   GSub::GUIDE_ALCHEMY, GSub::GUIDE_ALCHEMY2,    GSub::BUILD_READY,
       GSub::BUILD_OVER,     GSub::PASS_AREA2,    GSub::HARD_MODE,         GSub::OPEN_MINE_EXPLORE,
       GSub::OPEN_MINE,      GSub::GUIDE_MINE,    GSub::GUIDE_POTENTIAL,   GSub::GUIDE_ENTANGLE,
       GSub::GUIDE_MINE_DIG, GSub::OPEN_SHOP,     GSub::OPEN_MINE_EXCHANGE});
}

// Owns nearly everything: the monsters that aren't hidden, their eggs, and the items and equipment
// in the table.
void rich(Keeper& keeper) {
  evening(keeper);
  playQuests(keeper, {"1002002", "2002001", "2002002", "2002003", "2002009", "2001005", "2001006"});
  for (auto stage : {"m103", "m109"}) markStagePassed(stage, 1);
  for (auto stage : {"02o1", "02o2", "02m1", "02m2"}) openStage(stage);
  // Sets the total for level 30 instead of adding to it. `ti` is filled after levelUp(), so that
  // the maximum is that of the new level.
  keeper->exp = Table::farm_level[30];
  levelUp(keeper);
  keeper->ti = keeper->tiMax();
  gainMoney(keeper, 1'000'000);
  keeper->ke += 50'000;
  addRoom(keeper, RoomOpenType::KE).type = 1021;
  addRoom(keeper, RoomOpenType::KE).type = 1022;
  addStack(keeper, StackOpenType::GOLD, 2);

  // This reference stays valid when teamNamed() adds the team pve_llts below, because the keeper's
  // list holds teams by Ref.
  auto& team = teamNamed(keeper, "teamA").monsters;
  for (size_t at = 0; at < 3; ++at) trainTo(keeper.monster(team[at]), 28);
  std::copy_n(team.begin(), 3, teamNamed(keeper, "pve_llts").monsters.begin());
  for (auto row : Table::monster_infoArr) {
    if (row->hideLib) continue;
    // Monsters with four or more stars are fit for the team's battles at level 28; the others stay
    // at 6.
    auto& mon = raised(keeper, row->type, row->star >= 4 ? 28 : 6);
    mon.feel = mon.maxFeel();
    // Takes the fourth place of teamA only. The arena's team was copied before and keeps three
    // monsters.
    if (row->type == 4019010) team[3] = mon.id;
    giveItem(keeper, row->type, 2);
  }
  // Usable items come in threes. Of the others the keeper gets a full pile, but at most 99: a
  // `maxNum` of 20 gives 20, and 999 gives 99.
  for (auto& [id, row] : Table::item_info)
    if (row.itemType == ItemType::TYPE_EQUIP)
      giveEquipment(keeper, row.type);
    else
      giveItem(keeper, row.type, row.useable ? 3 : std::min(row.maxNum, 99));
  // Dated one week back, so that the score belongs to a week that is already over.
  keeper.serverData("arena", "pve_llts").set({{"week", ServerClock::week() - 1}, {"score", 260}});
}

// Fills up what `rich` owns to 500 monsters and 1000 bag entries.
void crowded(Keeper& keeper) {
  constexpr size_t MONSTERS = 500, ITEMS = 1000;
  rich(keeper);
  // Repeats the types from the start of the list. Each round adds a monster, so `i` stays inside
  // the list. Levels run from 1 to 20 and start again: `i` = 19 gives 20, `i` = 20 gives 1.
  for (size_t i = 0; keeper->monsters.size() < MONSTERS; ++i) {
    if (keeper->rooms.back()->curEmptyNum() <= 0) addRoom(keeper, RoomOpenType::FREE).type = 1025;
    raised(keeper, keeper->monsters[i]->type, int(i % 20) + 1);
  }
  auto& recipes = Table::equipbuild_list;
  // Equipment is never merged, so each piece adds one entry and the count comes out exactly.
  for (size_t i = keeper->bag->items.size(); i < ITEMS; ++i) giveEquipment(keeper, recipes[i % recipes.size()].type);
}

constexpr int HIGHEST_LEVEL = 50;  // the highest level of enemies

// Follows only the first of the next quests. An empty result ends the search in nextFightLevel().
std::string nextQuest(const std::string& type) { return Table::task_info[type].nextTasks[0].text(); }

// Returns the quest that leads to this one. Empty for the first quest, for commissions and for quests of bonds.
std::string questBefore(const std::string& type) {
  // If several quests lead to this one, the first in the table's order wins.
  for (auto& [before, row] : Table::task_info)
    for (auto leads : {&row.nextTasks, &row.unlockTasks})
      if (holds(leads->list(), Value(type))) return before;
  // Names that aren't quests end here too, which isReadyKeeper() relies on.
  return {};
}

// Follows the main line from `quest` to the first quest that requires a won stage. Returns the highest enemy level in
// that quest's stages, or HIGHEST_LEVEL if there is no such quest.
int nextFightLevel(std::string quest) {
  // Stays 0 until a quest has a stage with a known enemy level, which stops the loop after that
  // quest.
  int level = 0;
  for (; !level && !quest.empty(); quest = nextQuest(quest))
    for (auto& [at, step] : Table::task_info[quest].steps)
      if (step.statusType == TaskStatusType::PASS_STAGE) {
        // The first monster of the first enemy team stands for the whole stage.
        auto& goal = step.statusValue;
        auto& fight = Table::stage_info[goal["stage"]].level.get(goal["level"]).battle;
        level = std::max(level, fight["teams"][0]["mons"][0]["level"].whole());
      }
  return level ? level : HIGHEST_LEVEL;
}

// Returns the keeper's level that one of the quest's steps requires, or 0.
int requiredLevel(const std::string& quest) {
  int level = 0;
  for (auto& [at, step] : Table::task_info[quest].steps)
    if (step.statusType == TaskStatusType::PASS_LEVEL) level = std::max(level, step.statusValue["level"].whole());
  return level;
}

// Completes all quests that lead to this one, and raises the keeper's level where they or this quest require it.
void reach(Keeper& keeper, const std::string& quest) {
  // Goes back one quest; playQuests() calls reach() for that one in turn. If A leads to B and B to
  // C, reach(C) completes A, then B, and leaves C alone. The check of `passTask` stops at quests
  // already completed.
  if (auto before = questBefore(quest); !before.empty() && !keeper->history->passTask.contains(before))
    playQuests(keeper, {before.c_str()});
  if (int level = requiredLevel(quest); level > keeper->level) {
    keeper->exp = Table::farm_level[level];
    levelUp(keeper);
  }
}

// Continues the ready keeper `rich` along the story until the quest can be accepted. The team is then at least as
// strong as the quest's enemies.
void playUpTo(Keeper& keeper, const std::string& quest) {
  // Has to come first: `rich` completes quests itself, and the check below refuses those.
  rich(keeper);
  require(!keeper->history->passTask.contains(quest), "这个任务已经完成了。");
  reach(keeper, quest);
  auto& team = teamNamed(keeper, "teamA");
  std::ranges::fill(team.monsters, 0);
  // hasEmpty() is asked first, because without a 0, the mark of an empty place, there is no
  // position to write to.
  for (auto& mon : keeper->monsters)
    if (team.hasEmpty() && mon->star() >= 3) *std::ranges::find(team.monsters, 0) = mon->id;
  // Places that stayed empty are skipped. trainTo() leaves stronger monsters as they are.
  for (auto id : team.monsters)
    if (id) trainTo(keeper.monster(id), nextFightLevel(quest));
  keeper->ti = keeper->tiMax();
}

// `name` becomes the name of the keeper and the farm. `play` runs on a keeper fresh from
// createKeeper().
struct ReadyKeeper {
  const char* name;
  void (*play)(Keeper&);
};
const std::map<std::string, ReadyKeeper> READY_KEEPERS{
    {"new", {"小新", [](Keeper&) {}}}, {"tutored", {"小满", tutored}}, {"drawing", {"初一", drawing}},
    {"unguided", {"阿路", unguided}},  {"evening", {"晚风", evening}}, {"rich", {"金穗", rich}},
    {"crowded", {"满仓", crowded}}};
}  // namespace

// A quest is accepted only if another leads to it, so the first quest of the story isn't an
// account.
bool isReadyKeeper(const std::string& account) {
  return READY_KEEPERS.contains(account) || !questBefore(account).empty();
}

// Expects a name that isReadyKeeper() accepts, since any name without a recipe is taken for a
// quest.
void makeReadyKeeper(Database& database, int account, const std::string& accountName) {
  constexpr int FIRST_TICKET = 20006;
  auto ready = READY_KEEPERS.find(accountName);
  bool known = ready != READY_KEEPERS.end();
  auto keeper = createKeeper(database, account, known ? ready->second.name : "旅" + accountName, 1);
  known ? ready->second.play(*keeper) : playUpTo(*keeper, accountName);
  // Takes the first ticket away. With this ticket, the ranch would lead the keeper to the egg machine, which can't be
  // left before drawing an egg.
  if (int held = Master->bag->count(FIRST_TICKET)) takeItems(*keeper, FIRST_TICKET, held);
  // createKeeper() doesn't save, so without this call the progress would be lost.
  keeper->save();
}
