#pragma once
// The archive in which an Android store delivers the content of a small package. It is unpacked into the storage once
// for each of its versions.
#include "runtime/system/file.h"

namespace ExpansionFile {
bool offered();  // the edition's publisher makes one available
File archive();
std::string lockName();  // in the storage; there when all is unpacked
void unpack();           // throws FileError where it can't write, else std::runtime_error
}  // namespace ExpansionFile
