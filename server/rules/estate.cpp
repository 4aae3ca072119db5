/*
 * Creates the records a keeper owns and puts them into the keeper's lists. createKeeper() combines
 * these functions with the values of the house rule `newKeeper`; later additions go through the
 * same functions. They change the keeper in memory, and saving is left to the caller.
 */
#include "server/rules/estate.h"

#include "game/model/alchemy_stack_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/team_vo.h"
#include "server/rules/monsters.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
// Adds a record with default values and a new id. The reference outlives growth of the list, which
// holds records by Ref.
template <class Record>
Record& addTo(std::vector<Ref<Record>>& all, Keeper& keeper) {
  auto& fresh = *all.emplace_back(make<Record>());
  fresh.id = keeper.newId();
  return fresh;
}

// The team type decides the number of places, all of them empty at first.
TeamVo& addTeamOf(Keeper& keeper, const std::string& name, const char* type) {
  auto team = make<TeamVo>();
  team->teamName = name;
  team->teamType = type;
  team->monsters.resize(Table::team_info.positions(type).list().size());
  return *keeper->teams.emplace_back(team);
}
}  // namespace

// The row is inserted first, because its id is needed to load the keeper that is then filled.
std::unique_ptr<Keeper> createKeeper(Database& database, int account, const std::string& name, int avatar) {
  auto id = database.one("INSERT INTO keepers(account, name, created) VALUES(?, ?, ?) RETURNING id",
                         {account, name, ServerClock::ms()});
  auto created = Keeper::load(database, id.whole());
  auto& keeper = *created;
  auto& start = houseRule("newKeeper");
  keeper->name = keeper->farmName = name;
  keeper->avatar = avatar;
  keeper->createTime = double(ServerClock::ms());
  keeper->money = start["money"].whole();
  keeper->ke = start["ke"].whole();
  addRoom(keeper, RoomOpenType::FREE);
  addStack(keeper, StackOpenType::FREE, 0);
  addStack(keeper, StackOpenType::SYSTEM, StackVo::VIP_POSITION);
  for (auto team : {"teamA", "teamB", "teamC"}) addTeamOf(keeper, team, TeamType::BATTLE_TEAM);
  addStation(keeper);
  addExpeditionTeam(keeper);
  giveAdult(keeper, start["monster"].whole()).lock = true;  // locked, because later stories involve this monster
  // Takes no keeper, so it depends on the new one being the current one.
  offerQuest(start["task"].text());
  sendLetter(keeper, houseRule("letters")["welcome"]);
  // Counts today's post as done: on the first day, the welcome letter is enough.
  keeper.today("post").set("delivered", true);
  return created;
}

// Compares with the names stored in the database.
bool nameIsTaken(Database& database, const std::string& name) {
  return !database.one("SELECT id FROM keepers WHERE name = ?", {name}).none();
}

StackVo& addStack(Keeper& keeper, int openType, int position) {
  auto& stack = addTo(keeper->stacks, keeper);
  stack.openType = openType;
  stack.position = position;
  return stack;
}

// The type comes from the house rule. Callers that want another room overwrite it, as rich() does
// with 1021.
RoomVo& addRoom(Keeper& keeper, int openType) {
  auto& room = addTo(keeper->rooms, keeper);
  room.type = houseRule("newKeeper")["room"].whole();
  room.openType = openType;
  return room;
}

TeamVo& teamNamed(Keeper& keeper, const std::string& name) {
  for (auto& team : keeper->teams)
    if (team->teamName == name) return *team;
  // Only names of arenas may create a team. "pve_llts" is added at its first use, while a
  // misspelled name is refused.
  require(!Table::pve_info.pveArea[name].none(), "没有这支队伍。");
  return addTeamOf(keeper, name, TeamType::PVE_TEAM);
}

AlchemyStackVo& addStation(Keeper& keeper) { return addTo(keeper->alchemyStacks, keeper); }
ExploreTeamVo& addExpeditionTeam(Keeper& keeper) { return addTo(keeper->exploreTeams, keeper); }

// The reward is only attached to the letter, not given to the keeper.
void sendLetter(Keeper& keeper, const Value& letter) {
  auto mail = ofRow<MailVo>(letter);
  mail->id = keeper.newId();
  mail->date = double(ServerClock::seconds());
  mail->reward = letter["reward"];
  keeper->mailBox->mails.push_back(mail);
}

// The text is the same for all unclaimed rewards; the title tells them apart.
void postReward(Keeper& keeper, const Value& title, const Value& reward) {
  auto& content = houseRule("letters")["unclaimed"]["content"];
  sendLetter(keeper, Value::object({{"title", title}, {"content", content}, {"reward", reward}}));
}
