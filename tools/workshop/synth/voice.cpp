#include "workshop/synth/voice.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace synth {
namespace {

constexpr double TURN = 2 * std::numbers::pi;

// Returns a correction that smooths the jump of a wave (PolyBLEP), so that high notes have no aliasing.
double roundedCorner(double phase, double step) {
  if (phase < step) return phase /= step, phase + phase - phase * phase - 1;
  if (phase > 1 - step) return phase = (phase - 1) / step, phase * phase + phase + phase + 1;
  return 0;
}

double waveAt(Layer::Wave wave, double phase, double step) {
  switch (wave) {
    case Layer::TRIANGLE:
      return 4 * std::abs(phase - 0.5) - 1;
    case Layer::SAW:
      return 2 * phase - 1 - roundedCorner(phase, step);
    case Layer::SQUARE:
      return (phase < 0.5 ? 1 : -1) + roundedCorner(phase, step) - roundedCorner(std::fmod(phase + 0.5, 1), step);
    default:
      return std::sin(TURN * phase);
  }
}

class ToneFilter {  // two-pole filter with the parts below and above the cut-off frequency
 public:
  void run(double in, double hertz, double ring) {
    if (hertz != hertz_) g_ = std::tan(std::numbers::pi * std::clamp(hertz_ = hertz, 20.0, RATE * 0.45) / RATE);
    double g = g_;
    double damping = 1.4142 * (1 - 0.93 * std::clamp(ring, 0.0, 1.0));
    above = (in - (damping + g) * band_ - low_) / (1 + g * (g + damping));
    double band = g * above + band_;
    band_ = g * above + band;
    below = g * band + low_;
    low_ = g * band + below;
  }
  double below = 0, above = 0;

 private:
  double hertz_ = 0, g_ = 0, band_ = 0, low_ = 0;
};

// Compresses peaks: maps all levels above 0.5 to the range from 0.5 to 1. Otherwise, short sounds such as a knock
// couldn't be made loud enough, because of their peaks.
double compressed(double sample) {
  double over = (std::abs(sample) - 0.5) * 2;
  return over > 0 ? std::copysign(0.5 + 0.5 * std::tanh(over), sample) : sample;
}

// Simulates how a phone's speaker sounds: low frequencies are hardly audible, and high ones seem louder.
class PhoneSpeaker {
 public:
  double hear(double in) {
    deep_.run(in, 400, 0);
    high_.run(deep_.above, 1700, 0);
    return USUAL * (deep_.above + BRIGHTER * high_.above);
  }

 private:
  // BRIGHTER raises high frequencies by 4 dB. USUAL makes up for the loudness that most sounds lose with their low
  // frequencies.
  static constexpr double BRIGHTER = 0.585, USUAL = 1.12;
  ToneFilter deep_, high_;
};

// Allpass filters that turn each sound into many small echoes. Otherwise, the echoes of a click would rattle.
class Diffuser {
 public:
  explicit Diffuser(std::initializer_list<size_t> lengths) {
    for (size_t length : lengths) lines_.push_back({std::vector<float>(length), 0});
  }
  float run(float sound) {
    for (auto& [line, at] : lines_) {
      float old = line[at];
      line[at] = sound + 0.62f * old;
      sound = old - 0.62f * line[at];
      at = (at + 1) % line.size();
    }
    return sound;
  }

 private:
  struct Line {
    std::vector<float> samples;
    size_t at;
  };
  std::vector<Line> lines_;
};

struct Noise {
  uint32_t state;
  double next() {
    state ^= state << 13, state ^= state >> 17, state ^= state << 5;
    return double(state) / 2147483648.0 - 1;
  }
};

}  // namespace

double Glide::at(double share) const {
  return from > 0 && to > 0 && to != from ? from * std::pow(to / from, std::min(share, 1.0)) : from;
}

Track::Track(double seconds, bool circular) : samples(size_t(seconds * RATE) * 2), circular(circular) {}

void Track::add(const Layer& l, uint32_t seed) {
  Noise noise{seed * 2654435761u | 1};
  ToneFilter low, high;
  double phase = l.wave == Layer::SINE ? 0 : 0.25, second = 0;  // all waves begin at zero
  float left = float(l.volume * std::min(1 - l.pan, 1.0)), right = float(l.volume * std::min(1 + l.pan, 1.0));
  auto begin = size_t(std::max(l.at, 0.0) * RATE), count = size_t(l.seconds() * RATE);
  for (size_t i = 0; i < count; ++i) {
    double t = double(i) / RATE, share = l.length > 0 ? t / l.length : 1;
    double loud = std::min(t / std::max(l.attack, 1e-4), 1.0);
    if (l.decay > 0) loud *= std::exp(-6.9 * std::max(t - l.attack, 0.0) / l.decay);
    if (t > l.length) loud *= std::max(1 - (t - l.length) / l.release, 0.0);

    double sound;
    if (l.wave == Layer::NOISE) {
      sound = noise.next();
    } else {
      double hertz = l.pitch.at(share);
      if (l.wobble > 0) hertz *= std::exp2(l.wobble / 12 * std::sin(TURN * l.wobbleRate * t));
      double step = hertz / RATE;
      double bell = l.fmDepth > 0 ? l.fmDepth * loud * std::sin(TURN * second) / TURN : 0;
      double now = phase + bell;
      sound = waveAt(l.wave, now - std::floor(now), step);
      phase += step, phase -= std::floor(phase);
      second += step * l.fmRatio, second -= std::floor(second);
    }
    if (l.low.from > 0) low.run(sound, l.low.at(share), l.ring), sound = low.below;
    if (l.high.from > 0) high.run(sound, l.high.at(share), 0), sound = high.above;
    if (l.flutter > 0) loud *= 1 - l.flutter * (0.5 - 0.5 * std::cos(TURN * l.flutterRate * t));

    size_t at = begin + i;
    if (circular)
      at %= frames();
    else if (at >= frames())
      return;
    samples[at * 2] += float(sound * loud) * left;
    samples[at * 2 + 1] += float(sound * loud) * right;
  }
}

// Reverb of eight delay lines that feed each other. The echoes are dense and even, and no frequency stands out.
void Track::addRoom(double amount) {
  if (amount <= 0) return;
  constexpr size_t LINES = 8;
  constexpr size_t lengths[LINES] = {1123, 1327, 1559, 1787, 2039, 2333, 2677, 3001};
  std::vector<float> lines[LINES];
  size_t at[LINES]{};
  float soft[LINES]{};
  Diffuser diffusers[2] = {Diffuser({113, 229, 379, 557}), Diffuser({131, 211, 397, 541})};
  for (size_t i = 0; i < LINES; ++i) lines[i].resize(lengths[i]);
  auto dry = samples;
  for (int pass = circular ? 0 : 1; pass < 2; ++pass)  // loops need two passes, so that the end echoes at the beginning
    for (size_t f = 0; f < frames(); ++f) {
      float out[LINES], sum = 0, sides[2] = {0, 0};
      float in[2] = {diffusers[0].run(dry[f * 2]), diffusers[1].run(dry[f * 2 + 1])};
      for (size_t i = 0; i < LINES; ++i) {
        soft[i] += (lines[i][at[i]] - soft[i]) * 0.55f;  // damps high frequencies, as air and curtains do
        out[i] = soft[i];
        sum += out[i];
        sides[i % 2] += i % 4 < 2 ? out[i] : -out[i];
      }
      for (size_t i = 0; i < LINES; ++i) {
        lines[i][at[i]] = in[i % 2] + 0.84f * (out[i] - sum * 2 / LINES);
        at[i] = (at[i] + 1) % lengths[i];
      }
      if (pass == 1)
        for (size_t side = 0; side < 2; ++side)
          samples[f * 2 + side] = dry[f * 2 + side] + float(amount) * 0.35f * sides[side];
    }
}

double Track::loudness() const {
  constexpr size_t WINDOW = RATE / 10;
  std::vector<double> heard(samples.size());
  PhoneSpeaker sides[2];
  double loudest = 0, sum = 0;
  for (size_t i = 0; i < samples.size(); ++i) {
    double sound = sides[i % 2].hear(samples[i]);
    heard[i] = sound * sound;
    sum += heard[i];
    if (i >= WINDOW * 2) sum -= heard[i - WINDOW * 2];
    loudest = std::max(loudest, sum / (WINDOW * 2));
  }
  return 10 * std::log10(loudest);
}

double Track::level(double wanted, double peak) {
  constexpr double NEAR = 0.1, MOST_COMPRESSED = 9;  // decibels
  double lacks = wanted - loudness(), gained = 0, highest = 0;
  if (!std::isfinite(lacks)) return 0;
  auto plain = samples;
  for (float s : plain) highest = std::max(highest, std::abs(double(s)));
  double most = 20 * std::log10(peak / highest) + MOST_COMPRESSED;
  do {
    gained = std::min(gained + lacks, most);
    double gain = std::pow(10, gained / 20);
    for (size_t i = 0; i < plain.size(); ++i) samples[i] = float(compressed(plain[i] * gain / peak) * peak);
    lacks = wanted - loudness();
  } while (std::abs(lacks) > NEAR && gained < most);
  return lacks;
}

void Track::trim() {
  auto loud = std::find_if(samples.rbegin(), samples.rend(), [](float s) { return std::abs(s) > 0.001f; });
  size_t kept = std::min(size_t(samples.rend() - loud) / 2 + RATE / 100, frames());
  samples.resize(kept * 2);
  for (size_t i = 0, fade = std::min<size_t>(RATE / 100, kept); i < fade * 2; ++i)
    samples[samples.size() - 1 - i] *= float(i / 2) / float(fade);
}

}  // namespace synth
