#include "runtime/system/crash_report.h"

void reportCrashes(std::function<std::string()>) {}  // the page reports them, with the browser's stack
