// Packs content/ into the files that the game reads: tool_pack CONTENT OUT STORE
// The steps are in tools/packer/. An error in the content is reported with its place, and the exit status is then 3.
// Everything else is packed in any case, so that the game can start.
#include <iostream>

#include "packer/steps.h"
#include "runtime/system/file.h"
#include "workshop/svg/svg_reader.h"

int main(int argc, char** argv) try {
  if (argc != 4) {
    std::cerr << "tool_pack CONTENT OUT STORE\n";
    return 2;
  }
  Packer packer(argv[1], argv[2], argv[3]);
  // Drawings of pictures may contain packed art classes. The reader searches for them below "app:/".
  File::root("app", packer.out.string());
  SvgReader reader((packer.content / "art").string());
  auto drawn = [&](auto step) { return [&reader, step](Packer& packer) { step(packer, reader); }; };
  // All code that affects the result of a step. If it changes, the step packs everything again.
  const std::string own = "tools/packer", workshop = "tools/workshop/", storyText = workshop + "story_text.cpp",
                    core = "src/runtime/core", tables = "src/game/tables";
  using Code = std::vector<std::string>;
  const Code drawing{own, workshop + "svg", core, "src/runtime/display", "src/runtime/pixels", "src/runtime/text"};
  auto drawingAnd = [&](Code more) {
    more.insert(more.end(), drawing.begin(), drawing.end());
    return more;
  };

  packer.run("art", drawing, drawn(packArtFolders));
  packer.run("pictures", drawingAnd({"src/ui/texts/lang.cpp", "src/ui/texts/lang_center.cpp"}), drawn(packPictures));
  packer.run("monsters", drawingAnd({storyText}), drawn(packMonsters));
  packer.run("tables", {own, core, tables, "src/ui/resources/qel_cryptor.cpp"}, packTables);
  packer.run("texts", {own, core}, packTexts);
  packer.run("sounds", {own, workshop + "synth", core}, packSounds);
  packer.run("stories", {own, storyText, core, tables, "src/story/story_files.h"}, packStories);
  packer.run("config", {own, core}, packConfig);
  packer.run("gift pictures", {own, core, tables}, checkGiftPictures);
  packer.run("table check",  // must come last, because it checks that the files named in tables have been packed
             {own, workshop, core, tables, "src/game/model", "src/battle/script", "src/battle/skills"}, checkTables);

  int faults = packer.finish();
  if (faults) std::cerr << faults << (faults == 1 ? " error in " : " errors in ") << argv[1] << "\n";
  return faults ? 3 : 0;
} catch (const std::exception& error) {
  std::cerr << "Packing failed: " << error.what() << "\n";
  return 1;
}
