#pragma once
// Creates the movement for the `type` of a monster's move record: walking, hopping or flying.
#include "monsters/movement/base_move.h"

struct MoveType {
  static constexpr const char* STILL = "0";
  static Ref<BaseMove> getMove(const std::string& moveType);  // a new object; an unknown type gets a plain walk
  static bool isFly(int type);
};
