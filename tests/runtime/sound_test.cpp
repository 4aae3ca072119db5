/*
 * Plays generated waves and checks what comes out of the mixer, when sounds end and how damaged
 * files are handled. The samples go from sine() through wav() or encodeOgg() into
 * Sound::fromBytes(), and play() returns the channel to be tested. Time advances in one of two
 * ways: Loop::stepFor() runs the game's clock, which the tests of end events use, while mixed()
 * pulls frames directly from the device, which the tests of the waveform use. Stopped channels
 * fade out, so several tests mix some frames after stop() before they measure again.
 */
#include "runtime/sound/sound.h"

#include <cmath>
#include <cstring>
#include <numbers>
#include <random>

#include "support/headless.h"
#include "support/log_lines.h"
#include "workshop/synth/sound_writer.h"

namespace {
// The amplitude is 0.5, which is the base of the expected volumes below.
std::vector<float> sine(double seconds, double hertz, int rate = AudioDevice::RATE) {
  std::vector<float> all(size_t(seconds * rate));
  for (size_t i = 0; i < all.size(); ++i)
    all[i] = float(0.5 * std::sin(2 * std::numbers::pi * hertz * double(i) / rate));
  return all;
}

// Builds a mono file with 16 bits per sample. The type given to put() decides how many bytes are
// written, so the casts are part of the format. The bytes are copied as they lie in memory, which
// is right only on a little-endian machine.
std::string wav(const std::vector<float>& samples, int rate = AudioDevice::RATE) {
  std::string bytes = "RIFF....WAVEfmt ";
  auto put = [&](auto value) { bytes.append(reinterpret_cast<const char*>(&value), sizeof value); };
  put(uint32_t(16)), put(uint16_t(1)), put(uint16_t(1)), put(uint32_t(rate)), put(uint32_t(rate * 2));
  put(uint16_t(2)), put(uint16_t(16));
  bytes += "data";
  put(uint32_t(samples.size() * 2));
  for (float s : samples) put(int16_t(s * 32767));
  // The size in the header counts what follows its own field, hence 8 bytes less than the file. It
  // is known only now and replaces the four dots.
  uint32_t size = uint32_t(bytes.size() - 8);
  std::memcpy(bytes.data() + 4, &size, 4);
  return bytes;
}

class SoundTest : public Headless {
 protected:
  struct Ear : Object {
    int ends = 0;
    void end() { ++ends; }
  };
  // One listener serves all channels of a test, so `ends` is the sum of their end events.
  Ref<Ear> ear = make<Ear>();
  Ref<SoundChannel> heard(const Ref<SoundChannel>& channel) {
    channel->addEventListener("soundComplete", on<&Ear::end>(ear.get()));
    return channel;
  }
  std::vector<float> mixed(int frames) {  // samples of the left channel
    std::vector<float> both(size_t(frames) * 2), left;
    AudioDevice::mix(both.data(), frames);
    for (size_t i = 0; i < both.size(); i += 2) left.push_back(both[i]);
    return left;
  }
  // Mixes and drops `skip` frames first, so that a change of volume can settle. The measured part
  // must contain the peak of a wave: at 441 Hz a wave takes 100 frames.
  double loudest(int frames, int skip = 0) {
    mixed(skip);
    auto part = mixed(frames);
    return *std::max_element(part.begin(), part.end());
  }
};
}  // namespace

TEST_F(SoundTest, SoundsEndOnTimeWithoutAnAudioDevice) {
  auto sound = Sound::fromBytes(wav(sine(0.5, 440)), "beep.mp3");
  EXPECT_NEAR(sound->length(), 500, 0.1);
  // The sounds end after 500, 200 and 1500 ms: the second starts at 300 of 500 ms, and the third
  // is repeated twice. The steps below stop at 200, 510, 1490 and 1510 ms, close to these ends.
  // The stopped and the endless channel must not add an end event.
  auto once = heard(sound->play()), from = heard(sound->play(300)), thrice = heard(sound->play(0, 2));
  auto stopped = heard(sound->play());
  auto endless = heard(sound->play(0, -1));
  Loop::stepFor(200);
  EXPECT_EQ(ear->ends, 1);
  EXPECT_NEAR(once->position(), 200, 0.1);
  stopped->stop();
  Loop::stepFor(310);
  EXPECT_EQ(ear->ends, 2);
  Loop::stepFor(980);
  EXPECT_EQ(ear->ends, 2);
  Loop::stepFor(20);
  EXPECT_EQ(ear->ends, 3);
  Loop::step(3'600'000);
  EXPECT_EQ(ear->ends, 3);
  endless->stop();
  // play() returns null when no channel is free, which ends the loop. The endless channel has to
  // be stopped first, or one channel would be missing from the count.
  std::vector<Ref<SoundChannel>> all;
  while (auto channel = sound->play()) all.push_back(channel);
  EXPECT_EQ(all.size(), size_t(AudioDevice::CHANNELS));
  all[0]->stop();
  EXPECT_TRUE(sound->play()) << "stopping a channel frees it";
}

TEST_F(SoundTest, MixesWithVolumePanAndSampleRate) {
  constexpr int SOON = 5000;  // frames until a change of volume is complete
  // The lower rate must give the same volumes after conversion. Three measurements of 7000 frames
  // take less than half of the sound, so it is still playing when stop() is called.
  for (int rate : {AudioDevice::RATE, 22050}) {
    auto channel = Sound::fromBytes(wav(sine(1, 441, rate), rate), "tone")->play();
    EXPECT_NEAR(loudest(2000, SOON), 0.5, 0.01);
    channel->volume(1.3);
    EXPECT_NEAR(loudest(2000, SOON), 0.65, 0.01);
    channel->volume(1);
    channel->pan(0.5);
    EXPECT_NEAR(loudest(2000, SOON), 0.25, 0.01);
    channel->stop();
    EXPECT_NEAR(loudest(2000, SOON), 0, 0.001);
  }
}

TEST_F(SoundTest, LimitsTheVolumeOfManySoundsWithoutDistortion) {
  auto sound = Sound::fromBytes(wav(sine(2, 441)), "tone");
  auto first = sound->play(0, 0, 1.6);
  EXPECT_NEAR(loudest(1000), 0.8, 0.001) << "a single sound has exactly the requested volume";
  first->stop();
  mixed(2000);

  std::vector<Ref<SoundChannel>> all;
  // Ten waves in step would add up to 5.0, far beyond the range of a sample.
  for (int i = 0; i < 10; ++i) all.push_back(sound->play());
  auto together = mixed(1000);  // ten complete waves
  double squares = 0;
  for (float one : together) squares += double(one) * one;
  EXPECT_NEAR(*std::max_element(together.begin(), together.end()), 0.84, 0.001);
  // The mean square of a sine wave is half the square of its peak, here 0.353. A wave with its
  // tops cut off at 0.84 would have a larger one.
  EXPECT_NEAR(squares / 1000, 0.84 * 0.84 / 2, 0.001) << "the mix is still a sine wave";
  for (size_t i = 1; i < 10; ++i) all[i]->stop();
  for (int i = 0; i < 10; ++i) mixed(1000);
  EXPECT_NEAR(loudest(1000), 0.5, 0.001) << "the volume recovers after the other sounds have ended";

  // All mixes since the ten sounds began are whole waves of 100 frames, so 25 more frames end a
  // quarter into a wave.
  float last = mixed(25).back();  // at the peak of a wave
  auto wave = sine(1, 441);
  // 661 frames of silence are 15 ms. The loop below checks only the first 650 frames, in which the
  // limiter may already react but the new sounds can't be heard yet. Neighbouring samples of the
  // first sound differ by at most 0.0314, just below the tolerance.
  wave.insert(wave.begin(), 661, 0);
  auto late = Sound::fromBytes(wav(wave), "15 ms later");
  for (int i = 0; i < 10; ++i) late->play();
  auto joined = mixed(1000);
  for (size_t i = 0; i < 650; last = joined[i++])
    ASSERT_NEAR(joined[i], last, 0.04) << "the first sound continues without a click until the others begin";
}

TEST_F(SoundTest, ARecordingContainsEachFrameOnce) {
  size_t frames = 0;
  float loud = 0;
  AudioDevice::listen([&](auto& stereo) {
    frames += stereo.size() / 2;
    for (float one : stereo) loud = std::max(loud, one);
  });
  heard(Sound::fromBytes(wav(sine(0.5, 441)), "tone")->play(0, 1));
  Loop::stepFor(950);
  EXPECT_EQ(ear->ends, 0);
  Loop::stepFor(100);
  EXPECT_EQ(ear->ends, 1);
  // Two passes of 500 ms end between the two steps. The listener should have received 46305 frames
  // after 1050 ms, give or take 20 ms; frames delivered twice would exceed this.
  EXPECT_NEAR(double(frames), 1.05 * AudioDevice::RATE, AudioDevice::RATE / 50.0);
  EXPECT_NEAR(loud, 0.5, 0.01);
}

TEST_F(SoundTest, LoopsWithoutAGap) {
  // Each pass has a whole number of waves, so a gap between two passes would show as a jump between two samples.
  auto shortOne = wav(sine(1, 100)), longOne = wav(sine(9, 100)),
       music = encodeOgg(sine(9, 100), AudioDevice::RATE, 1, 0.5);
  struct {
    std::string bytes;
    int frames;
  } cases[] = {{shortOne, AudioDevice::RATE}, {longOne, AudioDevice::RATE * 9}, {music, AudioDevice::RATE * 9}};
  // The steepest part of the wave, where it crosses zero, changes by about 0.0071 from one sample
  // to the next.
  double step = 0.5 * 2 * std::numbers::pi * 100 / AudioDevice::RATE;
  for (auto& c : cases) {
    auto sound = Sound::fromBytes(c.bytes, "loop");
    EXPECT_NEAR(sound->length(), c.frames * 1000.0 / AudioDevice::RATE, 0.1);
    // Starts 100 ms before the end and mixes 200 ms, so the seam lies in the middle of the
    // measured part.
    auto channel = sound->play(sound->length() - 100, 1);
    auto seam = mixed(AudioDevice::RATE / 5);
    double jump = 0;
    for (size_t i = 1; i < seam.size(); ++i) jump = std::max(jump, std::abs(double(seam[i]) - seam[i - 1]));
    EXPECT_LT(jump, step * 3) << "the jump is no larger than the error of Ogg compression";
    channel->stop();
    mixed(2000);  // the sound fades out briefly
  }
}

TEST_F(SoundTest, StartsMidWaveWithoutAClick) {
  auto wave = sine(1, 100);
  // A wave takes 441 frames, so removing 110 leaves a first sample of almost 0.5. Without a fade
  // the output would jump there from silence. The start at 200 ms is 20 whole waves later and thus
  // at a peak, too.
  wave.erase(wave.begin(), wave.begin() + AudioDevice::RATE / 400);  // begins at the peak of a wave
  auto music = Sound::fromBytes(wav(wave), "music");
  struct {
    double startMs;
    int loops;
  } cases[] = {{0, -1}, {-20, -1}, {200, 0}};
  for (auto& c : cases) {
    auto channel = music->play(c.startMs, c.loops);
    float last = 0;
    for (float one : mixed(2000)) {
      ASSERT_NEAR(one, last, 0.01) << c.startMs;
      last = one;
    }
    channel->stop();
    mixed(2000);
  }
}

TEST_F(SoundTest, DetectsTheFormatFromTheContent) {
  std::string silence = "ID3", frame("\xFF\xFB\x90\0", 4);  // an empty tag, followed by frames of 417 bytes
  // The lengths are passed explicitly, because a string made from a literal alone would end at the
  // first zero byte.
  silence += std::string("\4\0\0\0\0\0\0", 7);
  for (int i = 0; i < 500; ++i) silence += frame + std::string(413, '\0');
  EXPECT_NEAR(Sound::fromBytes(silence, "music.wav")->length(), 500 * 1152 / 44.1, 60);
  // The 44100 samples are shared by two channels, which leaves 22050 frames at 32 kHz, or 689 ms.
  // The file names contradict the content on purpose.
  EXPECT_NEAR(Sound::fromBytes(encodeOgg(sine(1, 99), 32000, 2, 0.1), "voice.mp3")->length(), 22050 / 32.0, 0.1);
}

TEST_F(SoundTest, DamagedFilesAreSilentAndLoggedOnce) {
  LogLines log;
  auto nothing = Sound::fromBytes("<html>404</html>", "voice.mp3");
  EXPECT_TRUE(log.contains("voice.mp3"));
  heard(nothing->play(0, -1));
  Loop::step();
  EXPECT_EQ(ear->ends, 1) << "the end of an unreadable sound is reported, too";
  EXPECT_EQ(log.lines.size(), 1u);

  // Files from outside may be damaged in any way. The damage is seeded, so failures can be repeated.
  std::mt19937 random(7);
  std::string whole[] = {wav(sine(0.2, 300)), encodeOgg(sine(0.2, 300), AudioDevice::RATE, 1, 0.2),
                         encodeOgg(sine(9, 300), 22050, 2, 0.2)};
  // Nothing is expected of the output here: the test passes if loading, mixing and stopping get
  // through all the variants. About half of the changed bytes are among the first 100, where the
  // headers are, and about a quarter of the files are also cut short, possibly to nothing.
  for (int i = 0; i < 300; ++i) {
    std::string bytes = whole[i % 3];
    for (unsigned hits = 1 + random() % 8; hits > 0; --hits)
      bytes[random() % std::min<size_t>(bytes.size(), random() % 2 ? 100 : 5000)] = char(random());
    if (random() % 4 == 0) bytes.resize(random() % bytes.size());
    auto channel = Sound::fromBytes(bytes, "damaged")->play(50, 2);
    mixed(5000);
    channel->stop();
    mixed(2000);
  }
}
