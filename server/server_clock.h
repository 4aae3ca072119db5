#pragma once
// The server's clock, which stays at the time of the current request. set() also sets the game's clocks, because code
// that game and server share reads them.
#include <cstdint>
#include <string>

namespace ServerClock {
constexpr int64_t MINUTE = 60, HOUR = 3600, DAY = 86400;

void set(int64_t ms, int zone);
int64_t ms();
int64_t seconds();
// True if this time has come. Allows a difference of one second, because the game's clock may be ahead: the game rounds
// the time when it synchronises its clock.
inline bool due(int64_t second) { return second <= seconds() + 1; }

int dayOf(int64_t ms);
inline int today() { return dayOf(ms()); }
inline int week() { return (today() + 3) / 7; }         // weeks begin on Monday
inline int weekday() { return (today() + 3) % 7 + 1; }  // 1 is Monday
int64_t midnight();                                     // start of today, in seconds
int64_t todayAt(const std::string& time);               // `time` as in "23:30" or "23"
}  // namespace ServerClock
