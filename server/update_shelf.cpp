#include "server/update_shelf.h"

#include "runtime/core/value.h"

std::optional<std::string> UpdateShelf::get(const std::string& path) const try {
  auto bytes = folder_.child(path).read();
  if (path != LIST) return bytes;
  auto list = Value::parse(bytes, LIST);
  if (!list.map() || list["minVer"].num() >= OLDEST_READER) return bytes;
  (*list.map())["minVer"] = OLDEST_READER;
  return list.json();
} catch (const FileError& error) {
  if (error.kind == FileError::MISSING && path == LIST) return R"({"files":[],"ver":0,"minVer":0})";
  return {};
}
