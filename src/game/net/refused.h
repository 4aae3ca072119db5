#pragma once
// Called instead of an action's completion if the server refuses the request. The player has already seen the reason,
// and no data has changed. The callback only needs to unlock what the caller has locked.
#include "runtime/core/callback.h"

using Refused = Callback<>;
