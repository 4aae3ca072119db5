#include "runtime/core/zip.h"

#include <zip.h>
#include <zlib.h>

#include <array>
#include <stdexcept>

namespace {
using Piece = std::array<char, 1 << 16>;

// The size that an archive states may be a lie: reads to the end, and no further than the limit.
template <class Read>
void readAll(const Read& read, size_t& left, const std::string& name, const TakeBytes& take) {
  Piece piece;
  for (;;) {
    auto count = int64_t(read(piece.data(), piece.size()));
    if (count == 0) return;
    if (count < 0 || size_t(count) > left) throw std::runtime_error(name + (count < 0 ? " is damaged" : " is too big"));
    left -= size_t(count);
    take({piece.data(), size_t(count)});
  }
}
}  // namespace

ZipArchive::ZipArchive(const std::string& systemPath, size_t limit) : left_(limit) {
  int error = 0;
  archive_ = {zip_open(systemPath.c_str(), ZIP_RDONLY, &error), [](zip_t* archive) {
                if (archive) zip_discard(archive);
              }};
  if (!archive_) throw std::runtime_error(systemPath + " is no archive");
}

size_t ZipArchive::size() const { return size_t(zip_get_num_entries(archive_.get(), 0)); }

std::string ZipArchive::name(size_t at) const {
  auto name = zip_get_name(archive_.get(), at, 0);
  return name ? name : "";
}

void ZipArchive::read(size_t at, const TakeBytes& take) {
  std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(zip_fopen_index(archive_.get(), at, 0), zip_fclose);
  if (!file) throw std::runtime_error(name(at) + " can't be read");
  readAll([&](char* to, size_t room) { return zip_fread(file.get(), to, room); }, left_, name(at), take);
}

void gunzip(const std::string& systemPath, size_t limit, const TakeBytes& take) {
  std::unique_ptr<gzFile_s, int (*)(gzFile)> file(gzopen(systemPath.c_str(), "rb"), gzclose_r);
  if (!file) throw std::runtime_error(systemPath + " can't be read");
  readAll([&](char* to, size_t room) { return gzread(file.get(), to, unsigned(room)); }, limit, systemPath, take);
  int error = Z_OK;
  gzerror(file.get(), &error);
  if (error != Z_OK) throw std::runtime_error(systemPath + " is cut off");
}
