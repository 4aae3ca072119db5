#pragma once
// Codes of refusals that the game handles itself. For all others, it shows the server's message.
struct ReplyCode {
  static constexpr int WRONG_PASSWORD = 1;
  static constexpr int TAKEN = 1;  // the name of a new account or keeper is taken
  static constexpr int ARENA_CLOSED = 100;
  static constexpr int LOGIN_EXPIRED = 408;
  static constexpr int NEXT_NAME_TAKEN = 801;  // the new name of an existing keeper is taken
  static constexpr int CLAIM_REFUSED = 990, NOT_PAID_YET = 995;
  static constexpr int ENTRY_REFUSED = 994, SERVER_BUSY = 990;
};
