#pragma once
// A keeper whose servers answer over real HTTP, with the user interface up: for tests of what centres and screens send,
// and of what they make of the replies.
//
//   reply("stackService/stackOpen", R"({"stack": {"id": 7}})");
//   StackCenter::getIns()->addStack(…);
//   settle();
//   EXPECT_EQ(sent("stackService/stackOpen")["position"], 3);
#include "game/net/net_center.h"
#include "game/world.h"
#include "support/loopback_server.h"

class Online : public World {
 protected:
  Online();
  void SetUp() override;

  // What a path answers from now on. Without a resCode it is a success; other paths can't be reached.
  void reply(const std::string& path, const std::string& json);
  static void settle();                       // until all that was sent is answered
  std::vector<Value> bodies() const;          // of all requests so far, in their order
  Value sent(const std::string& path) const;  // the last body that a path got; none: nothing
  LoopbackServer server;
};

// Takes the place of any completion and keeps what it gets.
struct Heard {
  template <class... A>
  operator Callback<A...>() const {
    static const char key = 0;
    return Callback<A...>({&key, nullptr}, {}, [calls = calls](A... a) { calls->push_back(Value::List{Value(a)...}); });
  }
  Ref<Value::List> calls = std::make_shared<Value::List>();  // a list of arguments for each call
  std::string json() const { return Value(*calls).json(); }
};
