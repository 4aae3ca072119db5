#pragma once
// Inside the runtime only: what a sound file holds, and how it is read.
#include <memory>
#include <string>
#include <vector>

#include "runtime/core/object.h"

// Reads a sound file from memory. Used by one thread at a time.
class SoundReader {
 public:
  // By what the file holds: WAV, Ogg Vorbis or MP3. Throws what is wrong with it.
  static std::unique_ptr<SoundReader> open(const Ref<const std::string>& bytes);
  virtual ~SoundReader() = default;
  int rate = 0, channels = 0;
  int64_t frames = 0;                                   // as the file says
  virtual size_t read(float* into, size_t frames) = 0;  // 0: the end, or no way on
  virtual void seek(int64_t frame) = 0;                 // exact
};

struct SoundData {
  std::string name;
  bool loading = false, broken = false;
  int rate = 0, channels = 0;
  int64_t frames = 0;
  std::vector<int16_t> samples;  // all of a short sound
  Ref<const std::string> bytes;  // of a long one, which is read while it plays

  void load(std::string file);  // logs what is wrong
};
