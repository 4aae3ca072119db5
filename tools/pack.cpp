// Packs content/ into the files that the game reads: tool_pack CONTENT OUT STORE
// The steps are in tools/packer/. A fault never stops the rest, since the game should start with whatever is sound;
// it is told with its place, and the program ends with 3.
#include <iostream>

#include "packer/steps.h"
#include "runtime/svg/svg_reader.h"
#include "runtime/system/file.h"

int main(int argc, char** argv) try {
  if (argc != 4) {
    std::cerr << "tool_pack CONTENT OUT STORE\n";
    return 2;
  }
  Packer packer(argv[1], argv[2], argv[3]);
  File::root("app", packer.out.string());  // pictures take the art classes in them from the packages
  SvgReader reader((packer.content / "art").string());
  auto drawn = [&](auto step) { return [&reader, step](Packer& packer) { step(packer, reader); }; };
  const std::string own = "tools/packer/", svg = "src/runtime/svg", pixels = "src/runtime/pixels";

  packer.run("art", {own + "art_step.cpp", svg, "src/runtime/display/art_class.cpp"}, drawn(packArtFolders));
  packer.run("pictures", {own + "pictures_step.cpp", own + "picture.cpp", svg, pixels}, drawn(packPictures));
  packer.run("monsters", {own + "monsters_step.cpp", own + "picture.cpp", svg, pixels}, drawn(packMonsters));
  packer.run(
      "tables",
      {own + "tables_step.cpp", own + "sources.cpp", "src/ui/resources/qel_cryptor.cpp", "src/runtime/core/codec.cpp"},
      packTables);
  packer.run("texts", {own + "texts_step.cpp", own + "sources.cpp"}, packTexts);
  packer.run("sounds", {own + "sounds_step.cpp", "src/runtime/synth"}, packSounds);
  packer.run("stories", {own + "stories_step.cpp", own + "sources.cpp", "src/story/story_text.cpp"}, packStories);
  packer.run("config", {}, packConfig);
  packer.run("gift pictures", {own + "gifts_step.cpp"}, checkGiftPictures);
  packer.run("table check", {"src/game/tables"}, checkTables);  // last, as it looks for all files

  int faults = packer.finish();
  if (faults) std::cerr << faults << (faults == 1 ? " fault in " : " faults in ") << argv[1] << "\n";
  return faults ? 3 : 0;
} catch (const std::exception& hindrance) {
  std::cerr << "Nothing can be packed: " << hindrance.what() << "\n";
  return 1;
}
