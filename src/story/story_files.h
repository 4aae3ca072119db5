#pragma once
// Names shared by the packer, which writes the story files, and the story engine, which reads them.

namespace StoryFiles {
// Ids in content/config.xml and base names of the files.
inline constexpr const char *PROJECT = "FenLoreProject", *FILE_LIST = "FenLoreFileList";
// The paths of all texts for players in a script.
inline constexpr const char* TEXTS[] = {"exps.*.para.charaName", "exps.*.para.text", "exps.*.para.options.*.text"};
}  // namespace StoryFiles
