#pragma once
// How enciphered texts and tables lie on disk and on the update server. The packer writes these forms, the loaders
// read them.
#include <optional>

#include "runtime/core/value.h"

namespace StoredForm {
// Where the file of a path lies: "codes/" and a digest. What begins with "storage:/" stays there.
std::string path(const std::string& src);

std::string hideText(const std::string& text, const std::string& key);
std::optional<std::string> text(const std::string& hidden, const std::string& key);
std::string packTable(const Value& table);
Value table(const std::string& bytes);  // none, and a log line, for anything else
}  // namespace StoredForm
