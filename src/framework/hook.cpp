#include "framework/hook.h"

#include "runtime/core/log.h"

void Hooks::skip(const char* name, const Callback<>& done) {
  logLine("【hook】 no screen shows", name);
  done();
}
