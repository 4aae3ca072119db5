#pragma once
// What people put into content/, and what their programs leave there.
#include <optional>
#include <string>
#include <vector>

#include "packer/packer.h"

// The files of a folder, and of those in it unless it is FLAT, that end in one of `endings`. Any other is a fault that
// `remedy` explains if there is one, but for readmes and what editors keep beside an open file.
enum Depth { FLAT, DEEP };
std::vector<Packer::Path> sources(const Packer::Path& folder, const std::vector<std::string>& endings,
                                  const std::string& remedy, Depth depth = DEEP);

// Without its byte order mark. What isn't UTF-8 is a fault, and none.
std::optional<std::string> readText(const Packer::Path& file);

// Names that come twice in one object of a file's sound JSON text, and ids that come twice in its list "datas".
void tellDoubledRows(const Packer::Path& file, const std::string& json);

// Characters that the game's font lacks, outside of the comments of a story.
void tellUnshown(const Packer::Path& file, const std::string& text);
