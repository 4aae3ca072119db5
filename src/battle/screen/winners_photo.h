#pragma once
// What a won fight ends with, behind its reward: the keeper's team gathers in the middle of the screen and cheers, the
// fifth and those after it in front, and behind it who else still stands.
class BattleGround;

void takePhoto(BattleGround& ground);
