#pragma once
// Ends a won battle, behind the reward: the keeper's team gathers in the middle of the screen and cheers. From the
// fifth monster on, they form a row in front. Other units that are still alive stand behind the team.
class BattleGround;

void takePhoto(BattleGround& ground);
