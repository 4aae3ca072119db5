/*
 * Sends JSON requests to a LocalServer and parses its replies. SetUp starts a new server for each
 * test. logIn keeps the token from the reply, and bodyOf puts it into every later request, so log
 * in before asking for anything that belongs to a player.
 */
#include "wire.h"

#include <unistd.h>

#include "runtime/system/http.h"

void Wire::SetUp() { server.emplace(LocalServer::Options{.development = true, .steppedClock = true}); }

std::string Wire::post(const std::string& path, const std::string& body) {
  auto loader = make<HttpLoader>();
  loader->load({.url = server->address() + path,
                .method = "POST",
                .body = body,
                .contentType = "application/x-www-form-urlencoded"});
  // Gives up after 50,000 rounds of 200 µs, about 10 seconds of sleep; the caller then gets
  // whatever the loader holds.
  for (int tries = 0; tries < 50'000 && loader->loading(); ++tries) {
    Loop::step(0);  // simulated time is paused, so that slow machines get the same results
    usleep(200);
  }
  return loader->data();
}

std::string Wire::bodyOf(const std::string& members) {
  // Without members the comma must go too, or the JSON would be invalid.
  return "{" + members + (members.empty() ? "" : ",") + R"("token":")" + token + R"(","reqid":)" +
         std::to_string(requests_++) + "}";
}

Value Wire::ask(const std::string& path, const std::string& members) {
  return Value::parse(post(path, bodyOf(members)));
}

Value Wire::grant(const std::string& path, const std::string& members) {
  auto reply = ask(path, members);
  EXPECT_EQ(reply["resCode"].text(), "0") << path << " " << members << ": " << reply["resMsg"].text();
  return reply;
}

Value Wire::logIn(const std::string& account, const std::string& password) {
  auto reply = ask("userServerService/loginUser", R"("loginType":"dev","sdkUid":)" + Value(account).json() +
                                                      R"(,"password":)" + Value(password).json());
  token = reply["playerInfo"]["token"].text();
  return reply;
}

std::string Wire::idOf(const char* collection, int type, int nth) {
  // nth counts down only on rows of the right type, because && stops at a mismatch.
  for (auto& row : record()[collection].list())
    if (row["typeId"].whole() == type && nth-- == 0) return row["id"].text();
  ADD_FAILURE() << "The keeper has no " << type;
  return "0";
}
