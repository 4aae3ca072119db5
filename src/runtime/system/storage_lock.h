#pragma once
// Reserves the storage folder for this program. Saves are read once and written as a whole, so two programs would
// overwrite each other's. The system releases the lock however the program ends.
#include "runtime/core/object.h"

class StorageLock : public Singleton {
 public:
  // Creates and locks the folder, and closes it to other users of the machine. Removes files that killed programs have
  // left half written, and checks that the player has access to the keeper's files. Throws std::runtime_error with a
  // message for the player.
  static void take(const std::string& folder);

  explicit StorageLock(int descriptor) : descriptor_(descriptor) {}
  ~StorageLock() override;

 private:
  int descriptor_;
};
