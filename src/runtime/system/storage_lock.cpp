#include "runtime/system/storage_lock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstring>
#include <filesystem>

#include "runtime/system/file.h"

void StorageLock::take(const std::string& folder) {
  removeIns<StorageLock>();
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  bool writable = access(folder.c_str(), W_OK | X_OK) == 0;
  int descriptor = writable ? open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC) : -1;
  if (descriptor < 0)
    throw std::runtime_error("The game can't write to the folder for its saves" +
                             (folder.empty() ? "" : ", " + folder) +
                             ". Please see that your home folder can be written to and that the disk isn't full.");
  make<StorageLock>(descriptor);
  fchmod(descriptor, S_IRWXU);  // it holds the account
  if (flock(descriptor, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
    throw std::runtime_error("The game is running already. Please close it before you start it again.");
  File::at(folder).removeUnfinished();
}

StorageLock::~StorageLock() { close(descriptor_); }
