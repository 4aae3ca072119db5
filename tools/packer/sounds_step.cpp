// Sounds and music from the texts of content/sounds.
#include "packer/steps.h"
#include "runtime/synth/sound_book.h"
#include "runtime/system/file.h"

void packSounds(Packer& packer) {
  auto book = std::make_shared<SoundBook>();
  for (auto& text : File::at((packer.content / "sounds").string()).list())
    if (text.name().ends_with(".txt")) book->read(text.read(), text.systemPath());
  for (auto& path : book->paths())
    packer.add(path, {book->digest(path)},
               [=](Packer::Files& files) { files["data/snd/" + path + ".mp3"] = book->file(path); });
}
