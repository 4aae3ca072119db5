#pragma once
// One note of one oscillator: pitch, envelope and filters. All that sounds in the game is made of these.
#include <cstddef>
#include <cstdint>
#include <vector>

namespace synth {

constexpr int RATE = 44100;

struct Glide {  // from the note's beginning to its end
  double from = 0, to = 0;
  double at(double share) const;  // in equal ratios, as the ear has it
};

struct Layer {
  enum Wave { SINE, TRIANGLE, SAW, SQUARE, NOISE } wave = SINE;
  Glide pitch;       // Hz; none: the note that is played
  double ratio = 1;  // to that pitch
  double slide = 0;  // semitones that a played note slides by
  double at = 0, length = 0;
  double attack = 0.002, decay = 0;  // seconds; decay to silence, 0: sustained
  double release = 0.02;
  double volume = 1, pan = 0;
  Glide low, high;                      // cut-offs in Hz: only what is below, only what is above
  double ring = 0;                      // 0 to 1: how much the low cut-off sings
  double fmRatio = 0, fmDepth = 0;      // a second sine that turns the first one into a bell
  double wobble = 0, wobbleRate = 6;    // semitones, Hz
  double flutter = 0, flutterRate = 8;  // share of the volume, Hz
  double seconds() const { return length + release; }
};

struct Track {  // left and right, one after the other
  explicit Track(double seconds, bool circular = false);
  std::vector<float> samples;
  bool circular;  // what rings on beyond the end sounds at the beginning: a loop without a seam
  size_t frames() const { return samples.size() / 2; }
  void add(const Layer& layer, uint32_t seed);
  void addRoom(double amount);                 // echoes of a small room
  double loudness() const;                     // of the loudest moment, in decibels, as a phone lets one hear it
  double level(double loudness, double peak);  // tells what it lacks of that, since no sample may be higher
  void trim();                                 // silence at the end
};

}  // namespace synth
