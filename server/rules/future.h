#pragma once

class Keeper;

void clampFutureDates(Keeper& keeper);  // also corrects dates that only the server stores
