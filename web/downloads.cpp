/*
 * Looks up the file's path in the page's own record of downloads.
 */
#include <emscripten.h>

#include "runtime/system/file.h"

bool File::downloaded() const {
  return EM_ASM_INT({ return Module.downloads.has(UTF8ToString($0)); }, path_.c_str());
}
