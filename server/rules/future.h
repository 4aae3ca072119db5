#pragma once

class Keeper;

void clampFutureDates(Keeper& keeper);  // the game's rule, and what the server alone knows
