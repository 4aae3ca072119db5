#pragma once
// The expansion file: an archive in which an Android store delivers the content of a small package. Each version of it
// is unpacked into the storage once.
#include "runtime/system/file.h"

namespace ExpansionFile {
bool offered();  // true if this edition's publisher delivers an expansion file
File archive();
std::string lockName();  // name of a file in the storage that exists once everything is unpacked
void unpack();           // throws FileError if it can't write, and std::runtime_error if the archive is damaged
}  // namespace ExpansionFile
