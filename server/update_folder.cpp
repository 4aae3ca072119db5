/*
 * Reads one file by its path and turns a FileError into an answer: an empty list for a missing
 * LIST, otherwise nothing.
 */
#include "server/update_folder.h"

std::optional<std::string> UpdateFolder::get(const std::string& path) const try {
  return folder_.child(path).read();
} catch (const FileError& error) {
  if (error.kind == FileError::MISSING && path == LIST) return R"({"files":[],"ver":0,"minVer":0})";
  return {};
}
