#pragma once
// Reads the edition's settings and the resource configuration. Must be called before anything loads: LoaderCenter gets
// its lists here, encrypted files can be read from now on, and Saver gets its site. Returns false and logs an error if
// the program's own files are damaged.
#include "runtime/core/value.h"

bool startResources(const Value& srcHack = {});  // `srcHack` maps resource ids to replacement files

Value installedSettings();  // keys, tokens and addresses of this installation: content/settings.json
