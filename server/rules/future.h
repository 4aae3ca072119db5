#pragma once

class Keeper;

void clampFutureDates(Keeper& keeper);  // applies the game's rule, and corrects dates that only the server stores
