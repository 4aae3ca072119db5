#include "server/rules/estate.h"

#include "game/centers/farm/stack_center.h"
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
TeamVo& addTeamOf(Keeper& keeper, const std::string& name, const char* type) {
  auto team = make<TeamVo>();
  team->teamName = name;
  team->teamType = type;
  team->monsters.resize(Table::team_info[type].list().size());
  return *keeper->teams.emplace_back(team);
}
}  // namespace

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
  addStack(keeper, StackOpenType::SYSTEM, StackCenter::VIP_POSITION);
  for (auto team : {"teamA", "teamB", "teamC"}) addTeamOf(keeper, team, TeamType::BATTLE_TEAM);
  addStation(keeper);
  addExpeditionTeam(keeper);
  giveAdult(keeper, start["monster"].whole()).lock = true;  // the stories go on with it
  offerQuest(start["task"].text());
  sendLetter(keeper, houseRule("letters")["welcome"]);
  keeper.today("post").set("delivered", true);
  return created;
}

bool nameIsTaken(Database& database, const std::string& name) {
  return !database.one("SELECT id FROM keepers WHERE name = ?", {name}).none();
}

StackVo& addStack(Keeper& keeper, int openType, int position) {
  auto stack = make<StackVo>();
  stack->init(keeper.newId(), openType);
  stack->position = position;
  return *keeper->stacks.emplace_back(stack);
}

RoomVo& addRoom(Keeper& keeper, int openType) {
  auto room = make<RoomVo>();
  room->id = keeper.newId();
  room->type = houseRule("newKeeper")["room"].whole();
  room->openType = openType;
  return *keeper->rooms.emplace_back(room);
}

TeamVo& teamNamed(Keeper& keeper, const std::string& name) {
  for (auto& team : keeper->teams)
    if (team->teamName == name) return *team;
  require(!Table::pve_info["pveArea"][name].none(), "没有这支队伍。");
  return addTeamOf(keeper, name, TeamType::PVE_TEAM);
}

AlchemyStackVo& addStation(Keeper& keeper) {
  auto station = make<AlchemyStackVo>();
  station->id = keeper.newId();
  return *keeper->alchemyStacks.emplace_back(station);
}

ExploreTeamVo& addExpeditionTeam(Keeper& keeper) {
  auto team = make<ExploreTeamVo>();
  team->id = keeper.newId();
  return *keeper->exploreTeams.emplace_back(team);
}

void sendLetter(Keeper& keeper, const Value& letter) {
  auto mail = ofRow<MailVo>(letter);
  mail->id = keeper.newId();
  mail->date = double(ServerClock::seconds());
  mail->reward = letter["reward"];
  keeper->mailBox->mails.push_back(mail);
}
