#pragma once
// At a fair, a screen at the stand shows the rare eggs that visitors draw. The console's "fesModeOn" turns this on, and
// the setting "exhibitionAddress" says where that screen listens.
#include <vector>

#include "runtime/core/object.h"

class EggVo;

void reportToExhibition(const std::vector<Ref<EggVo>>& eggs);
