// The end of the battle: report, rewards, and leaving the screen.
#include "battle/field/battle_ground.h"
#include "battle/screen/battle_ground_ui.h"
#include "battle/screen/battle_over_panel.h"
#include "battle/screen/battle_panel.h"
#include "battle/screen/battle_pause_panel.h"
#include "battle/screen/winners_photo.h"
#include "battle/unit/battle_mon.h"
#include "game/bridge/analytics.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/achi_vo.h"
#include "game/model/boss_vo.h"
#include "game/model/game_sound.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_battle.h"
#include "game/tables/named_rows.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr auto MINE_QUEST = "1001007"_task;

// Writes the server's values into the keeper's monsters and returns the differences for display.
// An entry whose monster isn't found is skipped, so the result may be shorter than the input.
std::vector<Ref<ExpRewardVo>> grantExperience(const Value& entries) {
  std::vector<Ref<ExpRewardVo>> gains;
  for (auto& entry : entries.list()) {
    auto mon = MonsterCenter::getIns()->getMonById(entry["monsterId"].big());
    if (!mon) continue;
    auto gain = gains.emplace_back(make<ExpRewardVo>());
    gain->vo = mon;
    gain->oldLevel = mon->level;
    // Overwrites the level, so `oldLevel` must be read first. The present level is passed as the
    // fallback for a missing entry.
    gain->newLevel = mon->level = entry["level"].whole(mon->level);
    int exp = entry["exp"].whole(mon->exp);
    // The entry holds the new amount, not the gain: going from 300 to 420 gives 120. exchange()
    // returns the old amount while storing the new one.
    gain->addExp = exp - std::exchange(mon->exp, exp);
    announce(QELEvent::MONSTER_NUM_CHANGE, mon);
  }
  return gains;
}

void finishBattleTutorial(const BattleVo& battle) {
  auto guide = GuideCenter::getIns();
  // Finishes at most one lesson per battle. The current first lesson comes before the one for
  // rollmap battles.
  if (guide->checkCur(GMain::battleTeach))
    guide->fin();
  else if (battle.rollmapMode() && !guide->checkFin(GMain::battleTeach2))
    guide->fin(GMain::battleTeach2);
}

bool leadsToTheMine(const BattlePosition& at) {
  // The stage level counts only for the two stages. The quest qualifies at any stage and level.
  return ((at.stageId == "0108"_stage || at.stageId == "0109"_stage) && at.stageLevel == "1") ||
         at.taskTypeId == MINE_QUEST;
}

// The first loss starts a quest that explains how to grow stronger. A later loss may lead the player to the mine.
void startLossTutorial(const BattlePosition* at) {
  auto guide = GuideCenter::getIns();
  auto& history = *Master->history;
  // Builds a callback with its own copy of the lesson's name, so it can run after this function
  // has returned.
  auto finish = [&](const char* lesson) { return on<&GuideCenter::fin>(guide.get(), std::string(lesson), true); };
  if (!history.guide_record.contains(GSub::FIRST_FAIL) && !history.passTask.contains(GQuest::FIRST_LOSS))
    TaskCenter::getIns()->receiveTask(GQuest::FIRST_LOSS, true, finish(GSub::FIRST_FAIL));
  else if (at && !history.guide_record.contains(GSub::MINE_FAIL) && leadsToTheMine(*at))
    guide->fin(GSub::MINE_FAIL);
}

Mons everyoneOf(const BattleSide& side) {
  // A copy, so that appending the dead and the fielded units doesn't change the side's own list.
  Mons all = side.mons;
  for (auto more : {&side.deadMons, &side.stageMons}) all.insert(all.end(), more->begin(), more->end());
  return all;
}

void traceTeam(const Mons& team, const char* type, const std::string& scene) {
  auto fields = Value::object({{"type", type}, {"scene", scene}});
  for (size_t i = 0; i < team.size(); ++i) {
    // Keys count from 1: two units give mon1_id, mon1_level, mon2_id and mon2_level.
    auto key = "mon" + std::to_string(i + 1);
    fields.set(key + "_id", team[i]->vo->id);
    fields.set(key + "_level", team[i]->vo->level);
  }
  Analytics::traceMap("mon_status", fields);
}

int meanLevel(const Mons& team) {
  double sum = 0;
  for (auto mon : team) sum += mon->vo->level;
  // Rounds down: levels 10, 11 and 11 give 10. An empty team gives 0 instead of a division by
  // zero.
  return team.empty() ? 0 : int(sum / double(team.size()));
}
}  // namespace

void BattlePanel::battleOver() {
  Alert::resumeMsg();
  // Asks for an existing instance first, so that no pause panel is created just to be closed.
  if (Singleton::hasIns<BattlePausePanel>()) BattlePausePanel::getIns()->closeAtBattleEnd();
  auto& own = ground->side(BattleTeamVo::PLAYER);
  battleData->leftTime = ground->battleTime.leftTime();
  battleData->apLeft = own.vo->ap;
  battleData->aliveNum = own.getAliveNum();
  battleData->win = ground->winnerTeam == BattleTeamVo::PLAYER;
  // The report must be complete here, because the callback below receives this same object.
  battleData->takeRecords(ground->battleRecords, start_.boss.get());

  // Empties the chosen callback before the call. This panel is a singleton, so a callback left in
  // place could receive the report of a later battle.
  if (auto report = std::exchange(battleData->win ? onWinCallBack : onLoseCallBack, {})) return report(battleData);
  battleData->win ? showWin() : showLose();
}

void BattlePanel::showWin(const Ref<RewardResultVo>& reward, const Value& monsterExps) {
  auto result = BattleOverPanel::getIns();
  // Must come before win(), which fills its list from `expRewards`.
  result->expRewards = grantExperience(monsterExps);
  // Copies the amounts into the battle before win() reads them, so that the counters run to the
  // server's numbers.
  if (start_.boss && reward) {  // the reward for a boss battle comes only from the server
    start_.battle->reward->money = reward->money;
    start_.battle->reward->exp = reward->exp;
  }
  result->win(*start_.battle, start_.boss ? start_.boss->getDamageMsg(battleData->bossDamage) : "");
  SoundCenter::getIns()->bgmStop();
  SoundCenter::getIns()->play(GameSound::effect_battle_win);
  takePhoto(*ground);
  ++Master->history->countBattle;
  // Adds this battle's kills by type before the achievement check below, so that they count
  // towards it.
  for (auto [type, count] : battleData->killMonster) Master->history->numKillMonsters[type] += count;
  AchiCenter::getIns()->autoCheck(AchiType::HUNTER);
  finishBattleTutorial(*start_.battle);
  showResult(reward);
}

void BattlePanel::showLose(const Ref<RewardResultVo>& reward) {
  BattleOverPanel::getIns()->lose(*start_.battle);
  startLossTutorial(start_.battlePosition.get());
  showResult(reward);
}

// Common end of a win and a loss: grants the reward, clears the field's selection, fades out the
// bars and opens the result. The later steps wait for the player's tap, which leads to finish().
void BattlePanel::showResult(const Ref<RewardResultVo>& reward) {
  auto result = BattleOverPanel::getIns();
  if (reward) {
    // This list is for display; the next line grants the reward.
    result->reward = reward->getRewardShowArray();
    RewardCenter::getIns()->getReward(reward);
  }
  ground->lostSelect();
  ui->fadeOut();
  result->onComplete = on<&BattlePanel::finish>(this);
  result->popIn();
  start_.onBattleShowResult(battleData->win);
  record();
}

void BattlePanel::record() const {
  auto team = everyoneOf(ground->side(BattleTeamVo::PLAYER));
  // Battles of this mode log the team and nothing else.
  if (start_.battle->battleMode == BattleModeType::PVE) return traceTeam(team, "pvp", start_.battle->groundType);
  auto& at = start_.battlePosition;
  if (!at || !at->isStageBattle()) return;
  auto stage = at->getStageId();
  bool win = battleData->win;
  // Sent after a win and a loss alike, while the session mark below needs a win. Battles without a
  // stage position have already returned.
  NetBattle::getIns()->battleResult(stage, win);
  if (win) Analytics::telmark("session_" + stage);
  Analytics::trace("mission_pass",
                   {{"mission_id", stage}, {"status", win ? "success" : "fail"}, {"avg_level", meanLevel(team)}});
  if (at->stageLevel == "1") traceTeam(team, "pve", stage);
}

void BattlePanel::abandon() {
  // leave() passes this flag to the caller, who is thus told of a loss even if the fight was won.
  // Reward, result panel and records are skipped.
  battleData->win = false;
  finish();
}

// leave() runs as the cover's callback, so that the screens are removed behind the black.
void BattlePanel::finish() { Blacker::getIns()->show(on<&BattlePanel::leave>(this)); }

// Calls the caller's callback last. The callback may restore a screen that shows the black cover again or starts the
// next battle.
void BattlePanel::leave() {
  // Holds a reference to this panel, because showOutAndRemove() may release the last other one
  // while `start_` and `battleData` are still needed below.
  auto self = refTo(this);
  // After abandon() there may be no result panel, and getIns() would create one.
  if (Singleton::hasIns<BattleOverPanel>()) BattleOverPanel::getIns()->showOutAndRemove();
  showOutAndRemove();
  Blacker::getIns()->hideAndAwaitCalm();
  start_.onComplete(battleData->win);
}
