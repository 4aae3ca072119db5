/*
 * Keeps the open and claimed achievements in step with the ids in the keeper's history. Claiming
 * one moves it to the claimed list and opens its successors through addClaimed(), which also
 * rebuilds the lists at login.
 */
#include "game/centers/quests/achi_center.h"

#include <algorithm>

#include "game/centers/goods/reward_center.h"
#include "game/model/achi_vo.h"
#include "game/model/cp.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_event.h"
#include "game/net/net_achi.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

Ref<AchiCenter> AchiCenter::getIns() { return getInstanceOrCreate<AchiCenter>(); }

void AchiCenter::checkLocalAchiList() {
  Master->achis.clear();
  Master->achispass.clear();
  for (auto& [id, row] : Table::achi_info)
    if (row.unlock) unlockLocalAchi(Value(id).whole());
  // The history is complete before this loop, so the order of its ids doesn't matter. If 1 leads
  // to 2 and 2 to 3, and 1 and 2 are claimed, then 1 doesn't reopen 2, and 2 opens 3.
  for (int id : Master->history->passAchi)
    if (Table::achi_info.has(id)) addClaimed(make<AchiVo>(id));
}

void AchiCenter::unlockLocalAchi(int achiId) {
  if (Table::achi_info.has(achiId) && !checkAchiFinished(achiId) &&
      !std::ranges::count(Master->achis, achiId, &AchiVo::id))
    Master->achis.push_back(make<AchiVo>(achiId));
}

void AchiCenter::addClaimed(const Ref<AchiVo>& achi) {
  achi->isComplete = achi->showComplete = true;
  Master->achispass.push_back(achi);
  for (auto& next : achi->next().list()) unlockLocalAchi(next.whole());
}

void AchiCenter::autoCheck(const std::string& type, bool show) {
  for (auto& achi : Master->achis) {
    // showComplete means that the player has been notified, not that the reward is claimed.
    if ((type != "all" && achi->type() != type) || (achi->showComplete && !show) || !achi->canFinish()) continue;
    achi->showComplete = true;
    Alert::showMsg(CP::task(lang("获得成就【{0}】！", achi->name())));
  }
}

void AchiCenter::finishAchi(const Ref<AchiVo>& achi, const Callback<>& done, const Refused& refused) {
  NetAchi::getIns()->finishAchi(std::to_string(achi->id), on<&AchiCenter::claimed>(this, achi, done), refused);
}

void AchiCenter::claimed(const Ref<AchiVo>& achi, const Callback<>& done, const Ref<RewardResultVo>& reward) {
  // Compares ids, because the caller's record may be a different object. If the achievement wasn't
  // open, nothing is removed.
  std::erase_if(Master->achis, [&](auto& open) { return open->id == achi->id; });
  Master->history->passAchi.push_back(achi->id);
  RewardCenter::getIns()->getReward(reward, RewardCenter::PANEL);
  addClaimed(achi);
  // Announced after both lists and the history are updated, so listeners see the new state.
  announce(QELEvent::ACHI_NUM_CHANGE);
  done();
}

std::vector<Ref<AchiVo>> AchiCenter::getShowAchis() const {
  auto shown = Master->achis;
  // Hidden achievements appear once they can be claimed, or at once in ModeTrace.
  if (!GameMath::ModeTrace) std::erase_if(shown, [](auto& achi) { return achi->hide() && !achi->canFinish(); });
  // As text, 10 comes before 9.
  std::ranges::sort(shown, {}, [](auto& achi) { return std::to_string(achi->id); });
  return shown;
}

bool AchiCenter::hasCompleteAchi() const { return std::ranges::any_of(Master->achis, &AchiVo::canFinish); }
bool AchiCenter::checkAchiFinished(int achiId) const { return holds(Master->history->passAchi, achiId); }
