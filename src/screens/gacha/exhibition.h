#pragma once
// For fairs: a screen at the stand shows the rare eggs that visitors draw. The console command "fesModeOn" turns this
// on. The eggs are sent to the address in the setting "exhibitionAddress".
#include <vector>

#include "runtime/core/object.h"

class EggVo;

void reportToExhibition(const std::vector<Ref<EggVo>>& eggs);
