#pragma once
// Sounds and the channels they play on. Without an audio device everything works silently, ends on time included.
#include "runtime/event.h"

class SoundChannel;

class Sound : public Dispatcher {
 public:
  // From the bytes of a sound file, or streamed from a path or address: it can be played at once, before it has
  // loaded. "ioError" when that fails.
  static Ref<Sound> fromBytes(std::string bytes, const std::string& name);
  static Ref<Sound> stream(const std::string& address);

  const std::string& address() const { return address_; }
  double length() const;  // milliseconds; 0 while unknown
  // None when no channel is free. `loops`: further passes without a gap. Volume may be above 1.
  Ref<SoundChannel> play(double startMs = 0, int loops = 0, double volume = 1, double pan = 0);

 private:
  friend class SoundChannel;
  friend struct Mixer;
  struct Data;
  std::string address_;
  Ref<Data> data_;
};

class SoundChannel : public Dispatcher {  // sends "soundComplete" at its end, not when stopped
 public:
  double position() const;  // milliseconds
  void stop();
  double volume() const { return volume_; }
  void volume(double v);
  double pan() const { return pan_; }
  void pan(double p);  // −1 left, 1 right

 private:
  friend class Sound;
  friend struct Mixer;
  double volume_ = 1, pan_ = 0;
  int id_ = -1;
};
