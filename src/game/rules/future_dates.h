#pragma once

// Corrects the record of a keeper who played while the device's date was in the future, and who would otherwise have to
// wait until that date. Past events count as having just happened; running tasks end after their usual duration at the
// latest.
void clampFutureDates();
