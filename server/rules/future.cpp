#include "server/rules/future.h"

#include "game/model/alchemy_stack_vo.h"
#include "game/model/explore_team_vo.h"
#include "server/service.h"

void leaveTheFuture(Keeper& keeper) {
  int64_t now = ServerClock::seconds();
  auto past = [&](auto& moment, int unit = 1) {  // of a second
    bool ahead = !ServerClock::due(int64_t(moment) / unit);
    if (ahead) moment = std::decay_t<decltype(moment)>(now * unit);
    return ahead;
  };
  past(keeper->createTime, 1000);
  past(keeper->timeTi);
  past(keeper->history->loopTaskTime);
  auto& claims = *keeper->activityHistory;
  past(claims.dailyGiftCheckTime);
  past(claims.dailyCheckTime, 1000);
  past(claims.vipCheckTime, 1000);
  for (auto& mon : keeper->monsters) {
    bool got = past(mon->timeGet), begun = past(mon->timeStart), given = past(mon->giftTime);
    if (got || begun || given) keeper.monster(mon->id);  // so that it is saved
  }
  for (auto mail : keeper.sheets("mail"))
    if (int64_t sent = (*mail)["createTime"].big(); past(sent, 1000)) mail->set("createTime", sent);

  for (auto& station : keeper->alchemyStacks)
    if (station->starting)
      station->endTime = std::min(station->endTime, now + station->curFormulaLevelInfo()["time"].big());
  for (auto& team : keeper->exploreTeams)
    if (!team->idle()) team->endTime = std::min(team->endTime, now + team->allTime());
  int64_t pause = houseRule("events")["farmMinutes"].whole() * ServerClock::MINUTE;
  for (auto& [timer, next] : keeper->randomEventTimer) next = std::min(next, double((now + pause) * 1000));
}
