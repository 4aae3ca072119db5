/*
 * Looks a path up in the folder and answers a FileError with nothing, or with an empty list if
 * LIST is missing.
 */
#include "server/update_shelf.h"

std::optional<std::string> UpdateShelf::get(const std::string& path) const try {
  return folder_.child(path).read();
} catch (const FileError& error) {
  if (error.kind == FileError::MISSING && path == LIST) return R"({"files":[],"ver":0,"minVer":0})";
  return {};
}
