#pragma once
// The base of the request classes, one for each service of the servers. They hold no game state: an operation puts its
// arguments into a body and hands the fields of the reply to its completion. Each call keeps its own completion, so a
// second call before the first reply doesn't disturb it.
//
// A refused reply never reaches the completion: the player reads why, and `onFail` opens again what the caller had
// locked. Operations without an `onFail` give their caller the reply with its code instead.
#include "game/net/net_center.h"

using Ids = std::vector<int64_t>;

class NetRequests : public Singleton {
 protected:
  struct Body {
    Body(std::initializer_list<std::pair<std::string, Value>> rows = {}) : value(Value::object(rows)) {}
    Body& add(const char* key, const Value& given) {  // only when there is something
      if (!given.none()) (*value.map())[key] = given;
      return *this;
    }
    Value value;
  };
  struct Answer {
    OnReply read;         // empty: the reply isn't read
    bool wanted = false;  // somebody gets something from it
  };
  class Field {  // "reward", or "dailyGift.dailyGiftLevel" for one inside another
   public:
    Field(const char* name, double per = 1) : name_(name), per_(per) {}
    Value in(const Value& reply) const;

   private:
    const char* name_;
    double per_;
  };
  static Field seconds(const char* name) { return {name, 1000}; }  // the server sends milliseconds

  // What the completion gets: one argument for each field of the reply, in this order. Without fields, the whole reply.
  template <class... A, class... F>
  static Answer give(const Callback<A...>& onComplete, const F&... fields) {
    auto read = [onComplete, ... fields = Field(fields)](const Value& re) {
      if constexpr (sizeof...(F) == 0 && sizeof...(A) == 1)
        onComplete(re);
      else
        onComplete(as<A>(fields.in(re))...);
    };
    return with(std::move(read), bool(onComplete));
  }
  // For replies that take more than that.
  static Answer with(std::function<void(const Value&)> read, bool wanted = true) {
    return {OnReply({&KEY, nullptr}, {}, std::move(read)), wanted};
  }

  static void post(const char* path, const Body& body, const Answer& answer, const OnFail& onFail = {},
                   NetCenter::Options options = {});

  // Whether the game can have asked for this many. If not, it says so and closes: nothing may be sent.
  static bool allowed(double count, int least, int most, bool translated = true);

  static NetCenter::Options payServer();  // options of all its requests
  static Value tjChannel();               // the statistics' channel, or none
  static Value list(const Ids& ids) { return Value::List(ids.begin(), ids.end()); }

 private:
  static inline const char KEY = 0;
  template <class A>
  static decltype(auto) as(const Value& value) {
    using Type = std::remove_cvref_t<A>;
    if constexpr (std::same_as<Type, Value>)
      return (value);
    else if constexpr (std::same_as<Type, Value::List>)
      return value.list();
    else if constexpr (std::same_as<Type, std::string>)
      return value.text();
    else if constexpr (std::same_as<Type, bool>)
      return value.flag();
    else if constexpr (std::same_as<Type, int>)
      return value.whole();
    else
      return value.num();
  }
};

template <class T>
class NetService : public NetRequests {
 public:
  static Ref<T> getIns() { return getInstanceOrCreate<T>(); }
};
