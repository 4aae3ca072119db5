/*
 * Opening only writes to the log; the callback is never called.
 */
#include "runtime/system/file_dialog.h"

#include "runtime/core/log.h"

void FileDialog::open(const Callback<const std::vector<File>&>&) const {
  logLine("【FileDialog】 a page has no files");
}
