#pragma once
// The encryption of requests and replies, shared by game and server. With the same key, the same text always has the
// same encrypted form.
#include <optional>
#include <string>

class Value;

namespace Envelope {
// Returns the key from the table game_setting. If the table contains none, returns `netKey` from `settings`, which is
// the installation's settings.json.
std::string keyOf(const Value& settings);

std::string seal(const std::string& text, const std::string& key);  // Base64, so the result never begins with "{"
// Returns nothing if the text was changed in transit or encrypted with another key.
std::optional<std::string> open(const std::string& sealed, const std::string& key);
}  // namespace Envelope
