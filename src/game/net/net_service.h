#pragma once
// The base of the request classes, one a service. An operation is data: path, body, and the members of the reply that
// its caller gets, in the order and of the types of the completion's arguments:
//
//   void checkTi(const Callback<int, double>& done, const Refused& refused = {}) {
//     ask("masterService/masterCheckTiAdd", {}, done, refused, {"ti", seconds("timeTi")},
//         {.waiting = false, .quiet = true});
//   }
//
// A centre's action binds what it needs to a method of its own, which applies, charges, announces it and calls back,
// in this order. Nothing is changed before the reply, so a refusal has nothing to undo:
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
  using Reply = Callback<const Value&>;  // the whole, or the one part that the request names

 protected:
  using Body = std::initializer_list<std::pair<std::string, Value>>;

  struct Member {  // of the reply; "param.score" looks inside
    constexpr Member(const char* name = "", double unit = 1) : name(name), unit(unit) {}
    Value of(const Value& reply) const;
    const char* name;
    double unit;
  };
  static constexpr const char* REPLY = "";                          // the whole of it
  static Member seconds(const char* name) { return {name, 1000}; }  // a time that comes in milliseconds

  // The completion may take `const Value&`, `const Value::List&`, `const std::string&`, numbers, flags and records.
  template <class... A>
  static void ask(const std::string& path, Body body, const Callback<A...>& done, const Refused& refused = {},
                  const std::array<Member, sizeof...(A)>& members = {}, const Route& route = {}) {
    auto unpack = [done, members](const Value& reply) {
      [&]<size_t... I>(std::index_sequence<I...>) { done(as<std::decay_t<A>>(members[I].of(reply))...); }
      (std::index_sequence_for<A...>{});
    };
    NetCenter::getIns()->send(path, Value::object(body), unpack, route, refused);
  }
  // For what needs no answer: the reply isn't even read.
  static void tell(const std::string& path, Body body, const Route& route = {});

  // Whether a count may be sent. One out of range is no slip of a player: the dialog that this shows ends the game.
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
