/*
 * Loads a sound from the mapped path. The Sound is both the source of the load's events and its
 * result.
 */
#include "ui/resources/vu_sound_loader.h"

#include "runtime/sound/sound.h"

void VuSoundLoader::doLoad() {
  sound_ = Sound::stream(mappedPath(src_));
  follow(sound_);
}
Value VuSoundLoader::getData() { return sound_; }
void VuSoundLoader::stopLoad() {
  VuLoader::stopLoad();
  sound_ = nullptr;
}
