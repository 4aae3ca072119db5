#pragma once
// Calls `done` once, when the panel closes. A screen that was opened by a Hook uses this to call the
// hook's `done`.
#include "runtime/core/callback.h"

class BasePanel;

void whenClosed(BasePanel& panel, const Callback<>& done);
