#pragma once
// Keeps the storage folder for this program alone: saves are read once and written whole, so two programs would
// overwrite each other's. The system frees the lock however the program ends.
#include "runtime/core/object.h"

class StorageLock : public Singleton {
 public:
  // Makes the folder, takes it, closes it to other users of the machine, clears away what killed programs have left
  // half written, and sees that the player may use what holds his keeper. Throws std::runtime_error with words for the
  // player.
  static void take(const std::string& folder);

  explicit StorageLock(int descriptor) : descriptor_(descriptor) {}
  ~StorageLock() override;

 private:
  int descriptor_;
};
