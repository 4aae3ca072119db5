#pragma once

class Keeper;

// Corrects the keeper's dates that lie in the future because the clock was set back. Includes dates that only the
// server stores.
void clampFutureDates(Keeper& keeper);
