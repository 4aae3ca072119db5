// Loads sounds from a path or address.
#include "runtime/core/log.h"
#include "runtime/sound/sound.h"
#include "runtime/sound/sound_data.h"
#include "runtime/system/loader.h"

Ref<Sound> Sound::stream(const std::string& address) {
  auto sound = make<Sound>();
  sound->address_ = address;
  sound->data_ = std::make_shared<SoundData>();
  // Set before the sound is handed out, so that it counts as loading and not as broken or empty.
  sound->data_->loading = true;
  sound->fetcher_ = make<Fetcher>();
  sound->fetcher_->addEventListener(Event::COMPLETE, on<&Sound::loaded>(sound.get()));
  sound->fetcher_->addEventListener(Event::IO_ERROR, on<&Sound::failed>(sound.get()));
  sound->fetcher_->load(address);
  return sound;
}

void Sound::loaded() {
  SoundData fresh;
  fresh.name = address_;
  // The exchange clears the member at once, but its result keeps the fetcher alive until load()
  // has returned, so the data can be taken from it.
  fresh.load(std::exchange(fetcher_, nullptr)->data());
  bool broken = fresh.broken;
  // The new data is in place before the event goes out, so listeners already find the final state.
  replaceData(std::move(fresh));
  if (broken)
    dispatchEvent(ErrorEvent(Event::IO_ERROR, "this isn't a readable sound file"));
  else
    dispatchEvent(Event::COMPLETE);
}

void Sound::failed(ErrorEvent& error) {
  fetcher_ = nullptr;
  SoundData none;
  none.broken = true;
  replaceData(std::move(none));
  // With a listener, reporting the failure is the listener's task.
  if (!hasEventListener(Event::IO_ERROR)) logLine("【sound】", address_, "can't be loaded:", error.text);
  dispatchEvent(ErrorEvent(error));
}
