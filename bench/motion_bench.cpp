// Frame callbacks, tweens and sounds.
#include <cmath>

#include "bench/bench.h"
#include "framework/drivers/enter_frame_driver.h"
#include "runtime/display/node.h"
#include "runtime/sound/sound.h"
#include "runtime/time/loop.h"
#include "runtime/time/tween.h"
#include "workshop/synth/sound_writer.h"

namespace {
// Measures the loop's own work and the sound mixer, without drawing anything. The first four
// scenes create walkers during set-up and attach callbacks or tweens to them, so that a measured
// frame is mainly one Loop::step(). Their frame functions hold the walkers, which therefore live
// as long as the scene does. sounds32 leaves the loop out and calls the mixer directly.
struct Walker : Container {
  void step() { x += 1; }
};
std::vector<Ref<Walker>> walkers(int count) {
  std::vector<Ref<Walker>> all;
  for (int i = 0; i < count; ++i) all.push_back(make<Walker>());
  return all;
}
}  // namespace

BENCH(frameCallbacks10000) {
  auto all = walkers(10000);
  for (auto& one : all) EnterFrameDriver::getIns()->regist(on<&Walker::step>(one.get()));
  return [all] { Loop::step(); };
}

BENCH(frameListeners10000) {
  auto all = walkers(10000);
  for (auto& one : all) one->addEventListener(Event::ENTER_FRAME, on<&Walker::step>(one.get()));
  return [all] { Loop::step(); };
}

BENCH(tweens1000) {
  auto all = walkers(1000);
  for (auto& one : all)
    tween(one, 1, {To::x(100), To::y(100), To::alpha(0)}, {.ease = Ease::sineInOut, .repeat = -1, .yoyo = true});
  return [all] { Loop::step(); };
}

BENCH(tweensNew200) {  // 200 new tweens per frame, each 0.2 s long, on objects that other tweens already move
  auto all = walkers(200);
  return [all] {
    // The target is relative to the current x, so the walkers keep getting new distances to cover.
    // At 60 frames per second a tween lasts about 12 frames, so some 2,400 of them overlap.
    for (auto& one : all) tween(one, 0.2, {To::x(one->x + 50), To::scaleX(2)}, {.overwrite = Overwrite::NONE});
    Loop::step();
  };
}

BENCH(sounds32) {  // mixes 1/60 s of 16 effects and 16 pieces of music
  std::vector<float> hum(AudioDevice::RATE * 10);
  for (size_t i = 0; i < hum.size(); ++i) hum[i] = float(0.2 * std::sin(double(i) * 0.05 + std::sin(double(i) * 1e-3)));
  auto music = Sound::fromBytes(encodeOgg(hum, AudioDevice::RATE, 1, 0.2), "music");
  // Keeps only the first second for the effect. The music has to be encoded before this, from all
  // ten seconds.
  hum.resize(AudioDevice::RATE);
  auto effect = Sound::fromBytes(encodeOgg(hum, AudioDevice::RATE, 1, 0.2), "effect");
  for (int i = 0; i < 16; ++i) music->play(i * 100, -1), effect->play(0, -1, 1, 0.5);
  return [] {
    // Room for 735 samples in each of two channels, 1,470 floats in all.
    float out[735 * 2];
    AudioDevice::mix(out, 735);
  };
}
