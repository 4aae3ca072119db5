#pragma once

// For a keeper who was played while the device's date lay ahead, and would have to wait until that date comes again:
// what has happened counts as just now, and what was begun ends after its usual time at the latest.
void leaveTheFuture();
