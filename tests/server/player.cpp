/*
 * Plays the game without its screens and checks the game's record against the server's. Actions go
 * through the centres with done() and refused() as callbacks, then wait for the replies and read
 * outcome(). A fight takes a fixed order: start it, advance the clock by FIGHT, build a report
 * with victory(), send it, and let showWin() apply the reply. For the comparison, describe() turns
 * the keeper into nested maps, expectSameRecord() does this with the local and with the loaded
 * record, and differences() lists where they disagree.
 */
#include "player.h"

#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/battle/battle_data.h"
#include "game/model/explore_team_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "game/net/net_battle.h"
#include "game/net/net_master.h"
#include "game/net/net_task.h"
#include "server/service.h"
#include "ui/popups/yes_no_panel.h"

// Objects get keys made of their kind and id, such as "monster 12", instead of a place in a list,
// so the order of the game's lists can't cause differences.
Value Player::describe() {
  auto& master = *Game::master;
  auto all = rowOf(MasterRows(master));
  auto put = [&](const char* kind, const Value& key, const Value& row) {
    auto name = kind + (" " + key.text());
    // A duplicate must not hide behind the first row: a second quest 1001001 becomes "quest
    // 1001001 again" and shows up as a difference.
    all.set(all[name].none() ? name : name + " again", row);
  };
  for (auto& mon : master.monsters) {
    put("monster", mon->id, rowOf(*mon));
    put("bonuses", mon->id, mon->abilityAdd.row());
  }
  for (auto& item : master.bag->items) put("item", item->id, rowOf(*item));
  for (auto& stack : master.stacks) put("stack", stack->id, rowOf(*stack));
  for (auto& room : master.rooms) put("room", room->id, rowOf(*room));
  for (auto& task : master.tasks) put("quest", task->typeId, rowOf(*task));
  // The game and the server each create an arena's team when they first need it, so empty teams don't count.
  for (auto& team : master.teams)
    if (std::ranges::max(team->monsters) > 0) put("team", team->teamName, rowOf(*team));
  for (auto& station : master.alchemyStacks) {
    // The order of the materials doesn't matter.
    std::multiset materials(station->itemTypes.begin(), station->itemTypes.end());
    // The multiset sorts but keeps repeats: {3, 1, 3} and {3, 3, 1} both give 1, 3, 3.
    put("station", station->id, Value::List{station->starting, station->endTime, listOf(materials)});
  }
  for (auto& team : master.exploreTeams)
    put("expedition", team->id,
        Value::List{team->status, team->area, team->endTime, listOf(team->monsters), listOf(team->randoms)});
  // The game doesn't keep these two up to date: it stores offers as quests, and never reads the count after the login.
  all["history"].sharedMap()->erase("unlockTask");
  all["activityHistory"]["dailyGift"].sharedMap()->erase("signCount");
  return all;
}

// Walks both values together and returns one line for each difference, or an empty string. Maps
// are matched by key and lists of equal length by position; anything else is compared as JSON
// text. `place` grows into a path such as "/monster 12/exp".
std::string Player::differences(const Value& ours, const Value& theirs, const std::string& place) {
  std::string found;
  if (ours.map() && theirs.map()) {
    for (auto& [key, one] : ours.map()->rows()) found += differences(one, theirs[key], place + "/" + key);
    for (auto& [key, one] : theirs.map()->rows())
      if (!ours.map()->find(key)) found += differences({}, one, place + "/" + key);
  } else if (!ours.list().empty() && ours.list().size() == theirs.list().size()) {
    for (size_t i = 0; i < ours.list().size(); ++i) found += differences(ours[i], theirs[i], place);
  } else if (place.ends_with("/farmEventTimer") && ours == 0) {
    return found;  // 0 makes the game request an event
  } else if (ours.json() != theirs.json()) {
    // For some claims, the game stores its own time when the reply arrives. After a retry that is seconds later.
    static const std::set<std::string> stamped{"dailyGiftCheckTime", "checkTime", "getTime", "loopTaskTime",
                                               "exchangeTime"};
    // Times under these names may differ by up to 5000, so 4000 passes and 6000 is reported; other
    // values must match exactly. The name is what follows the last slash.
    if (!stamped.contains(place.substr(place.rfind('/') + 1)) || std::abs(ours.num() - theirs.num()) > 5000)
      found = place + ": " + ours.json() + ", but the server has " + theirs.json() + "\n";
  }
  return found;
}

void Player::expectSameRecord() {
  if (testing::Test::HasFailure()) return;  // all later comparisons would fail, too
  Value ours, theirs;
  NetMaster::getIns()->loadMaster(on(self.get(), [&](const Value& payload) {
    ours = describe();
    // Keeps the current keeper alive, so that the test can go on with the same object after the
    // server's version has been loaded.
    auto own = Game::master;
    MasterCenter::getIns()->loadMasterData(payload);
    theirs = describe();
    Game::master = own;
  }));
  // The callback writes to local variables, so it has to run before this function returns. Without
  // a reply `theirs` stays empty and the assertion fails.
  Loop::step(0);
  ASSERT_TRUE(theirs.map());
  EXPECT_EQ(differences(ours, theirs), "");
}

// Each request needs the reply to the one before: the login, for example, brings the list from
// which a server is chosen.
void Player::signUp(const std::string& account, const std::string& name) {
  auto accounts = AccountCenter::getIns();
  accounts->sdkLogin(account, "rehearsal", {});
  waitForReplies();
  accounts->selectServer(accounts->userServerList.at(0), {}, {});
  waitForReplies();
  NetMaster::getIns()->createMaster(name);
  waitForReplies();
  logIn(account);
}

// Loops because an answer can bring up the next dialog. The pause gives the tapped one time to
// close.
void Player::closeDialogs() {
  while (TRELYesPanel::getInstance()->showing()) {
    Tour::until("TRELYesPanel/lbtn_yes");
    Tour::tap("TRELYesPanel/lbtn_yes");
    Tour::wait(400);
  }
}

// nth counts down only on monsters of this type, so 0 means the first and 1 the second. Throws
// instead of returning null, so callers can use the result directly.
Ref<MonsterVo> Player::mon(int type, int nth) {
  for (auto& one : Master->monsters)
    if (one->type == type && nth-- == 0) return one;
  throw std::runtime_error("The keeper has no monster " + std::to_string(type));
}

Ref<ItemVo> Player::item(int type) {
  if (auto found = BagCenter::getIns()->getByType(type)) return found;
  throw std::runtime_error("The keeper has no item " + std::to_string(type));
}

Ref<TaskVo> Player::quest(const std::string& type) {
  if (auto found = TaskCenter::getIns()->getTaskByType(type)) return found;
  throw std::runtime_error("The keeper has no quest " + type);
}

Ref<BattleData> Player::victory(const Value& battle) {
  auto report = make<BattleData>();
  report->win = true;
  for (auto& member : TeamCenter::getIns()->getFightStackMonsters()) report->battleMonIds.push_back(member->id);
  for (auto& enemy : battle["teams"][0]["mons"].list()) ++report->killMonster[enemy["type"].whole()];
  return report;
}

// Experience and level replace the old values, while the battle and its kills are added to the
// history. done() comes last, so outcome() isn't set before the reward is in the record.
void Player::showWin(const BattleData& report, const Ref<RewardResultVo>& reward, const Value& monsterExp) {
  for (auto& row : monsterExp.list()) {
    auto fighter = MonsterCenter::getIns()->getMonById(row["monsterId"].big());
    fighter->exp = row["exp"].whole();
    fighter->level = row["level"].whole();
  }
  ++Master->history->countBattle;
  for (auto [type, count] : report.killMonster) Master->history->numKillMonsters[type] += count;
  RewardCenter::getIns()->getReward(reward);
  Callback<>{done()}();
}

void Player::reportStage(const std::string& stage, int level) {
  auto stages = StageCenter::getIns();
  auto report = victory(stages->getStageBattle(stage, level));
  report->battlePosition = make<BattlePosition>();
  report->battlePosition->stageId = stage;
  report->battlePosition->stageLevel = std::to_string(level);
  auto won = [=, this](const Ref<RewardResultVo>& reward, int, const Value&, const Value& exp) {
    showWin(*report, reward, exp);
  };
  stages->finishStageBattle(report->getObj(), on(self.get(), won), refused());
}

void Player::reportQuestFight(const std::string& type) {
  auto task = quest(type);
  auto report = victory(task->stepVo->battle());
  // The step is noted now, because completeLocalStep() needs the one that was fought for, even if
  // the quest has moved on.
  auto won = [=, this, step = task->step](const Value& reward, const Value& reply) {
    showWin(*report, RewardCenter::getRewardResultVoByData(reward), reply["monsterExpInfos"]);
    if (auto stage = task->stepVo->isStageBattle())
      StageCenter::getIns()->passLocalStage(stage->stageid, stage->level, reply["costTi"].whole(), reply["unlockStage"],
                                            reply["lockStage"]);
    TaskCenter::getIns()->completeLocalStep(task, step);
  };
  NetTask::getIns()->finishStep(task->id, type, {}, report->getObj(), on(self.get(), won), refused());
}

void Player::winStage(const std::string& stage, int level) {
  bool event = false;
  auto started = [&](bool isEvent) { event = isEvent, Callback<>{done()}(); };
  StageCenter::getIns()->startStage(stage, level, on(self.get(), started), refused());
  waitForReplies();
  EXPECT_EQ(outcome(), "done") << stage;
  if (event) return;
  // The server refuses a report that comes before the fight can have ended.
  clock(FIGHT);
  reportStage(stage, level);
  waitForReplies();
  EXPECT_EQ(outcome(), "done") << stage;
}

// Tries the possible actions in order: receive, finish, fight, hand in. A refusal also returns
// false, which ends the loops that call this.
bool Player::playStep(const std::string& type) {
  auto tasks = TaskCenter::getIns();
  auto task = quest(type);
  int step = task->step;
  bool handsIn = false;
  if (!task->recieved)
    tasks->receiveTask(type, true, done(), refused());
  else if (task->canFinish())
    tasks->finishTask(task->id, type, done(), refused());
  else if (task->stepVo->hasBattle()) {
    NetBattle::getIns()->startBattle("task", type, "", done(), refused());
    waitForReplies();
    EXPECT_EQ(outcome(), "done") << type;
    clock(FIGHT);
    reportQuestFight(type);
  } else if ((handsIn = task->stepVo->isStatusComplete()))
    tasks->finishStep(task, false, done(), refused());
  else
    return false;
  waitForReplies();
  // A handed-in step is advanced here; for a fight, the callback in reportQuestFight() has done
  // that already.
  if (handsIn) tasks->completeLocalStep(task, step), waitForReplies();
  auto ended = outcome();
  EXPECT_EQ(ended, "done") << type << " at step " << step;
  return ended == "done";
}
