/*
 * Converts texts and tables to their stored form and back, and derives the stored path of a file.
 * Each reading method undoes the steps of its writing counterpart in reverse order.
 */
#include "ui/resources/qel_cryptor.h"

#include "framework/data/base64.h"
#include "runtime/core/codec.h"
#include "runtime/core/log.h"

std::string QELCryptor::getHashSrc(const std::string& src) {
  const std::string storage = "storage:/";
  // The prefix stays outside the digest, so "storage:/a.png" and "a.png" share the same "codes/"
  // name.
  auto from = src.starts_with(storage) ? storage.size() : 0;
  return src.substr(0, from) + "codes/" + md5(src.substr(from));
}

std::string QELCryptor::hideText(const std::string& text, const std::string& key) {
  // Compression has to come first, because enciphered bytes hardly shrink.
  return Base64::Encode(encipher(deflate(text), key));
}
std::optional<std::string> QELCryptor::text(const std::string& hidden, const std::string& key) {
  auto packed = decipher(Base64::Decode(hidden), key);
  return packed ? inflate(*packed) : std::nullopt;
}

std::string QELCryptor::packTable(const Value& table) { return deflate(serialise(table, true)); }
Value QELCryptor::jsonDecodeHandler(const std::string& bytes) {
  auto form = inflate(bytes);
  auto value = form ? deserialise(*form) : std::nullopt;
  if (!value) logLine("【tables】 a stored table can't be read");
  return value.value_or(Value());
}
