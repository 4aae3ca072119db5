#include "runtime/system/file.h"

bool File::downloaded() const { return true; }  // the files are installed
