#pragma once
// Short-lived effects by art class, for reuse: get() one, Director::playOnceBMCO() it, and it comes back by itself.
#include <unordered_map>

#include "framework/frames/bit_movie_clip.h"

class BMCPool;

class BitMovieClipOncer : public BitMovieClip {
 public:
  using BitMovieClip::BitMovieClip;
  Weak<BMCPool> targetPool;  // where it returns to
  std::string classname;     // of its art
  void reset();              // stops, and goes back into its pool
  void dispose() override;
};

class BMCPool : public Object {
 public:
  Ref<BitMovieClipOncer> get(const std::string& classname, int fps = 0);  // a reused one keeps its own speed
  void drop(const Ref<BitMovieClipOncer>& clip);

 private:
  std::unordered_map<std::string, std::vector<Ref<BitMovieClipOncer>>> dic_;
};
