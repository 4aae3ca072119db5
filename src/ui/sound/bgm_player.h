#pragma once
// Plays one music track at a time, endlessly. Tracks fade in and out. A new track begins when the old one has faded
// out.
#include "runtime/time/tween.h"
#include "ui/sound/vu_sound.h"

class BgmPlayer : public Singleton {
 public:
  static Ref<BgmPlayer> getInstance();
  static Ref<BgmPlayer> getIns() { return getInstance(); }

  Ref<VuSound> mysound;
  int status = VuSound::STOPPED;  // stays PLAYING until a fade-out has ended
  Callback<> onStop;

  void play(const Ref<VuSound>& sound = nullptr, const Callback<>& onStop = {});
  void pause();
  void continu();
  void stop(const Callback<>& onStop = {});  // `onStop` is called after the fade-out, but never if there is no track
  bool playing() const { return status == VuSound::PLAYING; }
  bool pausing() const { return pausing_; }  // still audible, but fading out
  void setDelay(int ms) { fadeTime_ = ms; }
  double volume() const { return volume_; }
  void volume(double v);

 private:
  void endFade();
  void fade(double to, double ms, const Callback<>& onEnd = {});
  double fadeOutTime() const;
  double share() const { return share_; }
  void share(double s);
  void begin(const Ref<VuSound>& sound, const Callback<>& onFadedIn = {});
  void paused();
  void stopped();
  void fadeToNext();
  void switched();
  int fadeTime_ = 500;
  // The audible volume is volume_ × share_. Fades change only share_, so that volume() can be called during a fade.
  double volume_ = 1, share_ = 0;
  bool stopping_ = false;  // fading out to stop, not to pause
  bool pausing_ = false;
  Ref<VuSound> next_;
  Ref<Tween> fade_;
};
