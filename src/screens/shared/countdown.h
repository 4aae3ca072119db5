#pragma once
// Texts of countdowns by the server's clock, "hh:mm:ss" and never below zero. A panel writes them in
// scope().eachSecond().
#include <cstdint>
#include <string>

std::string countdownTo(int64_t second);
std::string countdownToMidnight();  // when shops and commissions are renewed
