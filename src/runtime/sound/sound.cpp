#include "runtime/sound/sound.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <mutex>

#include "runtime/core/log.h"
#include "runtime/sound/sound_data.h"
#include "runtime/time/loop.h"

// One playback of a sound. The audio thread uses it only while the mixer is locked.
struct Voice {
  struct Frame {
    float left = 0, right = 0;
  };
  Ref<const SoundData> data;
  std::unique_ptr<SoundReader> reader;  // only for long sounds; short ones are read from data->samples
  std::vector<float> block;             // the samples that `reader` has read last
  size_t blockAt = 0, blockFrames = 0;

  int loops = 0;
  double startMs = 0;
  int64_t next = 0;      // the next frame to read from the file
  Frame now, following;  // the frames around the current position; `between` is the position between them, from 0 to 1
  double between = 1;
  double silentAt = 0;  // position in frames, if there is no device
  Frame gain, wantedGain;
  float gainStep = 0.002f;  // share by which the gain approaches wantedGain in each frame; small enough to avoid clicks
  bool begun = false, stopping = false, over = false;

  void begin() {
    begun = true;
    next = std::clamp(int64_t(startMs * data->rate / 1000), int64_t(0), data->frames);
    silentAt = double(next);
    if (!data->samples.empty()) return;
    try {
      reader = SoundReader::open(data->bytes);
    } catch (const std::exception&) {  // can't happen, because the file was opened before
      over = true;
      return;
    }
    if (next > 0) reader->seek(next);
    block.resize(size_t(2048 * data->channels));
  }

  bool again() {  // begins the next repetition; returns false if there is none
    if (loops == 0) return false;
    if (loops > 0) --loops;
    return true;
  }

  bool readBlock() {
    blockAt = 0;
    blockFrames = reader->read(block.data(), block.size() / size_t(data->channels));
    return blockFrames > 0;
  }

  Frame read() {
    auto step = size_t(data->channels), right = size_t(step > 1);
    if (!data->samples.empty()) {
      if (next >= data->frames) {
        if (!again()) return over = true, Frame();
        next = 0;
      }
      auto at = &data->samples[size_t(next++) * step];
      return {float(at[0]) / 32767, float(at[right]) / 32767};
    }
    if (blockAt == blockFrames && !readBlock()) {
      if (!again()) return over = true, Frame();
      reader->seek(next = 0);
      if (!readBlock()) return over = true, Frame();  // an empty file would otherwise be repeated forever
    }
    auto at = &block[blockAt++ * step];
    ++next;
    return {at[0], at[right]};
  }

  void mix(float* out, int count) {
    if (data->loading) {
      over = stopping;
      return;
    }
    if (data->broken) over = true;
    if (!begun && !over) begin();
    double step = double(data->rate) / AudioDevice::RATE;
    for (; count > 0 && !over; --count, out += 2) {
      for (; between >= 1; --between) {
        now = following;
        following = read();
      }
      auto share = float(between);
      gain.left += (wantedGain.left - gain.left) * gainStep;
      gain.right += (wantedGain.right - gain.right) * gainStep;
      out[0] += (now.left + (following.left - now.left) * share) * gain.left;
      out[1] += (now.right + (following.right - now.right) * share) * gain.right;
      between += step;
    }
    if (stopping && gain.left < 0.001f && gain.right < 0.001f) over = true;
  }

  void skip(double ms) {  // advances without playing, for a game without a device
    if (data->broken || stopping) over = true;
    if (over || data->loading) return;
    if (!begun) begin();
    silentAt += ms * data->rate / 1000;
    double passes = std::floor((silentAt + 1e-3) / double(data->frames));
    if (passes <= 0) return;
    over = loops >= 0 && passes > loops;
    if (loops > 0 && !over) loops -= int(passes);
    if (!over) silentAt -= passes * double(data->frames);
  }
};

struct Mixer : Singleton {
  std::mutex lock;
  std::vector<Ref<Voice>> voices;          // only used while `lock` is held
  std::vector<Ref<SoundChannel>> playing;  // used only by the game's thread, which sends their end events
  SDL_AudioDeviceID device = 0;
  bool wanted = false;  // true: regularly tries to open a device until there is one
  bool tried = false;
  double triedAt = 0;
  std::function<void(const std::vector<float>&)> listener;
  double last = 0, owed = 0;  // `owed`: audio frames that the listener hasn't received yet
  float fitting = 1;          // volume factor at which the mix isn't too loud for the device

  bool heard() const { return device || listener; }

  static Ref<Mixer> getIns() { return getInstanceOrCreate<Mixer>(); }
  ~Mixer() override {
    close();
    // Removes all listeners to break reference cycles: a listener may keep the owner of its channel alive, and the
    // owner may keep the channel alive.
    for (auto& channel : std::exchange(playing, {})) channel->removeListeners();
  }
  void open() {
    triedAt = Loop::exactMs();
    SDL_AudioSpec want{};
    want.freq = AudioDevice::RATE;
    want.format = AUDIO_F32SYS;
    want.channels = 2;
#ifdef __EMSCRIPTEN__
    want.samples = 2048;  // a larger buffer, because web pages have no audio thread and mix between two frames
#else
    want.samples = 1024;
#endif
    want.callback = fill;
    want.userdata = this;
    SDL_AudioDeviceID opened = 0;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
      // Even if no device is listed, there may be a default one. The default device is tried only once, because ALSA
      // prints pages of errors if it doesn't exist.
      if (!std::exchange(tried, true) || SDL_GetNumAudioDevices(0) != 0)
        opened = SDL_OpenAudioDevice(nullptr, 0, &want, nullptr, 0);
      if (!opened) SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    if (!opened) return;
    {
      std::lock_guard held(lock);
      device = opened;
    }
    SDL_PauseAudioDevice(opened, 0);
  }
  void close() {
    SDL_AudioDeviceID closing;
    {
      std::lock_guard held(lock);
      closing = std::exchange(device, 0);
    }
    if (!closing) return;
    SDL_CloseAudioDevice(closing);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
  }

  void created() override {
    Singleton::created();
    last = Loop::exactMs();
    Loop::at(Loop::LOADS).add(on<&Mixer::frame>(this));
  }

  void frame() {
    constexpr double AGAIN = 3000;
    double now = Loop::exactMs(), passed = now - std::exchange(last, now);
    // Closes a device that has stopped, for example because the sound server has ended.
    if (device && SDL_GetAudioDeviceStatus(device) == SDL_AUDIO_STOPPED) close();
    if (wanted && !device && now - triedAt > AGAIN) open();
    if (listener) {
      owed += passed * AudioDevice::RATE / 1000;
      std::vector<float> stereo(size_t(owed) * 2);
      owed -= std::floor(owed);
      mix(stereo.data(), int(stereo.size() / 2));
      listener(stereo);
    }
    std::vector<Ref<SoundChannel>> ended;
    {
      std::lock_guard held(lock);
      if (!heard()) {
        for (auto& voice : voices) voice->skip(passed);
        std::erase_if(voices, [](auto& voice) { return voice->over; });
      }
      auto from = std::stable_partition(playing.begin(), playing.end(), [](auto& one) { return !one->voice_->over; });
      ended.assign(from, playing.end());
      playing.erase(from, playing.end());
    }
    for (auto& channel : ended)
      if (!channel->voice_->stopping) channel->dispatchEvent(Event::SOUND_COMPLETE);
  }

  static void SDLCALL fill(void* mixer, Uint8* bytes, int size) {
    static_cast<Mixer*>(mixer)->mix(reinterpret_cast<float*>(bytes), size / int(2 * sizeof(float)));
  }

  void mix(float* out, int frames) {
    std::fill_n(out, frames * 2, 0.0f);
    std::lock_guard held(lock);
    for (auto& voice : voices) voice->mix(out, frames);
    std::erase_if(voices, [](auto& voice) { return voice->over; });
    fit(out, frames);
  }

  // If equal effects begin together, their waves add up: ten hits reach eight times the maximum of a device and would
  // be clipped. So if the mix is too loud, its volume is lowered as a whole. This happens gradually before the loud
  // part begins, because a sudden change would click in the music. Otherwise the mix isn't changed.
  void fit(float* out, int frames) {
    constexpr float RECOVERY = 0.2f * AudioDevice::RATE;  // frames until the volume is back, if it was lowered to 0
    constexpr float HIGHEST = 0.84f;  // below 1, because between two samples a wave may be higher than both
    float loudest = HIGHEST, from = fitting;
    int glide = frames * 2;
    for (int i = frames * 2; i-- > 0;) {
      loudest = std::max(loudest, std::abs(out[i]));
      if (std::abs(out[i]) * from > HIGHEST) glide = i + 1;
    }
    fitting = std::min(from + float(frames) / RECOVERY, HIGHEST / loudest);
    for (int i = 0; i < frames * 2; ++i)
      out[i] *= from + (fitting - from) * std::min(float(i + 1) / float(glide), 1.0f);
  }
};

void AudioDevice::open() {
  auto mixer = Mixer::getIns();
  mixer->wanted = true;
  mixer->open();
  if (!mixer->device) logLine("【sound】 no audio device, the game is silent until there is one:", SDL_GetError());
}

void AudioDevice::mix(float* stereo, int frames) { Mixer::getIns()->mix(stereo, frames); }

void AudioDevice::listen(std::function<void(const std::vector<float>&)> to) {
  Mixer::getIns()->listener = std::move(to);
}

// ---- sounds ----------------------------------------------------------------------------------------------------

Ref<Sound> Sound::fromBytes(std::string bytes, const std::string& name) {
  auto sound = make<Sound>();
  sound->address_ = name;
  sound->data_ = std::make_shared<SoundData>();
  sound->data_->name = name;
  sound->data_->load(std::move(bytes));
  return sound;
}

void Sound::replaceData(SoundData&& fresh) {
  std::lock_guard held(Mixer::getIns()->lock);
  *data_ = std::move(fresh);
}

double Sound::length() const { return data_->rate > 0 ? double(data_->frames) * 1000 / data_->rate : 0; }

bool Sound::broken() const { return data_->broken; }

Ref<SoundChannel> Sound::play(double startMs, int loops, double volume, double pan) {
  auto mixer = Mixer::getIns();
  if (mixer->playing.size() >= AudioDevice::CHANNELS) return nullptr;
  auto channel = make<SoundChannel>();
  channel->voice_ = std::make_shared<Voice>();
  channel->voice_->data = data_;
  channel->sound_ = refTo(this);
  channel->voice_->loops = loops;
  channel->voice_->startMs = std::isfinite(startMs) ? startMs : 0;
  channel->pan_ = pan;
  channel->volume(volume);
  // Endless music, and sounds that continue after a pause, begin in the middle of a wave. They are faded in, because
  // they would click otherwise. All other sounds start at full volume.
  if (loops >= 0 && channel->voice_->startMs <= 0) channel->voice_->gain = channel->voice_->wantedGain;
  mixer->playing.push_back(channel);
  std::lock_guard held(mixer->lock);
  mixer->voices.push_back(channel->voice_);
  return channel;
}

double SoundChannel::position() const {
  auto mixer = Mixer::getIns();
  std::lock_guard held(mixer->lock);
  auto& v = *voice_;
  if (!v.begun) return v.startMs;
  return (mixer->heard() ? double(v.next) : v.silentAt) * 1000 / v.data->rate;
}

int SoundChannel::loops() const {
  std::lock_guard held(Mixer::getIns()->lock);
  return voice_->loops;
}

void SoundChannel::stop() {
  auto mixer = Mixer::getIns();
  auto self = refTo(this);
  std::erase(mixer->playing, self);
  std::lock_guard held(mixer->lock);
  voice_->stopping = true;
  voice_->wantedGain = {};
  voice_->gainStep = 0.01f;  // fades the sound out within 15 ms
}

void SoundChannel::volume(double v) {
  volume_ = std::isfinite(v) ? std::max(v, 0.0) : 0;
  pan(pan_);
}

void SoundChannel::pan(double p) {
  pan_ = std::isfinite(p) ? std::clamp(p, -1.0, 1.0) : 0;
  auto mixer = Mixer::getIns();
  std::lock_guard held(mixer->lock);
  if (!voice_->stopping)
    voice_->wantedGain = {float(volume_ * std::min(1 - pan_, 1.0)), float(volume_ * std::min(1 + pan_, 1.0))};
}
