#pragma once
// The encrypted form of texts and tables, on disk and on the update server. The packer writes it, and the loaders read
// it.
#include <optional>

#include "runtime/core/value.h"

class QELCryptor {
 public:
  // Returns where the file of a path is stored: "codes/" and a digest, after "storage:/" if the path begins with that.
  static std::string getHashSrc(const std::string& src);

  static std::string hideText(const std::string& text, const std::string& key);
  static std::optional<std::string> text(const std::string& hidden, const std::string& key);
  static std::string packTable(const Value& table);
  // Decodes a packed table; returns null and logs an error for other data.
  static Value jsonDecodeHandler(const std::string& bytes);
};
