#pragma once
// One channel of the story's stage, on which one sound plays at a time.
#include "runtime/core/value.h"

class VuSound;

class FenSoundChannel : public Object {
 public:
  void play(const Value& para);       // "snd", "volume", "loop"; if "snd" is already playing, only changes its volume
  void setVolume(const Value& para);  // changes to "volume" within "transTime" ms
  void stop();
  void pause();
  void resume();

  const Ref<VuSound>& sound() const { return sound_; }

 private:
  std::string name_;
  Ref<VuSound> sound_;
};
