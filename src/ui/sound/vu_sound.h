#pragma once
// One playable sound with its state, loops, position, volume and pan. Sends "soundComplete" after its last playback.
#include "runtime/sound/sound.h"

class VuSound : public Dispatcher {
 public:
  enum Status { STOPPED, PLAYING, PAUSED };
  static constexpr int ENDLESS = 2147483647;

  VuSound(std::string name, Ref<Sound> sound) : name(std::move(name)), sound(std::move(sound)) {}

  const std::string name;
  const Ref<Sound> sound;  // null if there is no such sound
  Ref<SoundChannel> soundChannel;
  int status = STOPPED;
  double startPosition = 0;  // ms, where the next playback starts
  int loops() const;         // playbacks left, including the current one

  // If `startPosition` is −1, the sound starts at the stored position, or, if it was playing or paused, at the
  // beginning.
  void play(int loops = 1, double startPosition = -1);
  void pause();
  void continu();
  void stop();
  void setstartPosition(double ms);  // plays the sound once, from this position
  void setProcess(double share);     // plays once from this share of the sound's length

  double volume() const { return volume_; }
  void volume(double v);
  double vol() const { return volume_; }
  void vol(double v) { volume(v); }
  double pan() const { return pan_; }
  void pan(double p);
  double position() const;
  void position(double ms);
  double length() const;

 private:
  void start(int loops);
  void drop();
  void ended();
  int loops_ = 0;
  double volume_ = 1, pan_ = 0;
};
