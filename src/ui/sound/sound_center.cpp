/*
 * Plays sound effects directly and music through BgmPlayer. A name may list several variants,
 * separated by commas, of which one is drawn at random. For music, remembered_ holds what was
 * asked for and playing_ the variant that was chosen; together they let music be switched off and
 * on again. pause() notes what it has silenced, so that resume() restores just that.
 */
#include "ui/sound/sound_center.h"

#include <algorithm>

#include "framework/sys_setting.h"
#include "runtime/core/log.h"
#include "runtime/core/random_source.h"
#include "runtime/time/inner_loop.h"
#include "ui/resources/rm.h"
#include "ui/sound/bgm_player.h"
#include "ui/texts/paster.h"

namespace {
constexpr int NO_CAP = 50000;

std::string oneOf(const std::string& variants) {
  auto all = Paster::split(variants);
  // Scales the random number to an index: a draw of 0.5 among three variants gives 1.5, cut to 1,
  // the second one.
  return all.empty() ? "" : all[size_t(uniform() * double(all.size()))].text();
}
}  // namespace

Ref<SoundCenter> SoundCenter::getIns() { return getInstanceOrCreate<SoundCenter>(); }

void SoundCenter::created() {
  Singleton::created();
  BgmPlayer::getInstance()->setDelay(500);
}

Ref<VuSound> SoundCenter::getVuSound(const std::string& name, bool hack) {
  auto actual = hack && globalSoundSrcHack ? globalSoundSrcHack(name) : name;
  return make<VuSound>(actual, RM::SND->getSound(actual));
}

Ref<VuSound> SoundCenter::play(const std::string& given, double volume, double pan, int channel, bool count, int loop) {
  if (!effectEnable || given.empty()) return nullptr;
  // Leaves the battle's loop, because the random choice of a sound must not change the battle's random numbers.
  InnerLoop::LeaveLoop outside;
  auto name = globalSoundSrcHack ? globalSoundSrcHack(given) : given;
  // The hook has seen the whole list before one variant is drawn. A name that begins with a comma
  // is not treated as a list.
  if (name.find(',') != std::string::npos && name[0] != ',') name = oneOf(name);
  // A maximum of NO_CAP or more switches off the counting and its limit.
  bool capped = SysSetting::maxSoundChannel < NO_CAP;
  if (capped && counts_[name] > SysSetting::maxSoundChannel) return nullptr;
  auto sound = getVuSound(name);
  if (!sound->sound) {
    logLine("警告：缺少" + name + "的声音文件。");
    return nullptr;
  }
  // A channel holds one sound, so a new one stops its predecessor. A negative number means no
  // channel.
  if (channel >= 0) {
    stopSound(channel);
    soundChannel[channel] = sound;
  }
  sound->volume(std::max(volume, 0.0) * effectVolume);
  sound->pan(pan);
  sound->play(loop);
  // Checked after play(): a sound that didn't start must not be counted, because the count goes
  // down only when a sound completes.
  if (capped && sound->status == VuSound::PLAYING) {
    if (count) ++counts_[name];
    sound->addEventListener(Event::SOUND_COMPLETE, on<&SoundCenter::effectEnded>(this, name));
  }
  return sound;
}

void SoundCenter::effectEnded(const std::string& name) {
  // The count never falls below zero.
  if (counts_[name] > 0) --counts_[name];
}

void SoundCenter::stopSound(int channel) {
  if (auto at = soundChannel.find(channel); at != soundChannel.end()) at->second->stop();
}

void SoundCenter::bgmPlay(const std::string& name, const Callback<>& onStop, bool restartSame) {
  // Stored even while music is off, so that setBgmEnable(true) can start what was asked for
  // meanwhile.
  remembered_ = name;
  if (!bgmEnable) return;
  noteLine("play bgm", name);
  auto chosen = name.starts_with(',') ? name : oneOf(name);
  // Compares the drawn variant, not the list: with "a,b" while "a" plays, the music goes on only
  // if "a" is drawn again.
  if (chosen == playing_ && !restartSame) return;
  playing_ = chosen;
  // Here the hook is applied after the draw, and playing_ keeps the name from before it.
  BgmPlayer::getInstance()->play(getVuSound(chosen, true), onStop);
}

void SoundCenter::bgmStop(const Callback<>& onStop) {
  // With both names cleared, switching music on later starts nothing, and the same track can be
  // requested again.
  remembered_.clear();
  playing_.clear();
  BgmPlayer::getInstance()->stop(onStop);
}

void SoundCenter::bgmPause() { BgmPlayer::getInstance()->pause(); }
void SoundCenter::bgmContinue() {
  if (bgmEnable) BgmPlayer::getInstance()->continu();
}
bool SoundCenter::bgmIsPlaying() const { return BgmPlayer::getInstance()->playing(); }

void SoundCenter::bgmVolume(double v) {
  bgmVolume_ = v;
  BgmPlayer::getInstance()->volume(v);
}

void SoundCenter::setBgmEnable(bool enable) {
  if (enable) {
    bgmEnable = true;
    // A copy is passed, because bgmPlay() assigns to remembered_.
    if (auto name = remembered_; !name.empty()) bgmPlay(name, {}, true);
  } else {
    auto name = bgmIsPlaying() ? playing_ : "";  // setBgmEnable(true) restarts this same variant
    // bgmStop() clears both names, so the name is saved before it and put back after it. Paused
    // music counts as not playing and isn't remembered.
    bgmStop();
    remembered_ = name;
    bgmEnable = false;
  }
}

void SoundCenter::pause() {
  // Music that is already paused or fading out to a pause is left alone, so resume() won't wake
  // what bgmPause() has silenced.
  if (bgmIsPlaying() && !BgmPlayer::getInstance()->pausing()) {
    pausedBgm_ = true;
    bgmPause();
  }
  // A second pause() finds the effects off and leaves pausedEffects_ as it is.
  if (effectEnable) {
    pausedEffects_ = true;
    setEffectEnable(false);
  }
}

void SoundCenter::resume() {
  // Each flag is reset as it is read, so a second resume() without a pause() changes nothing.
  if (std::exchange(pausedBgm_, false)) bgmContinue();
  if (std::exchange(pausedEffects_, false)) setEffectEnable(true);
}
