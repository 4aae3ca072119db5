/*
 * Sends the keeper's stage requests and repeats the server's answers in the local record. Each
 * request binds a private handler together with the caller's callback. The handler changes
 * stamina, bag and history first and calls `done` last, so the callback already sees the new
 * state. A won battle goes through passLocalStage(), which charges the cost, records a first pass
 * and then opens or locks stages. Levels are set through mark(), which also tells the screens.
 */
#include "game/centers/adventure/stage_center.h"

#include "game/centers/adventure/explore_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/session/master_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/achi_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/cp.h"
#include "game/model/explore_area_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_stage.h"
#include "game/rules/adventures.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// Levels count from 1 and serve directly as indexes, so level 3 is element 3 of HistoryVo::Levels.
constexpr int STAGE_LEVELS = 3;
constexpr int NEWS_TIME = 3000;  // how long the toasts for a first pass are visible, in ms

// Has to be checked before a level reaches mark(), which uses it as an index.
bool isLevel(int level) { return level >= 1 && level <= STAGE_LEVELS; }

// Creates the stage's entry if there is none yet. That is why a test for a new stage has to come
// before this call.
void mark(std::map<std::string, HistoryVo::Levels>& levels, const std::string& stage, int level) {
  levels[stage][size_t(level)] = true;
  announce(QELEvent::STAGE_UPDATE, stage, level);
}

// Shows a toast for each expedition area or difficulty level that opens when the player passes a stage for the first
// time.
void announceFirstPass(const StageVo& stage, int level) {
  auto toast = [](const std::string& text) { Alert::showMsg(CP::task(text), NEWS_TIME); };
  // Only the first level can open an expedition area, so for levels 2 and 3 the lookup is skipped
  // and `area` stays null.
  auto area = level == 1 ? ExploreCenter::getIns()->checkStage(stage.id) : nullptr;
  if (area && Master->history->openExplore()) toast(lang("发现了新的可探索区域【{0}】！", area->name()));
  auto& city = Table::city_info.get(stage.city());
  if (city.openHardModeStage == stage.id) toast(lang("可以在该地区进行深入探索了！"));
  if (city.openExtraModeStage == stage.id) toast(lang("可以在该地区进行完全探索了！"));
}
}  // namespace

Ref<StageCenter> StageCenter::getIns() { return getInstanceOrCreate<StageCenter>(); }

void StageCenter::startStage(const std::string& stageTypeId, int stageLevel, const Started& done,
                             const Refused& refused) {
  NetStage::getIns()->startStage(stageTypeId, stageLevel, on<&StageCenter::started>(this, done), refused);
}

// An event that names a hidden stage in `hideStageId` gives no reward and costs no stamina here;
// `done` then gets a null reward along with the event.
void StageCenter::started(const Started& done, bool isEvent, const Value& event) {
  Ref<RewardResultVo> reward;
  if (isEvent && event["hideStageId"].text().empty()) {
    // Has to come before the reward is applied, or toasts for it could appear ahead of the event's
    // screen.
    Alert::pauseMsg();
    reward = RewardCenter::getIns()->getRewardByData(event["result"]);
    // The clamp keeps a negative cost from adding stamina: a `costTi` of 5 becomes addTi(-5),
    // while -3 becomes addTi(0).
    MasterCenter::getIns()->addTi(-std::max(0, event["costTi"].whole()));
  }
  done(isEvent, reward, event);
}

// Binds the battle's position to the handler, because the reply doesn't say which stage and level
// were fought.
void StageCenter::finishStageBattle(const Value& battledata, const Finished& done, const Refused& refused) {
  NetStage::getIns()->finishStageBattle(
      battledata, on<&StageCenter::battleFinished>(this, battledata["battlePosition"], done), refused);
}

void StageCenter::battleFinished(const Value& position, const Finished& done, const Value& reward, int costTi,
                                 const Value& unlockStages, const Value& lockStages, const Value& monsterExp) {
  passLocalStage(position["stageId"].text(), position["stageLevel"].whole(), costTi, unlockStages, lockStages);
  done(RewardCenter::getRewardResultVoByData(reward), costTi, lockStages, monsterExp);
}

// Stamina and the stage's item cost are charged on every pass, but toasts, history and
// achievements follow only a first one. Passing level 1 for the first time marks it and opens
// level 2; passing it again costs the same and returns false.
bool StageCenter::passLocalStage(const std::string& stageid, int level, int costTi, const Value& unlockStages,
                                 const Value& lockStages) {
  auto stage = make<StageVo>(stageid);
  MasterCenter::getIns()->addTi(-costTi);
  if (auto cost = stage->costVo()) BagCenter::getIns()->subLocalCost(*cost);
  // Must be worked out before mark(), after which the level counts as passed.
  bool first = isLevel(level) && !isStagePass(stageid, level);
  if (first) {
    announceFirstPass(*stage, level);
    mark(Master->history->passStage, stageid, level);
    // Runs after mark(), so that the achievements are checked against a history that includes this
    // pass.
    for (auto kind : {AchiType::STAGE, AchiType::STARS, AchiType::STAGE_LEVELS}) AchiCenter::getIns()->autoCheck(kind);
  }
  if (!stage->special() && level < STAGE_LEVELS) unlockStage(stageid, level + 1);
  // Opening comes before locking, so a stage that is in both lists ends up locked.
  unlockLocalStages(unlockStages);
  lockLocalStages(lockStages);
  return first;
}

bool StageCenter::unlockStage(const std::string& stageid, int level, bool show) {
  // An open level is left alone and not announced again, so callers may ask for the same level
  // repeatedly.
  if (stageid.empty() || !isLevel(level) || isStageUnlock(stageid, level)) return false;
  auto& unlocked = Master->history->unlockStage;
  // The toast is for a stage without any entry, so opening level 2 of a known stage shows none. A
  // stage that lockLocalStages() has erased counts as new again.
  if (auto stage = make<StageVo>(stageid); show && !unlocked.contains(stageid) && !stage->special())
    Alert::showMsg(lang("发现了新地点：") + stage->name() + stage->tagname());
  mark(unlocked, stageid, level);
  return true;
}

void StageCenter::unlockLocalStages(const Value& stages, bool show) {
  for (auto& id : stages.list()) unlockStage(id.text(), 1, show);
}

// Erases the stage's whole entry, which closes its three levels together. The levels passed are
// kept in `passStage`.
void StageCenter::lockLocalStages(const Value& stages) {
  for (auto& id : stages.list()) Master->history->unlockStage.erase(id.text());
}

void StageCenter::checkLoopStage(const Callback<const Value&>& done, const Refused& refused) {
  NetStage::getIns()->checkLoopStage(on<&StageCenter::weekChecked>(this, done), refused);
}

void StageCenter::weekChecked(const Callback<const Value&>& done, const Value& reply) {
  auto& activity = *Master->activityHistory;
  // Subtracts a second, because the game's clock may be ahead of the server's: just after midnight, the reply may still
  // be for the day before.
  activity.getStageRewardTime = TimeCenter::timestamp() - 1;
  // The reply has the full list of rewards taken, so it replaces the local one instead of adding
  // to it.
  activity.stageRewardStatus.clear();
  for (auto& id : reply["rewardIds"].list()) activity.stageRewardStatus.push_back(id.text());
  if (reply["emptyData"].flag()) resetWeeklyStages();
  done(reply);
}

void StageCenter::getStageOnceReward(const std::string& stageRewardId, const Callback<const Value&>& done,
                                     const Refused& refused) {
  NetStage::getIns()->getStageReward(stageRewardId, on<&StageCenter::treasureTaken>(this, stageRewardId, done),
                                     refused);
}

void StageCenter::treasureTaken(const std::string& rewardId, const Callback<const Value&>& done, const Value& reply) {
  RewardCenter::getIns()->getRewardByData(reply["reward"], RewardCenter::PANEL);
  // Records the reward as taken without asking the server again; the next checkLoopStage()
  // replaces the list.
  Master->activityHistory->stageRewardStatus.push_back(rewardId);
  done(reply);
}

Ref<StageVo> StageCenter::getStage(const std::string& stageid) const {
  if (Table::stage_info.has(stageid)) return make<StageVo>(stageid);
  Alert::showMsg(lang("不存在关卡配置[{0}]", stageid));
  return nullptr;
}
