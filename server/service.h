#pragma once
// A service is a file of services/: its operations, one function each, and a table of their names at the end.
//
//   Value alchemyOpen(Keeper& keeper, const Request&) {
//     keeper.perform(nextStation());
//     return Value::object({{"alchemyStack", rowOf(addStation(keeper))}});
//   }
//   const Service alchemyStackService("alchemyStackService", {{"alchemyOpen", alchemyOpen}});
//
// What it needs, costs and does is a rule of the game (game/rules/rule.h); here stands what only the server knows. It
// returns the members of the reply; to refuse, it throws (refusal.h).
#include <algorithm>

#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/table.h"
#include "server/house_rules.h"
#include "server/keeper.h"
#include "server/refusal.h"
#include "server/server_clock.h"

// The readers refuse what is missing or out of range. Numbers may come as texts.
struct Request {
  static constexpr auto MALFORMED = "请求有误。";

  Value body;
  Database& database;
  std::string address;  // the server's own
  bool development;
  int account = 0;  // whose token it bears

  int number(const char* key, int least, int most) const { return number(body[key], least, most); }
  static int number(const Value& value, int least, int most);
  int64_t id(const char* key) const { return body[key].big(); }
  std::vector<int64_t> ids(const char* key) const { return ids(body[key]); }
  static std::vector<int64_t> ids(const Value& list);            // none twice
  std::string text(const char* key, size_t longest = 64) const;  // in characters; not empty
  std::string name(const char* key) const;                       // of a keeper or monster: by the game's rules
  template <class Row>
  const Row& row(const char* key, const Rows<Row>& table) const {
    auto row = table.find(body[key]);
    require(row, MALFORMED);
    return *row;
  }
};

struct Operation {
  enum Access {
    OPEN,       // before the login
    LOGGED_IN,  // with a valid token
    ENTRY,      // and the keeper is read anew from the database
  };
  Operation(const char* name, Value (*run)(Keeper&, const Request&), Access access = LOGGED_IN)
      : name(name), ofKeeper(run), access(access) {}
  Operation(const char* name, Value (*run)(const Request&), Access access = LOGGED_IN)
      : name(name), ofAccount(run), access(access) {}

  const char* name;
  Value (*ofKeeper)(Keeper&, const Request&) = nullptr;
  Value (*ofAccount)(const Request&) = nullptr;
  Access access;
};

struct Service {
  Service(const std::string& name, std::initializer_list<Operation> operations);
  static const Operation* find(const std::string& path);  // null when there is none
  static std::vector<std::string> paths();
};

// For an operation that is just a rule, and whose reply just says that it was done.
template <class R>
Value done(Keeper& keeper, const R& rule) {
  keeper.perform(rule);
  return {};
}

Value partOf(const Value& row, std::initializer_list<const char*> members);
