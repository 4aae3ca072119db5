#pragma once
// Loads a sound as a whole.
#include "ui/resources/vu_loader.h"

class Sound;

class VuSoundLoader : public VuLoader {
 public:
  Value getData() override;  // a Sound
  void stopLoad() override;

 protected:
  void doLoad() override;

 private:
  Ref<Sound> sound_;
};
