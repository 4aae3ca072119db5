#pragma once
// Archives, read from the disk piece by piece. What is damaged, or larger than the limit, throws std::runtime_error.
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

class ZipArchive {
 public:
  explicit ZipArchive(const std::string& systemPath, size_t limit = SIZE_MAX);  // of all that is read of it
  size_t size() const;
  std::string name(size_t at) const;  // as written in the archive; folders end with "/"
  void read(size_t at, const std::function<void(std::string_view piece)>& take);

 private:
  std::shared_ptr<struct zip> archive_;
  size_t left_;
};
