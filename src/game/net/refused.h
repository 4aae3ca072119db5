#pragma once
// What an action calls in place of its completion when the server says no. The player has been told why, and nothing
// has changed: it only frees what the caller had locked.
#include "runtime/core/callback.h"

using Refused = Callback<>;
