#pragma once
// Answers for a screen that the game doesn't have yet: a short notice, and then all goes on as if it had been closed.
#include "runtime/callback.h"

void comingSoon(const char* screen, const Callback<>& closed = {});
