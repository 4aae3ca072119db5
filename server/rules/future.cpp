#include "server/rules/future.h"

#include "game/model/alchemy_stack_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/mail_vo.h"
#include "server/service.h"

void leaveTheFuture(Keeper& keeper) {
  int64_t now = ServerClock::seconds();
  auto past = [&](auto& moment, int unit = 1) {  // of a second
    if (!ServerClock::due(int64_t(moment) / unit)) moment = std::decay_t<decltype(moment)>(now * unit);
  };
  past(keeper->createTime, 1000);
  past(keeper->timeTi);
  past(keeper->history->loopTaskTime);
  auto& claims = *keeper->activityHistory;
  past(claims.dailyGiftCheckTime);
  past(claims.dailyCheckTime, 1000);
  past(claims.vipCheckTime, 1000);
  for (auto& mon : keeper->monsters) past(mon->timeGet), past(mon->timeStart), past(mon->giftTime);
  for (auto& mail : keeper->mailBox->mails) past(mail->date);

  for (auto& station : keeper->alchemyStacks)
    if (station->starting)
      station->endTime = std::min(station->endTime, now + station->curFormulaLevelInfo()["time"].big());
  for (auto& team : keeper->exploreTeams)
    if (!team->idle()) team->endTime = std::min(team->endTime, now + team->allTime());
  if (auto& fight = keeper.sheet("fight"); fight["since"].big() > now) fight.set("since", 0);  // long enough ago
  int64_t pause = houseRule("events")["farmMinutes"].whole() * ServerClock::MINUTE;
  for (auto& [timer, next] : keeper->randomEventTimer) next = std::min(next, double((now + pause) * 1000));
}
