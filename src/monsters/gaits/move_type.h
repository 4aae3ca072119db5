#pragma once
// Legs by the `type` of a monster's move record: walkers, jumpers and flyers.
#include "monsters/gaits/base_move.h"

struct MoveType {
  static constexpr const char* STILL = "0";
  static Ref<BaseMove> getMove(const std::string& moveType);  // new ones; a plain walk for an unknown id
  static bool isFly(int type);
};
