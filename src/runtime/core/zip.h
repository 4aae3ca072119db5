#pragma once
// Reads archives from the disk piece by piece. Throws std::runtime_error if an archive is damaged or larger than the
// limit.
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

class ZipArchive {
 public:
  // `limit`: total number of bytes that may be read.
  explicit ZipArchive(const std::string& systemPath, size_t limit = SIZE_MAX);
  size_t size() const;
  std::string name(size_t at) const;  // as written in the archive; folders end with "/"
  void read(size_t at, const std::function<void(std::string_view piece)>& take);

 private:
  std::shared_ptr<struct zip> archive_;
  size_t left_;
};
