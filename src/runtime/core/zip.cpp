#include "runtime/core/zip.h"

#include <zip.h>

#include <algorithm>
#include <memory>

#include "runtime/core/log.h"

namespace {
struct Error {
  Error() { zip_error_init(&error); }
  ~Error() { zip_error_fini(&error); }
  zip_error_t error;
};
zip_t* openArchive(const std::string& bytes, Error& why) {
  auto source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, &why.error);
  auto archive = source ? zip_open_from_source(source, ZIP_RDONLY, &why.error) : nullptr;  // which takes it over
  if (source && !archive) zip_source_free(source);
  return archive;
}

// The size that an archive states may be a lie: reads to the end, and no further than the limit.
bool readEntry(zip_t* archive, zip_uint64_t index, size_t limit, std::string& bytes) {
  std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(zip_fopen_index(archive, index, 0), zip_fclose);
  for (size_t done = 0; file && done <= limit;) {
    bytes.resize(done + std::clamp<size_t>(done, 65536, 16u << 20));
    auto count = zip_fread(file.get(), bytes.data() + done, bytes.size() - done);
    if (count < 0) return false;
    bytes.resize(done += size_t(count));
    if (!count) return true;
  }
  return false;
}
}  // namespace

std::optional<std::vector<ZipEntry>> readZip(const std::string& bytes, size_t limit) {
  Error why;
  std::unique_ptr<zip_t, void (*)(zip_t*)> archive(openArchive(bytes, why), zip_discard);
  if (!archive) {
    logLine("【ZIP】 no archive:", zip_error_strerror(&why.error));
    return {};
  }
  std::vector<ZipEntry> entries;
  for (zip_uint64_t i = 0, count = zip_uint64_t(zip_get_num_entries(archive.get(), 0)); i < count; ++i) {
    auto name = zip_get_name(archive.get(), i, 0);
    ZipEntry entry{name ? name : "", {}};
    if (!name || !readEntry(archive.get(), i, limit, entry.bytes)) {
      logLine("【ZIP】 entry", i, entry.name, "is damaged or too big");
      return {};
    }
    limit -= entry.bytes.size();
    if (!entry.name.ends_with('/')) entries.push_back(std::move(entry));
  }
  return entries;
}
