#pragma once
// For the runtime only: the content of a sound file, and how it is read.
#include <memory>
#include <string>
#include <vector>

#include "runtime/core/object.h"

// Reads a sound file from memory. Used by one thread at a time.
class SoundReader {
 public:
  // Detects the format by content: WAV, Ogg Vorbis or MP3. Throws an exception with the reason if it can't be read.
  static std::unique_ptr<SoundReader> open(const Ref<const std::string>& bytes);
  virtual ~SoundReader() = default;
  int rate = 0, channels = 0;
  int64_t frames = 0;                                   // as stated in the file
  virtual size_t read(float* into, size_t frames) = 0;  // returns 0 at the end, or if reading can't continue
  virtual void seek(int64_t frame) = 0;                 // continues reading at exactly this frame
};

struct SoundData {
  std::string name;
  bool loading = false, broken = false;
  int rate = 0, channels = 0;
  int64_t frames = 0;
  std::vector<int16_t> samples;  // all samples of a short sound
  Ref<const std::string> bytes;  // the file of a long sound, which is read while it plays

  void load(std::string file);  // logs the reason if the file can't be read
};
