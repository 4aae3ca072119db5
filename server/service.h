#pragma once
// Each file in services/ implements a service: one function per operation, and a table of their names at the end.
//
//   Value alchemyOpen(Keeper& keeper, const Request&) {
//     keeper.perform(nextStation());
//     return Value::object({{"alchemyStack", rowOf(addStation(keeper))}});
//   }
//   const Service alchemyStackService("alchemyStackService", {{"alchemyOpen", alchemyOpen}});
//
// The conditions, costs and effects of an operation are a rule that the game uses as well (game/rules/rule.h). The
// function adds what only the server does. It returns the members of the reply, or throws a Refusal (refusal.h).
#include <algorithm>

#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/table.h"
#include "server/house_rules.h"
#include "server/keeper.h"
#include "server/refusal.h"
#include "server/server_clock.h"

// A request to an operation. The functions that read its members refuse it if a value is missing or out of range.
// Numbers may be sent as texts.
struct Request {
  static constexpr auto MALFORMED = "请求有误。";

  Value body;
  Database& database;
  std::string address;  // the server's own URL
  bool development;
  int account = 0;  // the account that the token belongs to

  int number(const char* key, int least, int most) const { return number(body[key], least, most); }
  static int number(const Value& value, int least, int most);
  int64_t id(const char* key) const { return body[key].big(); }
  std::vector<int64_t> ids(const char* key) const { return ids(body[key]); }
  static std::vector<int64_t> ids(const Value& list);  // refuses duplicates
  // Refuses empty texts, and more than `longest` characters.
  std::string text(const char* key, size_t longest = 64) const;
  std::string name(const char* key) const;  // for keepers and monsters; checked by the game's rules
  template <class Row>
  const Row& row(const char* key, const Rows<Row>& table) const {
    auto row = table.find(body[key]);
    require(row, MALFORMED);
    return *row;
  }
};

struct Operation {
  enum Access {
    OPEN,       // without a login
    LOGGED_IN,  // with a valid token
    ENTRY,      // like LOGGED_IN, and the keeper is loaded again from the database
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
  static const Operation* find(const std::string& path);  // null if there is none
  static std::vector<std::string> paths();
};

// Implements an operation that only performs a rule and replies without data.
template <class R>
Value done(Keeper& keeper, const R& rule) {
  keeper.perform(rule);
  return {};
}

Value partOf(const Value& row, std::initializer_list<const char*> members);
