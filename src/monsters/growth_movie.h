#pragma once
// The moment of a monster that has just hatched or grown up: on 0,0 of the movie stands what it was, trembles and
// bursts into light, and stars fly. Toasts wait meanwhile. It goes by itself at its end, Event::COMPLETE.
#include "runtime/core/object.h"

class Clip;
class MonsterVo;

namespace GrowthMovie {
constexpr auto CRACK = "crack", OUT = "out";  // signals: an egg cracks further; the new one is there
// `whole`: the new one steps out in the movie, too. Else whoever plays it shows it.
Ref<Clip> of(const MonsterVo& mon, bool whole = false);
}  // namespace GrowthMovie
