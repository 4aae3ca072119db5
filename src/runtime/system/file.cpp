#include "runtime/system/file.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <map>

#include "runtime/core/log.h"

namespace fs = std::filesystem;

namespace {
constexpr const char* UNFINISHED = ".~new";  // ending of files that are still being written

std::map<std::string, std::string>& roots() {
  static std::map<std::string, std::string> all;
  return all;
}
std::map<std::string, std::string>& fallbackRoots() {
  static std::map<std::string, std::string> all;
  return all;
}

[[noreturn]] void fail(const std::string& path, int code) {
  auto kind = code == ENOENT || code == ENOTDIR                                          ? FileError::MISSING
              : code == EACCES || code == EPERM || code == EROFS || code == ENAMETOOLONG ? FileError::REFUSED
                                                                                         : FileError::IO;
  throw FileError(kind, path + ": " + strerror(code));
}
void check(const std::string& path, const std::error_code& error) {
  if (error) fail(path, error.value());
}

// Joins a path from outside to a folder. Throws FileError if ".." would leave the folder.
std::string below(const std::string& folder, const std::string& path) {
  std::vector<std::string> steps;
  for (size_t at = 0; at <= path.size();) {
    size_t end = std::min(path.find_first_of("/\\", at), path.size());
    auto step = path.substr(at, end - at);
    at = end + 1;
    if (step.empty() || step == ".") continue;
    if (step.find('\0') != std::string::npos || (step == ".." && steps.empty()))
      throw FileError(FileError::REFUSED, "The path leaves its folder: " + path);
    if (step == "..")
      steps.pop_back();
    else
      steps.push_back(step);
  }
  auto full = folder;
  for (auto& step : steps) full += (full.ends_with('/') ? "" : "/") + step;
  return full;
}

struct Descriptor {
  int fd;
  ~Descriptor() {
    if (fd >= 0) close(fd);
  }
};
}  // namespace

void File::root(const std::string& scheme, const std::string& systemFolder) {
  roots()[scheme] = fs::absolute(systemFolder).lexically_normal();
}

void File::setFallback(const std::string& scheme, const std::string& systemFolder) {
  if (systemFolder.empty())
    fallbackRoots().erase(scheme);
  else
    fallbackRoots()[scheme] = fs::absolute(systemFolder).lexically_normal();
}

File File::resolve(const std::string& path) {
  auto colon = path.find(":/");
  bool plain = colon == std::string::npos || path.find_first_of("/\\") < colon;
  auto scheme = plain ? "app" : path.substr(0, colon);
  auto root = roots().find(scheme);
  if (root == roots().end()) throw FileError(FileError::REFUSED, "No folder is known as " + scheme + ":/");
  auto inside = plain ? path : path.substr(colon + 2);
  File file(below(root->second, inside));
  auto second = fallbackRoots().find(scheme);
  return second == fallbackRoots().end() || file.exists() ? file : File(below(second->second, inside));
}
File File::at(const std::string& systemPath) { return File(fs::absolute(systemPath).lexically_normal()); }

bool File::exists() const {
  std::error_code ignored;
  return fs::exists(path_, ignored);
}
bool File::isFolder() const {
  std::error_code ignored;
  return fs::is_directory(path_, ignored);
}
size_t File::size() const {
  std::error_code error;
  auto bytes = fs::file_size(path_, error);
  return error ? 0 : size_t(bytes);
}
std::string File::name() const {
  auto end = path_.find_last_not_of('/') + 1;
  auto slash = path_.rfind('/', end ? end - 1 : 0);
  return path_.substr(slash + 1, end - slash - 1);
}
File File::parent() const { return File(fs::path(child("").path_).parent_path()); }
File File::child(const std::string& path) const {
  auto folder = path_;
  while (folder.size() > 1 && folder.ends_with('/')) folder.pop_back();
  return File(below(folder, path));
}
std::vector<File> File::list() const {
  std::vector<File> all;
  std::error_code error;
  for (fs::directory_iterator at(path_, error), end; !error && at != end; at.increment(error))
    if (auto path = at->path().string(); !path.ends_with(UNFINISHED)) all.push_back(File(std::move(path)));
  std::sort(all.begin(), all.end(), [](auto& a, auto& b) { return a.path_ < b.path_; });
  return all;
}
std::string File::relativeTo(const File& folder) const {
  auto base = folder.child("").path_;
  if (base != "/") base += '/';
  return path_.starts_with(base) ? path_.substr(base.size()) : "";
}

std::string File::read(size_t most) const {
  Descriptor file{open(path_.c_str(), O_RDONLY | O_CLOEXEC)};
  struct stat about;
  if (file.fd < 0 || fstat(file.fd, &about) < 0) fail(path_, errno);
  if (S_ISDIR(about.st_mode)) fail(path_, EISDIR);
  std::string bytes;
  // Continues to the actual end of the file, which may have grown since its size was read.
  for (size_t done = 0, room = size_t(about.st_size) + 1;; room = done + 65536) {
    bytes.resize(room = std::min(room, most));
    if (done == room) return bytes;
    while (done < room) {
      auto count = ::read(file.fd, bytes.data() + done, room - done);
      if (count < 0 && errno != EINTR) fail(path_, errno);
      if (count == 0) {
        bytes.resize(done);
        return bytes;
      }
      if (count > 0) done += size_t(count);
    }
  }
}

void File::write(const std::string& bytes) const {
  // The name contains the process id, so that two processes never write to the same file.
  File beside(path_ + "." + std::to_string(getpid()) + UNFINISHED);
  try {
    FileWriter(beside).add(bytes);
    beside.moveTo(*this);
  } catch (...) {
    unlink(beside.path_.c_str());
    throw;
  }
}

void File::moveTo(const File& other) const {
  other.parent().createFolder();
  Descriptor file{open(path_.c_str(), O_RDONLY | O_CLOEXEC)};
  // Written to the disk before it is renamed. Otherwise a power cut could leave an empty file.
  if (file.fd < 0 || fsync(file.fd) < 0 || rename(path_.c_str(), other.path_.c_str()) < 0) fail(other.path_, errno);
}

FileWriter::FileWriter(const File& file, bool append) : path_(file.systemPath()) {
  file.parent().createFolder();
  descriptor_ = open(path_.c_str(), O_WRONLY | O_CREAT | O_CLOEXEC | (append ? O_APPEND : O_TRUNC), 0666);
  if (descriptor_ < 0) fail(path_, errno);
}

FileWriter::~FileWriter() { close(descriptor_); }

void FileWriter::add(std::string_view bytes) {
  while (!bytes.empty()) {
    auto count = ::write(descriptor_, bytes.data(), bytes.size());
    if (count < 0 && errno != EINTR) fail(path_, errno);
    if (count > 0) bytes.remove_prefix(size_t(count));
  }
}

void File::createFolder() const {
  std::error_code error;
  fs::create_directories(path_, error);
  check(path_, error);
}

void File::remove() const {
  std::error_code error;
  auto count = fs::remove_all(path_, error);
  check(path_, error);
  if (!count) fail(path_, ENOENT);
}

void File::copyTo(const File& other) const {
  if (!isFolder()) return other.write(read());
  if (!other.relativeTo(*this).empty()) throw FileError(FileError::REFUSED, path_ + " can't be copied into itself");
  other.createFolder();
  for (auto& entry : list()) entry.copyTo(other.child(entry.name()));
}

void File::removeUnfinished() const {
  std::error_code error;
  for (fs::recursive_directory_iterator at(path_, error), end; !error && at != end; at.increment(error))
    if (at->path().string().ends_with(UNFINISHED)) unlink(at->path().c_str());
}

void File::setAside() const {
  for (int number = 1;; ++number) {
    File aside(path_ + ".damaged" + std::to_string(number));
    if (aside.exists()) continue;
    if (rename(path_.c_str(), aside.path_.c_str()) < 0) fail(path_, errno);
    return logLine(path_, "can't be read; what was there is kept in", aside.name());
  }
}
