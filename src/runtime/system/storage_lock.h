#pragma once
// Reserves the storage folder for this program. Saves are read once and written as a whole, so two programs would
// overwrite each other's. The system releases the lock however the program ends.
#include <stdexcept>

#include "runtime/core/object.h"

// Why the storage can't be used. what() explains it in English, for terminals.
struct StorageError : std::runtime_error {
  enum Reason { IN_USE, NOT_WRITABLE, NO_ACCESS } reason;
  std::string path;  // the folder or file that can't be used
  StorageError(Reason reason, std::string path, const std::string& text)
      : std::runtime_error(text), reason(reason), path(std::move(path)) {}
};

class StorageLock : public Singleton {
 public:
  // Creates and locks the folder, and closes it to other users of the machine. Removes files that killed programs have
  // left half written, and checks that the player has access to the keeper's files. Throws a StorageError.
  static void take(const std::string& folder);

  explicit StorageLock(int descriptor) : descriptor_(descriptor) {}
  ~StorageLock() override;

 private:
  int descriptor_;
};
