#pragma once
// Returns markup for the count beside the tool or ticket that a stage requires: "×1", in red if the keeper has none.
#include "ui/texts/paster.h"

inline std::string oneNeeded(bool owned) { return owned ? "×1" : Paster::font("×1", "#ff3333"); }
