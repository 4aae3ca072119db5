#pragma once
// Accounts, their one login each, and the replies kept for it. Secrets and tokens are stored as digests only. Where an
// id is returned, 0 means none.
#include <optional>

#include "server/store/database.h"

class Accounts {
 public:
  explicit Accounts(Database& database) : database_(database) {}

  int named(const std::string& name) const;
  int add(const std::string& name, const std::optional<std::string>& secret);  // without one, no secret fits
  bool fits(int account, const std::string& secret) const;                     // slow on purpose

  std::string logIn(int account);  // a new token; the earlier one and its replies are void
  int ofToken(const std::string& token) const;
  int keeperOf(int account) const;

  std::optional<std::string> keptReply(int account, const std::string& request) const;
  void keepReply(int account, const std::string& request, const std::string& reply);

 private:
  Database& database_;
};
