#pragma once
// Texts of countdowns as "hh:mm:ss", by the server's clock and never negative. A panel updates them in
// scope().eachSecond().
#include <cstdint>
#include <string>

std::string countdownTo(int64_t second);
std::string countdownToMidnight();  // until midnight, when shops and commissions are renewed
