#pragma once
// All sound of the game: effects by name and one music track, with their switches and volumes.
// A name is a resource id, a sound of an art package or a file; "a,b,c" picks one of them.
#include <functional>
#include <unordered_map>

#include "ui/sound/vu_sound.h"

class SoundCenter : public Singleton {
 public:
  static Ref<SoundCenter> getIns();
  static Ref<SoundCenter> getInstance() { return getIns(); }

  static inline std::function<std::string(const std::string&)> globalSoundSrcHack;  // from a name to what plays

  // None when effects are off or there is no such sound. A numbered channel holds one sound: a new one stops it.
  // loop: number of playbacks.
  Ref<VuSound> play(const std::string& name, double volume = 1, double pan = 0, int channel = -1, bool count = true,
                    int loop = 1);
  void stopSound(int channel);
  Ref<VuSound> getVuSound(const std::string& name, bool hack = false);

  void bgmPlay(const std::string& name, const Callback<>& onStop = {}, bool restartSame = false);
  void bgmStop(const Callback<>& onStop = {});  // and forgets the track
  void bgmPause();
  void bgmContinue();
  bool bgmIsPlaying() const;

  double bgmVolume() const { return bgmVolume_; }
  void bgmVolume(double v);
  double effectVolume = 1;                                         // of sounds that start from now on
  bool bgmEnable = true, effectEnable = true, vocalEnable = true;  // read them; these switch:
  void setBgmEnable(bool enable);                                  // on: the track asked for last starts anew
  void setEffectEnable(bool enable) { effectEnable = enable; }
  void setVocalEnable(bool enable) { vocalEnable = enable; }  // callers that play voices look at it

  void pause();   // everything, when the app goes to the background
  void resume();  // what pause() switched off

  std::unordered_map<int, Ref<VuSound>> soundChannel;

 protected:
  void created() override;

 private:
  void effectEnded(const std::string& name);
  double bgmVolume_ = 1;
  std::unordered_map<std::string, int> counts_;  // of sounds that play, by name; only while there is a cap
  std::string remembered_, playing_;             // the music asked for last, with its variants; the chosen one
  bool pausedBgm_ = false, pausedEffects_ = false;
};
