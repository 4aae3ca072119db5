#include "server/rules/future.h"

#include "game/rules/future_dates.h"
#include "server/service.h"

void clampFutureDates(Keeper& keeper) {
  clampFutureDates();
  int64_t now = ServerClock::seconds();
  // If the current fight began in the future, its start becomes 0, so that the result is accepted at any time.
  if (auto& fight = keeper.serverData("fight"); fight["since"].big() > now) fight.set("since", 0);
  int64_t pause = houseRule("events")["farmMinutes"].whole() * ServerClock::MINUTE;
  for (auto& [timer, next] : keeper->randomEventTimer) next = std::min(next, double((now + pause) * 1000));
}
