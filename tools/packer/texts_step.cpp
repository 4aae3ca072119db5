// The language table goes as it is, once it can be read.
#include "packer/steps.h"
#include "runtime/core/codec.h"

void packTexts(Packer& packer) {
  auto from = packer.content / "texts" / "lang.xml";
  auto text = Packer::read(from);
  packer.add("lang.xml", {text}, [=](Packer::Files& files) {
    if (readXml(text, from.string())) files["lang.xml"] = text;
  });
}
