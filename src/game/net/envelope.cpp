/*
 * Encrypts text into Base64 and back, with the key that keyOf() takes from the table first and
 * from the settings otherwise.
 */
#include "game/net/envelope.h"

#include "game/tables/table.h"
#include "runtime/core/codec.h"

std::string Envelope::keyOf(const Value& settings) {
  auto& own = Table::game_setting.xyz1;
  return own.empty() ? settings["netKey"].text() : own;
}

std::string Envelope::seal(const std::string& text, const std::string& key) { return base64(encipher(text, key)); }

std::optional<std::string> Envelope::open(const std::string& sealed, const std::string& key) {
  auto bytes = fromBase64(sealed);
  // Text that can't be decoded gives nothing, just like a failed decipher().
  return bytes ? decipher(*bytes, key) : std::nullopt;
}
