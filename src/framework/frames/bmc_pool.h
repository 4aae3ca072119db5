#pragma once
// Reusable short effects by art class. Take one with get() and play it with Director::playOnceBMCO(); it then returns
// to the pool automatically.
#include <unordered_map>

#include "framework/frames/bit_movie_clip.h"

class BMCPool;

class BitMovieClipOncer : public BitMovieClip {
 public:
  using BitMovieClip::BitMovieClip;
  Weak<BMCPool> targetPool;  // the pool to which this clip returns
  std::string classname;     // name of this clip's art class
  void reset();              // stops the clip, and returns it to its pool
  void dispose() override;
};

class BMCPool : public Object {
 public:
  Ref<BitMovieClipOncer> get(const std::string& classname, int fps = 0);  // a reused clip keeps its own speed
  void drop(const Ref<BitMovieClipOncer>& clip);

 private:
  std::unordered_map<std::string, std::vector<Ref<BitMovieClipOncer>>> dic_;
};
