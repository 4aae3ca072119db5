#pragma once
// Archives for those who read them.
#include "runtime/core/zip.h"

std::string writeZip(const std::vector<ZipEntry>& entries);
