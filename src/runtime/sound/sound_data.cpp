/*
 * Turns the content of a sound file into something playable: a sound of at most 8 seconds is
 * decoded whole into 16-bit samples, a longer one keeps its bytes to be read during playback.
 */
#include "runtime/sound/sound_data.h"

#include <algorithm>
#include <cmath>

#include "runtime/core/log.h"

void SoundData::load(std::string file) {
  constexpr double SHORT_SECONDS = 8;
  loading = false;
  try {
    bytes = std::make_shared<const std::string>(std::move(file));
    auto reader = SoundReader::open(bytes);
    rate = reader->rate;
    channels = reader->channels;
    frames = reader->frames;
    if (rate < 1000 || rate > 400000 || channels < 1 || channels > 8) throw std::runtime_error("no usable format");
    // A reader may report a negative length; that ends up here too, and the length is then counted
    // from what was decoded: 88200 samples on 2 channels are 44100 frames.
    if (double(frames) <= SHORT_SECONDS * rate) {
      std::vector<float> piece(size_t(4096 * channels));
      samples.reserve(size_t(std::max<int64_t>(frames, 0) * channels));
      while (size_t count = reader->read(piece.data(), 4096))
        for (size_t i = 0; i < count * size_t(channels); ++i)
          samples.push_back(std::isfinite(piece[i]) ? int16_t(std::lround(std::clamp(piece[i], -1.f, 1.f) * 32767))
                                                    : 0);
      frames = int64_t(samples.size()) / channels;
      // The reader holds its own reference, so this is allowed while it still exists.
      bytes = nullptr;
    }
    if (frames <= 0) throw std::runtime_error("it is empty");
  } catch (const std::exception& problem) {
    broken = true;
    logLine("【sound】", name, "can't be read:", problem.what());
  }
}
