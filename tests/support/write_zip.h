#pragma once
// Writes and reads zip archives in memory.
#include <cstdint>
#include <string>
#include <vector>

struct ZipEntry {
  std::string name, bytes;
  bool operator==(const ZipEntry&) const = default;
};

std::string writeZip(const std::vector<ZipEntry>& entries);
std::vector<ZipEntry> unzipped(const std::string& archive, size_t limit = SIZE_MAX);  // throws as ZipArchive does
std::string gzipped(const std::string& bytes);
