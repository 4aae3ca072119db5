#pragma once
// Reads the edition's settings and the resource configuration, before anything loads. From then on LoaderCenter knows
// what there is, enciphered files are found and read, and Saver has its site. False, and a line in the log, when the
// program's own files are damaged.
#include "runtime/core/value.h"

bool startResources(const Value& srcHack = {});  // resource ids → files that take the place of the configured ones

Value installedSettings();  // keys, tokens and addresses of this installation: content/settings.json
