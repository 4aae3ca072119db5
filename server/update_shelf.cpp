#include "server/update_shelf.h"

std::optional<std::string> UpdateShelf::get(const std::string& path) const try {
  auto bytes = folder_.child(path).read();
  if (path != LIST) return bytes;
  auto list = Value::parse(bytes, LIST);
  if (!list.map()) return bytes;
  askForReader(list);
  return list.json();
} catch (const FileError& error) {
  if (error.kind == FileError::MISSING && path == LIST) return R"({"files":[],"ver":0,"minVer":0})";
  return {};
}
