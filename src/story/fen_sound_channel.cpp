/*
 * Switches the channel's sound, or only fades its volume if the same one is still playing. The
 * name is meaningful only while a sound is held, and a paused sound starts anew when it is
 * requested again.
 */
#include "story/fen_sound_channel.h"

#include "runtime/time/tween.h"
#include "story/fen_lore.h"
#include "story/fen_res_center.h"
#include "ui/sound/vu_sound.h"

// A volume of 0.5 at a FenLore volume of 0.8 gives 0.4; a missing volume counts as 1.
static double volumeOf(const Value& para) { return para["volume"].num(1) * FenLore::volume(); }

void FenSoundChannel::play(const Value& para) {
  auto name = para["snd"].text();
  if (sound_ && name == name_ && sound_->status == VuSound::PLAYING) return setVolume(para);
  stop();
  name_ = name;
  sound_ = FenResCenter::makeIns()->getSound(name);
  sound_->volume(volumeOf(para));
  sound_->play(para["loop"].flag() ? VuSound::ENDLESS : 1);
}

void FenSoundChannel::setVolume(const Value& para) {
  if (!sound_) return;
  tween(sound_, para["transTime"].num() / 1000, {To::pair<VuSound, &VuSound::volume, &VuSound::volume>(volumeOf(para))},
        {.ease = Ease::linear});
}

void FenSoundChannel::stop() {
  if (!sound_) return;
  // Ends a running fade, which would otherwise go on working on the dropped sound.
  killTweensOf(sound_.get());
  std::exchange(sound_, nullptr)->stop();
}

void FenSoundChannel::pause() {
  if (sound_ && sound_->status == VuSound::PLAYING) sound_->pause();
}
void FenSoundChannel::resume() {
  if (sound_ && sound_->status == VuSound::PAUSED) sound_->continu();
}
