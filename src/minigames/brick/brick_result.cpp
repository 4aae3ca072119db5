#include "minigames/brick/brick_result.h"

#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_master_vo.h"
#include "minigames/brick/brick_stage.h"
#include "runtime/core/clamp.h"

BrickResult::Pay BrickResult::pay(const BrickStage& stage) const {
  if (back) return {};
  int money = stage.stageMoney();
  if (win) return {int(money * 0.6), int(0.2 * money), int(0.2 * money * (double(hp) / hpmax))};
  // After a loss, the reward grows with the time. Don't simplify the formula to seconds / USUAL_SECONDS: 40 seconds
  // have to give slightly more than a third, not less, because the result is rounded down.
  constexpr double USUAL_SECONDS = 120;
  double factor = 1 - (USUAL_SECONDS - seconds) / USUAL_SECONDS;
  int half = clampedInt(int(money * 0.35) * factor, 0) / 2;
  return {half, half, 0};
}

BrickResult::Pay BrickResult::book(const BrickStage& stage) const {
  auto earned = pay(stage);
  auto& master = BrickDataCenter::master();
  master.earn(earned.total());
  if (win) master.passStage(stage.level, earned.total());
  BrickDataCenter::getInstance()->keep();
  return earned;
}
