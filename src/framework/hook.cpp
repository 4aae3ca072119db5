#include "framework/hook.h"

#include "runtime/log.h"

void Hooks::skip(const char* name, const Callback<>& done) {
  logLine("【hook】 no screen shows", name);
  done();
}
