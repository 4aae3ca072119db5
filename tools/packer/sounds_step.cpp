// Creates sounds and music from the texts in content/sounds.
#include "packer/sources.h"
#include "packer/steps.h"
#include "workshop/synth/sound_book.h"

void packSounds(Packer& packer) {
  auto book = std::make_shared<SoundBook>();
  for (auto& source :
       sources(packer.content / "sounds", {".txt"}, "sounds are written as texts, see content/sounds/README.md"))
    if (auto text = readText(source)) book->read(*text, source.string());
  for (auto& path : book->paths())
    packer.add(path, {book->digest(path)},
               [=](Packer::Files& files) { files["data/snd/" + path + ".mp3"] = book->file(path); });
}
