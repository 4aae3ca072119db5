#pragma once
// The synthesizer for all sounds of the game. A sound consists of layers. Each layer is one note of one oscillator,
// with an envelope and filters.
#include <cstddef>
#include <cstdint>
#include <vector>

namespace synth {

constexpr int RATE = 44100;

struct Glide {  // a value that changes from the note's beginning to its end
  double from = 0, to = 0;
  double at(double share) const;  // changes exponentially, which sounds even
};

struct Layer {
  enum Wave { SINE, TRIANGLE, SAW, SQUARE, NOISE } wave = SINE;
  Glide pitch;       // Hz; 0: the pitch of the played note
  double ratio = 1;  // factor for the pitch of the played note
  double slide = 0;  // semitones by which a played note slides
  double at = 0, length = 0;
  double attack = 0.002, decay = 0;  // seconds; decay: time until silence, 0 holds the note
  double release = 0.02;
  double volume = 1, pan = 0;
  Glide low, high;                      // cut-off frequencies in Hz of the low-pass and the high-pass filter
  double ring = 0;                      // resonance of the low-pass filter, 0 to 1
  double fmRatio = 0, fmDepth = 0;      // frequency modulation by a second sine, for sounds like bells
  double wobble = 0, wobbleRate = 6;    // vibrato: semitones, Hz
  double flutter = 0, flutterRate = 8;  // tremolo: share of the volume, Hz
  double seconds() const { return length + release; }
};

struct Track {  // stereo samples, left and right interleaved
  explicit Track(double seconds, bool circular = false);
  std::vector<float> samples;
  bool circular;  // for loops: sounds that continue after the end are added to the beginning
  size_t frames() const { return samples.size() / 2; }
  void add(const Layer& layer, uint32_t seed);
  void addRoom(double amount);  // adds the echoes of a small room
  double loudness() const;      // of the loudest moment, in decibels, as heard from a phone
  // Changes the volume to this loudness, but keeps all samples below `peak`. Returns the missing decibels.
  double level(double loudness, double peak);
  void trim();  // removes silence at the end
};

}  // namespace synth
