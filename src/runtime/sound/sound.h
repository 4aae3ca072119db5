#pragma once
// Sounds and the channels they play on. Readers go by content: WAV, Ogg Vorbis, MP3 and some more, whatever the file's
// ending. Without an audio device everything works silently, ends on time by the loop's clock included. A broken file
// is one log line and silence: what plays it ends in the next frame.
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
  // From a path or address. It can be played at once, before it has loaded. "complete", or "ioError" when it fails.
  static Ref<Sound> stream(const std::string& address);

  const std::string& address() const { return address_; }
  double length() const;  // milliseconds; 0 while unknown
  bool broken() const;    // there is nothing to play; false while it loads
  // None when no channel is free. `loops`: further passes without a gap, -1: endless. Volume may be above 1.
  Ref<SoundChannel> play(double startMs = 0, int loops = 0, double volume = 1, double pan = 0);

 private:
  void become(SoundData&& fresh);
  void loaded();
  void failed(ErrorEvent& error);
  std::string address_;
  Ref<SoundData> data_;
  Ref<Fetcher> fetcher_;
};

class SoundChannel : public Dispatcher {  // sends "soundComplete" at its end, not when stopped
 public:
  double position() const;  // milliseconds from the sound's beginning
  int loops() const;        // further passes that are left
  void stop();
  double volume() const { return volume_; }
  void volume(double v);
  double pan() const { return pan_; }
  void pan(double p);  // −1 left, 1 right

 private:
  friend class Sound;
  friend struct Mixer;
  double volume_ = 1, pan_ = 0;
  Ref<Voice> voice_;
  Ref<Sound> sound_;  // which may still be loading
};

// The audio device. The program opens it at its start; tests and tools don't.
struct Speaker {
  static constexpr int RATE = 44100, CHANNELS = 32;
  static void open();                          // and again, when it went or comes later
  static void mix(float* stereo, int frames);  // what sounds next; the device asks for it
  // Without a device: hears frame by frame what a player would, left and right in turn.
  static void listen(std::function<void(const std::vector<float>&)> to);
};
