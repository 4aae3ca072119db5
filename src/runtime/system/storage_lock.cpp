#include "runtime/system/storage_lock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstring>
#include <filesystem>

#include "runtime/core/log.h"
#include "runtime/system/file.h"

namespace {
bool refuses(const File& file, int use) { return access(file.systemPath().c_str(), use) != 0 && errno != ENOENT; }

// Replaces the file by a copy, which belongs to the player. Symbolic links aren't replaced: the database's log is
// beside their target, and would be lost.
void replaceByCopy(const File& file) try {
  if (!std::filesystem::is_symlink(file.systemPath())) file.copyTo(file);
} catch (const FileError& error) {
  logLine("【storage】", error.what());
}

// If the game was started as root, or if root has restored a backup, the player may have no access to the keeper's
// files. A game that can't read them would treat the player as a new one. Only files that the game uses are checked:
// updates may belong to a publisher, and other files to anybody.
void checkAccess(const File& storage) {
  auto need = [&](const File& file, int use) {
    if (refuses(file, use))
      throw StorageError(StorageError::NO_ACCESS, file.systemPath(),
                         "The game may not use " + file.systemPath() + ". Please make all in " + storage.systemPath() +
                             " your own again.");
  };
  auto server = storage.child("server"), store = storage.child("store");
  for (auto& folder : {server, store}) need(folder, R_OK | W_OK | X_OK);
  // The account file and the stores needn't be writable, because they are replaced when they are written.
  need(server.child("account"), R_OK);
  for (auto& file : store.list())
    if (file.name().ends_with(".store") && !file.isFolder()) need(file, R_OK);
  for (auto name : {"world.sqlite", "world.sqlite-wal"}) {
    auto file = server.child(name);
    need(file, R_OK);
    if (refuses(file, W_OK)) replaceByCopy(file);
    need(file, W_OK);
  }
  if (auto copy = server.child("copy.sqlite"); refuses(copy, W_OK))
    replaceByCopy(copy);  // no further check, because the next backup of the database replaces this one
}
}  // namespace

void StorageLock::take(const std::string& folder) {
  removeIns<StorageLock>();
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  bool writable = access(folder.c_str(), W_OK | X_OK) == 0;
  int descriptor = writable ? open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC) : -1;
  if (descriptor < 0)
    throw StorageError(StorageError::NOT_WRITABLE, folder,
                       "The game can't write to the folder for its saves, " + folder +
                           ". Please see that your home folder can be written to and that the disk isn't full.");
  make<StorageLock>(descriptor);
  fchmod(descriptor, S_IRWXU);  // closed to other users, because it contains the account
  if (flock(descriptor, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
    throw StorageError(StorageError::IN_USE, folder,
                       "The game is running already. Please close it before you start it again.");
  File::at(folder).removeUnfinished();
  checkAccess(File::at(folder).child(""));
}

StorageLock::~StorageLock() { close(descriptor_); }
