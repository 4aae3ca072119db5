// The keeper's complete data, and the keeper's own values, such as level, stamina and name.
#include "game/model/alchemy_stack_vo.h"
#include "game/model/avatar_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "game/net/reply_code.h"
#include "game/tables/home_rows.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
// Works from the account alone, without a Keeper, so it can also answer for an account that has no
// keeper yet: `masterInfo` is then none. SQLite builds the object as a single text, which is
// parsed here.
Value masterQuery(const Request& request) {
  auto info = request.database.one(
      "SELECT json_object('masterId', id, 'createTime', created, 'roleName', name, 'avatar', avatar, 'level', level) "
      "FROM keepers WHERE account = ?",
      {request.account});
  return Value::object({{"masterInfo", info.none() ? info : Value::parse(info.text())}});
}

Value monsterAttributes(const Keeper& keeper) {
  Value::List all;
  for (auto& mon : keeper->monsters) {
    // `one.value` is a pointer to a member, so this tests each bonus that equipment can give.
    // Monsters whose bonuses are all 0 are left out of the list.
    if (std::ranges::none_of(Abilities::EQUIP_PARAS, [&](auto& one) { return mon->abilityAdd.*one.value != 0; }))
      continue;
    all.push_back(mon->abilityAdd.row());
    all.back().set("monsterId", mon->id);
  }
  return all;
}

// Returns rows that leave out all values that a new record has anyway. Used for collections with hundreds of records.
template <class Record>
Value::List leanRows(const std::vector<Ref<Record>>& records) {
  // A freshly made record serves as the measure. If a new record has level 1, a monster at level 1
  // is sent without its level and one at level 5 with it. The reader must therefore fill gaps with
  // the same defaults, and a changed default changes the meaning of a missing field.
  auto usual = rowOf(*make<Record>());
  return listOf(records, [&](auto& record) {
    auto whole = rowOf(*record), row = Value::object({});
    // Values are compared as JSON text, which also works for nested lists and objects. The id is
    // kept in any case, since a row would be useless without it.
    for (auto& [name, value] : whole.map()->rows())
      if (name == "id" || value.json() != usual[name].json()) row.set(name, value);
    return row;
  });
}

Value masterQueryDetail(Keeper& keeper, const Request&) {
  auto rows = [](auto& records) { return listOf(records, [](auto& record) { return rowOf(*record); }); };
  auto reply = Value::object({{"stacks", rows(keeper->stacks)},
                              {"alchemyStacks", rows(keeper->alchemyStacks)},
                              {"monsterAttributes", monsterAttributes(keeper)},
                              {"monsters", leanRows(keeper->monsters)},
                              {"items", leanRows(keeper->bag->items)},
                              {"exploreTeams", rows(keeper->exploreTeams)},
                              {"currentTasks", rows(keeper->tasks)},
                              {"rooms", rows(keeper->rooms)},
                              {"teams", rows(keeper->teams)},
                              {"exchangeTakesItemId", true}});
  auto singles = rowOf(MasterRows(*keeper));
  // This flag is kept in the weekly server data and not in the keeper's history, so it has to be
  // added to the row by hand.
  singles["activityHistory"].set("weekActivityGetReward", keeper.thisWeek("week")["getReward"]);
  // The single rows join the reply at the top level, so their names must differ from the
  // collections above, or they would replace them. `data2` is held back for
  // queryMasterSecondDetail().
  for (auto& [name, row] : singles.map()->rows())
    if (name != "data2") reply.set(name, row);
  return reply;
}

Value queryMasterSecondDetail(Keeper& keeper, const Request&) {
  return Value::object({{"data", rowOf(MasterRows(*keeper))["data2"]}});
}

// Adds the stamina that has refilled since `timeTi`. Advances `timeTi` even if the stamina is full: otherwise the game
// would repeat the request again and again.
Value masterCheckTiAdd(Keeper& keeper, const Request&) {
  // Only whole periods count, and the remainder is kept. With a period of 300, `timeTi` 1000 and
  // second 1650, two periods have passed, and `timeTi` becomes 1600. The added second lets a
  // period count one second early, which can put `timeTi` just ahead of the clock; max() then
  // keeps the number from going negative.
  int64_t periods = std::max<int64_t>(0, ServerClock::seconds() + 1 - keeper->timeTi) / GameMath::tiCD();
  keeper->timeTi += periods * GameMath::tiCD();
  // Stamina above the maximum is left alone and not cut down. Below it, refilling stops at the
  // maximum: 98 plus 5 periods gives 100 if the maximum is 100. The sum is made in 64 bits, so a
  // long absence can't overflow it.
  if (keeper->ti < keeper->tiMax()) keeper->ti = int(std::min<int64_t>(keeper->ti + periods, keeper->tiMax()));
  return Value::object({{"ti", keeper->ti}, {"timeTi", keeper->timeTi * 1000}});
}

Value masterLevelUpdate(Keeper& keeper, const Request&) {
  levelUp(keeper);
  return Value::object({{"level", keeper->level}});
}

std::vector<std::string> unlockedAvatars(Keeper& keeper) {
  std::vector<std::string> ids;
  // Only the keys are collected; itemUse() adds one for each avatar that an item unlocks.
  for (auto& [id, unlocked] : keeper.serverData("avatars").data().map()->rows()) ids.push_back(id);
  return ids;
}

Value updateMasterAvatar(Keeper& keeper, const Request& request) {
  int id = request.row("avatar", Table::avatar_info).avatarId;
  // The list is brought up to date before useable() is asked, since AvatarVo gets nothing but the
  // id.
  keeper->avatars = unlockedAvatars(keeper);
  require(make<AvatarVo>(id)->useable(), "还没有获得这个头像。");
  keeper->avatar = id;
  return {};
}

Value queryRoleAvatars(Keeper& keeper, const Request&) {
  return Value::object({{"avatars", listOf(unlockedAvatars(keeper))}});
}

Value masterNameUpdate(Keeper& keeper, const Request& request) {
  auto name = request.name("newName");
  // Checked before the item is taken, so a name that is in use doesn't cost the keeper anything.
  require(!nameIsTaken(request.database, name), "这个名字已被使用。", ReplyCode::NEXT_NAME_TAKEN);
  takeItems(keeper, Table::game_setting.changeNameItemId, 1);
  keeper->name = name;
  // The name is held twice, in the keeper's data and in this column, which masterQuery() reads.
  // Both must change together, or the two queries would show different names.
  request.database.run("UPDATE keepers SET name = ? WHERE id = ?", {name, keeper.id()});
  return {};
}

Value guideUpdate(Keeper& keeper, const Request& request) {
  constexpr size_t MOST_RECORDS = 1000;
  auto& records = keeper->history->guide_record;
  // Limits how far requests can make the saved data grow, because the tags are free text. The
  // check comes before the branch, so at 1000 records main steps are refused as well.
  require(records.size() < MOST_RECORDS, Request::MALFORMED);
  // Main steps move the tutorial forward, while other tags are merely remembered as seen.
  if (request.body["isMain"].flag())
    reachTutorialStep(request.text("tag"));
  else
    records.insert(request.text("tag"));
  return {};
}

const Service masterService("masterService", {{"masterQuery", masterQuery},
                                              {"masterQueryDetail", masterQueryDetail, Operation::ENTRY},
                                              {"queryMasterSecondDetail", queryMasterSecondDetail},
                                              {"masterCheckTiAdd", masterCheckTiAdd},
                                              {"masterLevelUpdate", masterLevelUpdate},
                                              {"updateMasterAvatar", updateMasterAvatar},
                                              {"queryRoleAvatars", queryRoleAvatars},
                                              {"masterNameUpdate", masterNameUpdate}});
const Service guideService("guideService", {{"guideUpdate", guideUpdate}});
}  // namespace
