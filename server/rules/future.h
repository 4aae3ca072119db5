#pragma once

class Keeper;

void leaveTheFuture(Keeper& keeper);  // the game's rule, and what the server alone knows
