/*
 * Plays one sound through a runtime channel that is requested anew for each start and given up
 * when the sound pauses, stops or ends. While a channel exists, position and loops are read from
 * it. Without one, startPosition and loops_ hold what a later start needs. So pausing and
 * continuing means dropping the channel and starting another at the stored place.
 */
#include "ui/sound/vu_sound.h"

#include <cmath>

#include "runtime/core/log.h"
#include "runtime/system/http.h"

int VuSound::loops() const {
  // The channel counts only the playbacks after the current one, so 3 playbacks are started as 2
  // further ones and read back as 3.
  if (!soundChannel) return loops_;
  int further = soundChannel->loops();
  return further < 0 ? ENDLESS : further + 1;
}

void VuSound::play(int loops, double position) {
  if (!sound) return;
  // stop() clears startPosition, so a requested position must be stored after it.
  if (status != STOPPED) stop();
  if (position >= 0) startPosition = position;
  start(loops);
}

void VuSound::start(int loops) {
  // Zero or negative counts still play once.
  int further = loops == ENDLESS ? -1 : std::max(loops - 1, 0);
  if (sound->broken()) logLine("不存在的声音文件：" + publicAddress(sound->address()));
  soundChannel = sound->broken() ? nullptr : sound->play(startPosition, further, volume_, pan_);
  status = soundChannel ? PLAYING : STOPPED;
  loops_ = soundChannel ? loops : 0;
  if (soundChannel) soundChannel->addEventListener(Event::SOUND_COMPLETE, on<&VuSound::ended>(this).kept());
}

void VuSound::drop() {
  auto self = refTo(this);  // keeps this sound alive, because the channel may have the only reference to it
  if (auto channel = std::exchange(soundChannel, nullptr)) {
    channel->removeListeners();
    channel->stop();
  }
}

void VuSound::ended() {
  status = STOPPED;
  startPosition = loops_ = 0;
  // The channel is gone before the event is sent, so a listener finds a stopped sound and may play
  // it again.
  drop();
  dispatchEvent(Event::SOUND_COMPLETE);
}

void VuSound::pause() {
  if (status != PLAYING) return;
  status = PAUSED;
  // Position and loops come from the channel, so both must be saved before drop().
  startPosition = position();
  loops_ = loops();
  drop();
}

void VuSound::continu() {
  if (status == PAUSED) start(loops_);
}

void VuSound::stop() {
  if (status == STOPPED) return;
  status = STOPPED;
  startPosition = loops_ = 0;
  drop();
}

void VuSound::setstartPosition(double ms) {
  stop();
  play(1, std::max(ms, 0.0));
}
void VuSound::setProcess(double share) { setstartPosition(std::trunc(share * length())); }

void VuSound::volume(double v) {
  volume_ = v;
  if (soundChannel) soundChannel->volume(v);
}
void VuSound::pan(double p) {
  pan_ = p;
  if (soundChannel) soundChannel->pan(p);
}

double VuSound::position() const { return soundChannel ? soundChannel->position() : 0; }
// While playing, jumps there with the playbacks that are left. Otherwise the next start uses the
// value.
void VuSound::position(double ms) {
  if (status == PLAYING)
    play(loops(), std::max(ms, 0.0));
  else
    startPosition = std::max(ms, 0.0);
}
double VuSound::length() const { return sound ? sound->length() : 0; }
