#pragma once
// How enciphered texts and tables lie on disk and on the update server. The packer writes these forms, the loaders
// read them.
#include <optional>

#include "runtime/core/value.h"

class QELCryptor {
 public:
  // Where the file of a path lies: "codes/" and a digest. What begins with "storage:/" stays there.
  static std::string getHashSrc(const std::string& src);

  static std::string hideText(const std::string& text, const std::string& key);
  static std::optional<std::string> text(const std::string& hidden, const std::string& key);
  static std::string packTable(const Value& table);
  static Value jsonDecodeHandler(const std::string& bytes);  // of a packed table; none, and a log line, for others
};
