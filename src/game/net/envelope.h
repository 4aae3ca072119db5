#pragma once
// The cipher of requests and replies, which the game and its server share. Equal texts give equal cipher texts.
#include <optional>
#include <string>

class Value;

namespace Envelope {
// `netKey` of the installation's settings.json, unless the loaded game settings name another.
std::string keyOf(const Value& settings);

std::string seal(const std::string& text, const std::string& key);  // Base64, so it never begins with "{"
// None for what was changed on the way, or sealed under another key.
std::optional<std::string> open(const std::string& sealed, const std::string& key);
}  // namespace Envelope
