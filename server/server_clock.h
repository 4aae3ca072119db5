#pragma once
// The moment of the request. It is put into the game's clocks, so that the game's records judge by it too.
#include <cstdint>
#include <string>

namespace ServerClock {
constexpr int64_t MINUTE = 60, HOUR = 3600, DAY = 86400;

void set(int64_t ms, int zone);
int64_t ms();
int64_t seconds();
// The game counts whole seconds from the moment it asked for the time, so it may be up to one ahead.
inline bool due(int64_t second) { return second <= seconds() + 1; }

int dayOf(int64_t ms);
inline int today() { return dayOf(ms()); }
inline int week() { return (today() + 3) / 7; }         // begins on Monday
inline int weekday() { return (today() + 3) % 7 + 1; }  // 1 is Monday
int64_t midnight();                                     // today's beginning, in seconds
int64_t todayAt(const std::string& time);               // "23:30"
}  // namespace ServerClock
