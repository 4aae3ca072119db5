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
constexpr const char* UNFINISHED = ".~new";  // behind the names of files that are being written

std::map<std::string, std::string>& roots() {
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

// Joins outside text to a folder, step by step; ".." may go back only over steps of its own.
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
  ~Descriptor() { close(); }
  int close() { return fd < 0 ? 0 : ::close(std::exchange(fd, -1)); }
};

void writeAll(int fd, const std::string& bytes, const std::string& path) {
  for (size_t done = 0; done < bytes.size();) {
    auto count = ::write(fd, bytes.data() + done, bytes.size() - done);
    if (count < 0 && errno != EINTR) fail(path, errno);
    if (count > 0) done += size_t(count);
  }
}
}  // namespace

void File::root(const std::string& scheme, const std::string& systemFolder) {
  roots()[scheme] = fs::absolute(systemFolder).lexically_normal();
}

File File::resolve(const std::string& path) {
  auto colon = path.find(":/");
  bool plain = colon == std::string::npos || path.find_first_of("/\\") < colon;
  auto scheme = plain ? "app" : path.substr(0, colon);
  auto root = roots().find(scheme);
  if (root == roots().end()) throw FileError(FileError::REFUSED, "No folder is known as " + scheme + ":/");
  return File(below(root->second, plain ? path : path.substr(colon + 2)));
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

std::string File::read() const {
  Descriptor file{open(path_.c_str(), O_RDONLY | O_CLOEXEC)};
  struct stat about;
  if (file.fd < 0 || fstat(file.fd, &about) < 0) fail(path_, errno);
  if (S_ISDIR(about.st_mode)) fail(path_, EISDIR);
  std::string bytes;
  for (size_t done = 0, room = size_t(about.st_size) + 1;; room = done + 65536) {  // it may have grown
    bytes.resize(room);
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
  parent().createFolder();
  // Of its own for each process, so that two of them never write into the same one.
  auto beside = path_ + "." + std::to_string(getpid()) + UNFINISHED;
  try {
    Descriptor file{open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0666)};
    if (file.fd < 0) fail(path_, errno);
    writeAll(file.fd, bytes, path_);
    // On the disk before the name moves: a power cut would leave an empty file otherwise.
    if (fsync(file.fd) < 0 || file.close() < 0 || rename(beside.c_str(), path_.c_str()) < 0) fail(path_, errno);
  } catch (...) {
    unlink(beside.c_str());
    throw;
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
