#pragma once
// A player for tours who does whatever the game asks and nothing else, by taps alone: follows the tutorial's pointer,
// reads stories and gives the last answer, which accepts, casts what is ready in a fight, takes rewards.
#include <string>

// Until a screen stands and asks nothing; throws when that never comes. With a prefix, a picture of each new thing that
// is asked, and of each ground of a story, is saved as PREFIX-001.png and so on.
void playAlong(const std::string& pictures = {});
