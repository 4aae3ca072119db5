#pragma once
// The count beside the tool or ticket that a stage takes, as markup.
#include "ui/texts/paster.h"

inline std::string oneNeeded(bool owned) { return owned ? "×1" : Paster::font("×1", "#ff3333"); }
