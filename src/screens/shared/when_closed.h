#pragma once
// Calls `done` once, when the panel closes. Used by screens that a Hook opens, to report the end to the hook's caller.
#include "runtime/core/callback.h"

class BasePanel;

void whenClosed(BasePanel& panel, const Callback<>& done);
