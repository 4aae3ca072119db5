#pragma once
// Accounts, their logins, and the stored replies of each login. An account has only one login at a time. Secrets and
// tokens are stored only as hashes. Functions that return an id return 0 if there is none.
#include <optional>

#include "server/store/database.h"

class Accounts {
 public:
  explicit Accounts(Database& database) : database_(database) {}

  int named(const std::string& name) const;
  // If `secret` is null, secretMatches() is always false for the account.
  int add(const std::string& name, const std::optional<std::string>& secret);
  bool secretMatches(int account, const std::string& secret) const;  // slow on purpose, against guessing

  std::string logIn(int account);  // returns a new token; the previous token and its stored replies become invalid
  int ofToken(const std::string& token) const;
  int keeperOf(int account) const;

  std::optional<std::string> storedReply(int account, const std::string& request) const;
  void storeReply(int account, const std::string& request, const std::string& reply);

 private:
  Database& database_;
};
