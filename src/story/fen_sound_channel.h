#pragma once
// One channel of the story's stage, on which one sound plays at a time.
#include "runtime/core/value.h"

class VuSound;

class FenSoundChannel : public Object {
 public:
  // `para` has "snd", "volume" and "loop". If "snd" is already playing, only its volume changes.
  void play(const Value& para);
  void setVolume(const Value& para);  // changes the volume to "volume" within "transTime" ms
  void stop();
  void pause();
  void resume();

  const Ref<VuSound>& sound() const { return sound_; }

 private:
  std::string name_;
  Ref<VuSound> sound_;
};
