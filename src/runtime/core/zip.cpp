#include "runtime/core/zip.h"

#include <zip.h>

#include <array>
#include <stdexcept>

ZipArchive::ZipArchive(const std::string& systemPath, size_t limit) : left_(limit) {
  int error = 0;
  archive_ = {zip_open(systemPath.c_str(), ZIP_RDONLY, &error), [](zip_t* archive) {
                if (archive) zip_discard(archive);
              }};
  if (!archive_) throw std::runtime_error(systemPath + " isn't a ZIP archive");
}

size_t ZipArchive::size() const { return size_t(zip_get_num_entries(archive_.get(), 0)); }

std::string ZipArchive::name(size_t at) const {
  auto name = zip_get_name(archive_.get(), at, 0);
  return name ? name : "";
}

void ZipArchive::read(size_t at, const std::function<void(std::string_view piece)>& take) {
  std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(zip_fopen_index(archive_.get(), at, 0), zip_fclose);
  if (!file) throw std::runtime_error(name(at) + " can't be read");
  // The size stated in the archive may be wrong, so this reads to the end, but at most up to the limit.
  std::array<char, 1 << 16> piece;
  while (auto count = zip_fread(file.get(), piece.data(), piece.size())) {
    if (count < 0 || size_t(count) > left_)
      throw std::runtime_error(name(at) + (count < 0 ? " is damaged" : " is too big"));
    left_ -= size_t(count);
    take({piece.data(), size_t(count)});
  }
}
