#pragma once
// Sounds, and the channels on which they play. The format is detected by content (WAV, Ogg Vorbis or MP3), not by the
// file's name. Without an audio device everything works silently, and sounds end on time by the loop's clock. A broken
// file is logged once; its playback ends in the next frame.
#include <functional>
#include <vector>

#include "runtime/core/event.h"

class SoundChannel;
class Fetcher;
struct SoundData;
struct Voice;

class Sound : public Dispatcher {
 public:
  static Ref<Sound> fromBytes(std::string bytes, const std::string& name);
  // Loads a sound from a path or address. It can be played immediately, before it has loaded. Sends "complete", or
  // "ioError" if it can't be loaded.
  static Ref<Sound> stream(const std::string& address);

  const std::string& address() const { return address_; }
  double length() const;  // milliseconds; 0 while unknown
  bool broken() const;    // true if the sound can't be played; false while it loads
  // Returns null if no channel is free. `loops`: repetitions after the first pass, without a gap; -1: endless. The
  // volume may be above 1.
  Ref<SoundChannel> play(double startMs = 0, int loops = 0, double volume = 1, double pan = 0);

 private:
  void replaceData(SoundData&& fresh);
  void loaded();
  void failed(ErrorEvent& error);
  std::string address_;
  Ref<SoundData> data_;
  Ref<Fetcher> fetcher_;
};

class SoundChannel : public Dispatcher {  // sends "soundComplete" at its end, but not after stop()
 public:
  double position() const;  // milliseconds from the beginning of the sound
  int loops() const;        // remaining repetitions
  void stop();
  double volume() const { return volume_; }
  void volume(double v);
  double pan() const { return pan_; }
  void pan(double p);  // −1: only left, 1: only right

 private:
  friend class Sound;
  friend struct Mixer;
  double volume_ = 1, pan_ = 0;
  Ref<Voice> voice_;
  Ref<Sound> sound_;  // keeps the sound alive, because it may still be loading
};

// The audio device. The program opens it when it starts; tests and tools don't.
struct AudioDevice {
  static constexpr int RATE = 44100, CHANNELS = 32;
  static void open();  // from then on, a device that is lost or appears later is opened automatically
  static void mix(float* stereo, int frames);  // mixes the next frames; called by the device's thread
  // For use without a device: passes the sound that a player would hear to `to`, frame by frame, as alternating left
  // and right samples.
  static void listen(std::function<void(const std::vector<float>&)> to);
};
