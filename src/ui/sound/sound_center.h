#pragma once
// All sounds of the game: effects by name and one music track, with their switches and volumes. A name is a resource
// id, a sound of an art package, or a file. For "a,b,c", one of them is chosen at random.
#include <functional>
#include <unordered_map>

#include "ui/sound/vu_sound.h"

class SoundCenter : public Singleton {
 public:
  static Ref<SoundCenter> getIns();
  static Ref<SoundCenter> getInstance() { return getIns(); }

  // Returns the name of the sound to play instead.
  static inline std::function<std::string(const std::string&)> globalSoundSrcHack;

  // Returns null if effects are off or the sound doesn't exist. A numbered channel plays one sound: a new one stops the
  // old one. `loop` is the number of playbacks.
  Ref<VuSound> play(const std::string& name, double volume = 1, double pan = 0, int channel = -1, bool count = true,
                    int loop = 1);
  void stopSound(int channel);
  Ref<VuSound> getVuSound(const std::string& name, bool hack = false);

  void bgmPlay(const std::string& name, const Callback<>& onStop = {}, bool restartSame = false);
  void bgmStop(const Callback<>& onStop = {});  // stops the music; setBgmEnable(true) then won't restart it
  void bgmPause();
  void bgmContinue();
  bool bgmIsPlaying() const;

  double bgmVolume() const { return bgmVolume_; }
  void bgmVolume(double v);
  double effectVolume = 1;                                         // volume of effects that start from now on
  bool bgmEnable = true, effectEnable = true, vocalEnable = true;  // read-only; changed by the functions below
  void setBgmEnable(bool enable);                                  // true: restarts the track that was last requested
  void setEffectEnable(bool enable) { effectEnable = enable; }
  void setVocalEnable(bool enable) { vocalEnable = enable; }  // code that plays voices checks vocalEnable

  void pause();   // pauses everything, when the app goes to the background
  void resume();  // restores what pause() has switched off

  std::unordered_map<int, Ref<VuSound>> soundChannel;

 protected:
  void created() override;

 private:
  void effectEnded(const std::string& name);
  double bgmVolume_ = 1;
  // Number of playing sounds by name, counted only if SysSetting::maxSoundChannel sets a limit.
  std::unordered_map<std::string, int> counts_;
  // `remembered_`: the requested music, with all variants; `playing_`: the variant that was chosen.
  std::string remembered_, playing_;
  bool pausedBgm_ = false, pausedEffects_ = false;
};
