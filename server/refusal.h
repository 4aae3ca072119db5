#pragma once
// Thrown by an operation to refuse the request. This is possible at any point, because all changes are rolled back. The
// player sees the message.
#include <stdexcept>

struct Refusal : std::runtime_error {
  static constexpr int PLAIN = 700;  // the game only shows the message; ReplyCode lists codes with further effects
  explicit Refusal(const char* message, int code = PLAIN) : std::runtime_error(message), code(code) {}
  int code;
};

inline void refuseFor(const char* why) {  // does nothing if `why` is null
  if (why) throw Refusal(why);
}
inline void require(bool isSo, const char* otherwise, int code = Refusal::PLAIN) {
  if (!isSo) throw Refusal(otherwise, code);
}
