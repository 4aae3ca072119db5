#pragma once
// A simulated player for tours, who only taps what the game asks for. The player follows the tutorial's pointer, reads
// stories, casts skills when they are ready, and collects rewards. If a story asks a question, the player chooses the
// last answer, which accepts the quest.
#include <string>

// Plays until the open screen no longer asks the player for anything. Throws if this takes too long. If `pictures` is a
// prefix, saves a picture of each new request of the game, and of each background of a story, as PREFIX-001.png and so
// on.
void playAlong(const std::string& pictures = {});
