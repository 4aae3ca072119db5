#pragma once
// How an operation says no, at any point: nothing of what it has done so far stays. The player reads the message.
#include <stdexcept>

struct Refusal : std::runtime_error {
  static constexpr int PLAIN = 700;  // the game has no answer of its own to it, as it has to a ReplyCode
  explicit Refusal(const char* message, int code = PLAIN) : std::runtime_error(message), code(code) {}
  int code;
};

inline void refuseFor(const char* why) {  // null: nothing is refused
  if (why) throw Refusal(why);
}
inline void require(bool isSo, const char* otherwise, int code = Refusal::PLAIN) {
  if (!isSo) throw Refusal(otherwise, code);
}
