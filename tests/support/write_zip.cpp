/*
 * Archives are built and unpacked by way of one temporary file, since the zip libraries are given
 * a path here, and the bytes are exchanged with the caller as strings. The process id in the
 * file's name keeps test processes that run side by side apart. Calls within one process share
 * that file, so they must not overlap.
 */
#include "support/write_zip.h"

#include <unistd.h>
#include <zip.h>
#include <zlib.h>

#include <filesystem>

#include "runtime/core/zip.h"
#include "runtime/system/file.h"

static File archiveFile() {
  return File::at(std::filesystem::temp_directory_path() / ("keeper" + std::to_string(getpid()) + ".zip"));
}

std::string writeZip(const std::vector<ZipEntry>& entries) {
  auto file = archiveFile();
  auto archive = zip_open(file.systemPath().c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  // libzip doesn't copy the buffer but reads it during zip_close, so `entries` must stay alive
  // until then.
  for (auto& [name, bytes] : entries)
    zip_file_add(archive, name.c_str(), zip_source_buffer(archive, bytes.data(), bytes.size(), 0), ZIP_FL_ENC_UTF_8);
  zip_close(archive);
  auto bytes = file.read();
  file.remove();
  return bytes;
}

std::vector<ZipEntry> unzipped(const std::string& archive, size_t limit) {
  FileWriter(archiveFile()).add(archive);
  ZipArchive zip(archiveFile().systemPath(), limit);
  std::vector<ZipEntry> entries;
  for (size_t i = 0; i < zip.size(); ++i) {
    auto& entry = entries.emplace_back(ZipEntry{zip.name(i), {}});
    zip.read(i, [&](std::string_view piece) { entry.bytes += piece; });
  }
  return entries;
}

std::string gzipped(const std::string& bytes) {
  auto file = gzopen(archiveFile().systemPath().c_str(), "wb");
  gzwrite(file, bytes.data(), unsigned(bytes.size()));
  gzclose(file);
  return archiveFile().read();
}
