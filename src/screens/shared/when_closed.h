#pragma once
// Goes on when this showing of a panel ends: how a screen gives a hook its `done`.
#include "runtime/core/callback.h"

class BasePanel;

void whenClosed(BasePanel& panel, const Callback<>& done);
