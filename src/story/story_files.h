#pragma once
// What the packer, which writes the story files, and the engine, which reads them, must agree on.

namespace StoryFiles {
// Ids in content/config.xml, and base names of the files.
inline constexpr const char *PROJECT = "FenLoreProject", *FILE_LIST = "FenLoreFileList";
// Where a script holds what players read.
inline constexpr const char* TEXTS[] = {"exps.*.para.charaName", "exps.*.para.text", "exps.*.para.options.*.text"};
}  // namespace StoryFiles
