#include "game/net/net_task.h"

void NetTask::finishStep(int taskId, const std::string& taskTypeId, const Value& removeIds, const Value& battleData,
                         const Callback<const Value&, const Value&>& onComplete, const OnFail& onFail) {
  auto read = [onComplete](const Value& re) {
    auto& ofStage = re["stageReward"];
    onComplete(ofStage.none() ? re["reward"] : ofStage, re);
  };
  post(FINISH_STEP,
       Body{{"taskId", taskId}, {"removeIds", removeIds}, {"taskTypeId", taskTypeId}}.add("battleData", battleData),
       with(read), onFail);
}
