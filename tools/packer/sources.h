#pragma once
// Finds the source files in content/, and checks them for common mistakes.
#include <optional>
#include <string>
#include <vector>

#include "packer/packer.h"

// Returns the files of a folder, and with DEEP also those of its subfolders, that end in one of `endings`. If `remedy`
// isn't empty, any other file is reported as an error, with `remedy` as the explanation. Readmes and temporary files of
// editors are ignored.
enum Depth { FLAT, DEEP };
std::vector<Packer::Path> sources(const Packer::Path& folder, const std::vector<std::string>& endings,
                                  const std::string& remedy, Depth depth = DEEP);

// Reads a file without its byte order mark. If it isn't UTF-8, reports an error and returns nothing.
std::optional<std::string> readText(const Packer::Path& file);

// Reports names that appear twice in one object of a JSON text, and ids that appear twice in its list "datas". The text
// must be valid JSON.
void checkDuplicateKeys(const Packer::Path& file, const std::string& json);

// Reports characters that the game's font lacks. Ignores the comments in stories.
void checkMissingGlyphs(const Packer::Path& file, const std::string& text);
