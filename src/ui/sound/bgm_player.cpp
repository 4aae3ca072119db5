/*
 * Works as a small state machine around one fade. Each command first ends the running fade, then
 * starts another whose end callback (switched, paused or stopped) completes the change of state. A
 * track that has to wait for a fade-out is kept in next_.
 */
#include "ui/sound/bgm_player.h"

#include "runtime/core/log.h"

Ref<BgmPlayer> BgmPlayer::getInstance() { return getInstanceOrCreate<BgmPlayer>(); }

// The two flags describe the running fade, so they are cleared with it. Callers set their own flag
// only after this call.
void BgmPlayer::endFade() {
  stopping_ = pausing_ = false;
  if (auto running = std::exchange(fade_, nullptr)) running->kill();
}

void BgmPlayer::share(double s) {
  share_ = s;
  if (mysound) mysound->volume(s * volume_);
}

void BgmPlayer::fade(double to, double ms, const Callback<>& onEnd) {
  retween(fade_, refTo(this), ms / 1000, {To::pair<BgmPlayer, &BgmPlayer::share, &BgmPlayer::share>(to)},
          {.onComplete = onEnd});
}

// Keeps the speed of fading constant: at a share of 0.4 and a fade time of 500, the rest takes 200
// ms. At volume 0 there is nothing to hear, so no time is spent.
double BgmPlayer::fadeOutTime() const { return volume_ > 0 ? share_ * fadeTime_ : 0; }

void BgmPlayer::begin(const Ref<VuSound>& sound, const Callback<>& onFadedIn) {
  status = VuSound::PLAYING;
  mysound = sound;
  // The track starts silent. mysound must be set before this, since share() passes the volume on
  // to it.
  share(0);
  mysound->play(VuSound::ENDLESS);
  fade(1, fadeTime_, onFadedIn);
}

void BgmPlayer::play(const Ref<VuSound>& sound, const Callback<>& onStopped) {
  if (!sound) return logLine("[BgmPlayer]播放了为空的BGM!");
  noteLine("播放了BGM", status);
  // Replaces the callback of the previous track, which is not called when a new track takes over.
  onStop = onStopped;
  endFade();
  if (status == VuSound::PLAYING) {
    // If another track was already waiting, this one takes its place. The fade goes on from the
    // current share.
    next_ = sound;
    fadeToNext();
  } else if (status == VuSound::PAUSED) {
    mysound->stop();
    begin(sound, on<&BgmPlayer::paused>(this));  // the music stays paused: the new track only fades in, and then pauses
  } else {
    begin(sound);
  }
}

void BgmPlayer::fadeToNext() { fade(0, fadeOutTime(), on<&BgmPlayer::switched>(this)); }
void BgmPlayer::switched() {
  noteLine("停止了第一个BGM，开始播放下一个BGM");
  mysound->stop();
  status = VuSound::STOPPED;
  // As the status is now STOPPED, play() begins the track at once. The callback is copied because
  // play() assigns to onStop, which would otherwise be its own argument.
  play(std::exchange(next_, nullptr), Callback<>(onStop));
}

void BgmPlayer::paused() {
  if (next_) {  // the next track was about to start, so it is the one to continue later
    mysound->stop();
    mysound = std::exchange(next_, nullptr);
    share(0);
    // Started at volume 0 and paused right away, so that continu() can resume it and fade it in.
    mysound->play(VuSound::ENDLESS);
  }
  mysound->pause();
  status = VuSound::PAUSED;
  pausing_ = false;
}

void BgmPlayer::pause() {
  if (stopping_) return;  // the track is already fading out to its end, and won't continue after the pause
  endFade();
  if (!playing()) return;
  pausing_ = true;
  fade(0, fadeOutTime(), on<&BgmPlayer::paused>(this));
}

void BgmPlayer::continu() {
  if (stopping_) return;
  endFade();
  // pause() interrupted a change of tracks. The change goes on, and the old track isn't brought
  // back.
  if (next_) return fadeToNext();
  if (status == VuSound::PAUSED) {
    status = VuSound::PLAYING;
    mysound->continu();
  }
  if (playing()) fade(1, fadeTime_);  // also fades in again if pause() was still fading out
}

void BgmPlayer::stop(const Callback<>& onStopped) {
  noteLine("开始了停止BGM", status);
  // A waiting track must not start after the stop.
  next_ = nullptr;
  onStop = onStopped;
  endFade();
  if (playing()) {
    noteLine("stoptime", fadeOutTime() / 1000);
    stopping_ = true;
    fade(0, fadeOutTime(), on<&BgmPlayer::stopped>(this));
  } else if (status == VuSound::PAUSED) {
    stopped();
  }
}

void BgmPlayer::stopped() {
  noteLine("停止了一个BGM");
  stopping_ = false;
  std::exchange(mysound, nullptr)->stop();
  status = VuSound::STOPPED;
  // The state is final and onStop is empty before the callback runs, so the callback can start a
  // new track with a callback of its own.
  std::exchange(onStop, {})();
}

void BgmPlayer::volume(double v) {
  // Applies the current share to the new volume: 0.5 at a share of 0.4 sounds at 0.2.
  volume_ = v;
  share(share_);
}
