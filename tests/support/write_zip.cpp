#include "support/write_zip.h"

#include <unistd.h>
#include <zip.h>

#include <filesystem>

#include "runtime/system/file.h"

std::string writeZip(const std::vector<ZipEntry>& entries) {
  auto file = File::at(std::filesystem::temp_directory_path() / ("keeper" + std::to_string(getpid()) + ".zip"));
  auto archive = zip_open(file.systemPath().c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  for (auto& [name, bytes] : entries)
    zip_file_add(archive, name.c_str(), zip_source_buffer(archive, bytes.data(), bytes.size(), 0), ZIP_FL_ENC_UTF_8);
  zip_close(archive);
  auto bytes = file.read();
  file.remove();
  return bytes;
}
