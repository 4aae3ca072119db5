#include "runtime/sound/sound.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <mutex>

#include "runtime/core/log.h"
#include "runtime/sound/sound_data.h"
#include "runtime/time/loop.h"

// One playback. The audio thread reads on in it while it holds the mixer's lock.
struct Voice {
  struct Frame {
    float left = 0, right = 0;
  };
  Ref<const SoundData> data;
  std::unique_ptr<SoundReader> reader;  // of a long sound
  std::vector<float> block;             // what it has read, and how far that is played
  size_t blockAt = 0, blockFrames = 0;

  int loops = 0;
  double startMs = 0;
  int64_t next = 0;      // the frame of the file that is read next
  Frame now, following;  // between which `between` stands
  double between = 1;
  double silentAt = 0;  // frames, without a device
  Frame gain, wantedGain;
  float nearing = 0.002f;  // how the gain follows, in a frame: neither clicks nor the steps of a fade are heard
  bool begun = false, stopping = false, over = false;

  void begin() {
    begun = true;
    next = std::clamp(int64_t(startMs * data->rate / 1000), int64_t(0), data->frames);
    silentAt = double(next);
    if (!data->samples.empty()) return;
    try {
      reader = SoundReader::open(data->bytes);
    } catch (const std::exception&) {  // it opened before
      over = true;
      return;
    }
    if (next > 0) reader->seek(next);
    block.resize(size_t(2048 * data->channels));
  }

  bool again() {  // the next pass, if there is one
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
      if (!readBlock()) return over = true, Frame();  // or it would never end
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
    double step = double(data->rate) / Speaker::RATE;
    for (; count > 0 && !over; --count, out += 2) {
      for (; between >= 1; --between) {
        now = following;
        following = read();
      }
      auto share = float(between);
      gain.left += (wantedGain.left - gain.left) * nearing;
      gain.right += (wantedGain.right - gain.right) * nearing;
      out[0] += (now.left + (following.left - now.left) * share) * gain.left;
      out[1] += (now.right + (following.right - now.right) * share) * gain.right;
      between += step;
    }
    if (stopping && gain.left < 0.001f && gain.right < 0.001f) over = true;
  }

  void skip(double ms) {  // the same without a sound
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
  std::vector<Ref<Voice>> voices;          // under the lock
  std::vector<Ref<SoundChannel>> playing;  // of the game's thread, which tells them their end
  SDL_AudioDeviceID device = 0;
  bool wanted = false;  // a device: one that goes, or isn't there yet, is looked for again and again
  bool tried = false;
  double triedAt = 0;
  std::function<void(const std::vector<float>&)> listener;
  double last = 0, owed = 0;  // frames that the listener hasn't had
  float fitting = 1;          // the share of its loudness at which all that sounds fits

  bool heard() const { return device || listener; }

  static Ref<Mixer> getIns() { return getInstanceOrCreate<Mixer>(); }
  ~Mixer() override {
    close();
    for (auto& channel : std::exchange(playing, {})) channel->removeListeners();  // they may hold whoever holds it
  }
  void open() {
    triedAt = Loop::exactMs();
    SDL_AudioSpec want{};
    want.freq = Speaker::RATE;
    want.format = AUDIO_F32SYS;
    want.channels = 2;
    want.samples = 1024;
    want.callback = fill;
    want.userdata = this;
    SDL_AudioDeviceID opened = 0;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
      // Where none is listed the default may still be one; but ALSA writes pages when it isn't, so that is tried once.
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
    if (device && SDL_GetAudioDeviceStatus(device) == SDL_AUDIO_STOPPED) close();  // as when the sound server ends
    if (wanted && !device && now - triedAt > AGAIN) open();
    if (listener) {
      owed += passed * Speaker::RATE / 1000;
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

  // Equal effects that begin together add up wave by wave: ten hits reach eight times what a device can play, and would
  // be cut flat. So what is too loud is made softer as a whole, in a glide before it begins: a step would click in the
  // music. Anything else passes as it is.
  void fit(float* out, int frames) {
    constexpr float RECOVERY = 0.2f * Speaker::RATE;  // frames, from silence
    constexpr float HIGHEST = 0.84f;                  // between two samples a wave may be higher than both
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

void Speaker::open() {
  auto mixer = Mixer::getIns();
  mixer->wanted = true;
  mixer->open();
  if (!mixer->device) logLine("【sound】 no audio device, the game is silent until there is one:", SDL_GetError());
}

void Speaker::mix(float* stereo, int frames) { Mixer::getIns()->mix(stereo, frames); }

void Speaker::listen(std::function<void(const std::vector<float>&)> to) { Mixer::getIns()->listener = std::move(to); }

// ---- sounds ----------------------------------------------------------------------------------------------------

Ref<Sound> Sound::fromBytes(std::string bytes, const std::string& name) {
  auto sound = make<Sound>();
  sound->address_ = name;
  sound->data_ = std::make_shared<SoundData>();
  sound->data_->name = name;
  sound->data_->load(std::move(bytes));
  return sound;
}

void Sound::become(SoundData&& fresh) {
  std::lock_guard held(Mixer::getIns()->lock);
  *data_ = std::move(fresh);
}

double Sound::length() const { return data_->rate > 0 ? double(data_->frames) * 1000 / data_->rate : 0; }

bool Sound::broken() const { return data_->broken; }

Ref<SoundChannel> Sound::play(double startMs, int loops, double volume, double pan) {
  auto mixer = Mixer::getIns();
  if (mixer->playing.size() >= Speaker::CHANNELS) return nullptr;
  auto channel = make<SoundChannel>();
  channel->voice_ = std::make_shared<Voice>();
  channel->voice_->data = data_;
  channel->sound_ = refTo(this);
  channel->voice_->loops = loops;
  channel->voice_->startMs = std::isfinite(startMs) ? startMs : 0;
  channel->pan_ = pan;
  channel->volume(volume);
  // Music without a seam, and what goes on after a pause, begins in the middle of a wave: from silence, or it clicks.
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
  voice_->nearing = 0.01f;  // silent within 15 ms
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
