#pragma once
// The base of the request classes; there is one for each service. An operation consists of a path, a body, and the
// members of the reply that the completion gets as arguments, in the same order and with matching types:
//
//   void checkTi(const Callback<int, double>& done, const Refused& refused = {}) {
//     request("masterService/masterCheckTiAdd", {}, done, refused, {"ti", seconds("timeTi")},
//         {.waiting = false, .quiet = true});
//   }
//
// A centre passes one of its own methods as the completion. That method applies the reply, charges the price, announces
// the change and calls back, in this order. Nothing changes before the reply, so there is nothing to undo after a
// refusal:
//
//   void RoomCenter::buyRoom(const Callback<>& done, const Refused& refused) {
//     NetRoom::getIns()->createRoom(RoomOpenType::MONEY, on<&RoomCenter::bought>(this, Currency::MONEY, done),
//                                   refused);
//   }
//   void RoomCenter::bought(Currency currency, const Callback<>& done, const Value& row) { … }
#include <array>

#include "game/model/server_record.h"
#include "game/net/net_center.h"

class NetService : public Singleton {
 public:
  using Reply = Callback<const Value&>;  // argument: the whole reply, or the single part that the request names

 protected:
  using Body = std::initializer_list<std::pair<std::string, Value>>;

  struct Member {  // a member of the reply; "param.score" is inside "param"
    constexpr Member(const char* name = "", double unit = 1) : name(name), unit(unit) {}
    Value of(const Value& reply) const;
    const char* name;
    double unit;
  };
  static constexpr const char* REPLY = "";                          // the whole reply
  static Member seconds(const char* name) { return {name, 1000}; }  // for times that the server sends in milliseconds

  // The completion can take `const Value&`, `const Value::List&`, `const std::string&`, numbers, bools and records.
  template <class... A>
  static void request(const std::string& path, Body body, const Callback<A...>& done, const Refused& refused = {},
                      const std::array<Member, sizeof...(A)>& members = {}, const Route& route = {}) {
    auto unpack = [done, members](const Value& reply) {
      [&]<size_t... I>(std::index_sequence<I...>) { done(as<std::decay_t<A>>(members[I].of(reply))...); }
      (std::index_sequence_for<A...>{});
    };
    NetCenter::getIns()->send(path, Value::object(body), unpack, route, refused);
  }
  // For requests whose reply isn't needed or read.
  static void notify(const std::string& path, Body body, const Route& route = {});

  // Returns true if `count` is within its limits. Otherwise shows a dialog that ends the game, because the screens
  // don't allow such counts.
  static bool countIn(int count, int least, int most, bool translate = true);

 private:
  template <class T>
  static T as(const Value& value) {
    if constexpr (std::same_as<T, Value::List>)
      return value.list();
    else if constexpr (requires { typename T::element_type; })
      return ofRow<typename T::element_type>(value);
    else
      return readPlain<T>(value, {});
  }
};
