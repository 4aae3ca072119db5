#pragma once
#include <optional>
#include <string>
#include <vector>

struct ZipEntry {
  std::string name;  // as written in the archive: give it to File::child, which keeps it inside
  std::string bytes;
};
// None when any part of the archive is damaged, or all of it together would be larger than the limit.
std::optional<std::vector<ZipEntry>> readZip(const std::string& bytes, size_t limit = 1u << 30);
