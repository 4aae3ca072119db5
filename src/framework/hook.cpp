/*
 * Keeps the caller's flow going without a screen, as `done` runs before skip() returns.
 */
#include "framework/hook.h"

#include "runtime/core/log.h"

void Hooks::skip(const char* name, const Callback<>& done) {
  writeLog(spaced("【hook】 no screen shows", name), installed());
  done();
}
