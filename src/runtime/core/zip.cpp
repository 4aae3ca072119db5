#include <zip.h>

#include <algorithm>
#include <memory>

#include "runtime/core/codec.h"
#include "runtime/core/log.h"

namespace {
struct Error {
  Error() { zip_error_init(&error); }
  ~Error() { zip_error_fini(&error); }
  zip_error_t error;
};
// Over bytes in memory; the archive takes the source over.
zip_t* openArchive(zip_source_t* source, int flags, Error& why) {
  auto archive = source ? zip_open_from_source(source, flags, &why.error) : nullptr;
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
  std::unique_ptr<zip_t, void (*)(zip_t*)> archive(
      openArchive(zip_source_buffer_create(bytes.data(), bytes.size(), 0, &why.error), ZIP_RDONLY, why), zip_discard);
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

std::string writeZip(const std::vector<ZipEntry>& entries) {
  Error why;
  auto source = zip_source_buffer_create(nullptr, 0, 0, &why.error);
  auto archive = openArchive(source, ZIP_CREATE | ZIP_TRUNCATE, why);
  if (!archive) throw std::runtime_error(zip_error_strerror(&why.error));
  zip_source_keep(source);  // outlives the archive, which writes into it when it closes
  std::unique_ptr<zip_source_t, void (*)(zip_source_t*)> kept(source, zip_source_free);
  for (auto& entry : entries) {
    auto content = zip_source_buffer(archive, entry.bytes.data(), entry.bytes.size(), 0);
    auto index = zip_file_add(archive, entry.name.c_str(), content, ZIP_FL_ENC_UTF_8 | ZIP_FL_OVERWRITE);
    if (index < 0) zip_source_free(content);
    // A fixed time, so that equal entries give equal bytes.
    if (index < 0 || zip_file_set_dostime(archive, zip_uint64_t(index), 0, 1 << 5 | 1, 0) < 0) {
      std::string reason = zip_strerror(archive);
      zip_discard(archive);
      throw std::runtime_error(entry.name + ": " + reason);
    }
  }
  if (zip_close(archive) < 0) {
    std::string reason = zip_strerror(archive);
    zip_discard(archive);
    throw std::runtime_error(reason);
  }
  std::string bytes;
  if (zip_source_open(source) < 0) return bytes;
  zip_source_seek(source, 0, SEEK_END);
  bytes.resize(size_t(zip_source_tell(source)));
  zip_source_seek(source, 0, SEEK_SET);
  zip_source_read(source, bytes.data(), bytes.size());
  zip_source_close(source);
  return bytes;
}
