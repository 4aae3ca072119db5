// Writes the sounds of content/sounds as WAV files, for listening and measuring: tool_sounds CONTENT OUT [NAME]
// With NAME, only the sounds whose path contains it. Prints their length, peak level, loudness and size, and for loops
// the step between the last and the first sample.
#include <cmath>
#include <cstdio>
#include <cstring>

#include "runtime/system/file.h"
#include "workshop/synth/sound_book.h"

namespace {
std::string wav(const std::vector<float>& samples) {
  std::string bytes = "RIFF";
  auto put = [&](auto value) { bytes.append(reinterpret_cast<const char*>(&value), sizeof value); };
  auto size = uint32_t(samples.size() * 2);
  put(size + 36);
  bytes += "WAVEfmt ";
  put(uint32_t(16)), put(uint16_t(1)), put(uint16_t(2)), put(uint32_t(synth::RATE)), put(uint32_t(synth::RATE * 4));
  put(uint16_t(4)), put(uint16_t(16));
  bytes += "data";
  put(size);
  for (float s : samples) put(int16_t(std::lround(s * 32767)));
  return bytes;
}
}  // namespace

int main(int argc, char** argv) {
  if (argc < 3) return std::puts("tool_sounds CONTENT OUT [NAME]"), 2;
  SoundBook book;
  for (auto& file : File::at(argv[1]).list())
    if (file.name().ends_with(".txt")) book.read(file.read(), file.systemPath());
  for (auto& path : book.paths()) {
    if (argc > 3 && path.find(argv[3]) == std::string::npos) continue;
    auto track = book.render(path);
    double peak = 0, sum = 0;
    for (float s : track.samples) {
      peak = std::max(peak, std::abs(double(s)));
      sum += double(s) * s;
    }
    auto& s = track.samples;
    double seam = s.size() > 2 ? std::abs(double(s[0]) - s[s.size() - 2]) : 0;
    std::printf("%-34s %7.2f s  peak %5.1f dB  rms %5.1f dB  seam %.4f  %6zu bytes\n", path.c_str(),
                double(track.frames()) / synth::RATE, 20 * std::log10(peak),
                10 * std::log10(sum / double(std::max<size_t>(s.size(), 1))), seam, book.file(path).size());
    auto name = path;
    for (char& c : name)
      if (c == '/') c = '_';
    File::at(argv[2]).child(name + ".wav").write(wav(track.samples));
  }
  return book.faults() ? 1 : 0;
}
