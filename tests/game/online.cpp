/*
 * Brings up the user interface and points the server addresses at the fixture's own server;
 * replies are encrypted before they go out, and request bodies are turned back into values for the
 * checks.
 */
#include "game/online.h"

#include "game/centers/account_center.h"
#include "runtime/art.h"
#include "ui/start_up.h"

Online::Online() {
  startUserInterface({});
  for (std::string package : {"baseui", "clips"}) Art::loadFolder(package, "content/art/" + package);
  NetCenter::netkey = "key of the tests";
  NetCenter::CENTER_SERVER = NetCenter::SERVER = NetCenter::PAY_SERVER = server.url("/");
}

void Online::SetUp() {
  World::SetUp();
  AccountCenter::getIns()->userToken = "s3cret";
}

void Online::reply(const std::string& path, const std::string& json) {
  server.on("/" + path, {NetCenter::encrypto(json)});
}

void Online::settle() {
  EXPECT_TRUE(waitUntil([] { return !NetCenter::getIns()->busy(); })) << Tour::tree();
}

std::vector<Value> Online::bodies() const {
  // A body that doesn't begin with a brace isn't plain JSON and is decrypted first.
  std::vector<Value> all;
  for (auto& request : server.requests())
    all.push_back(Value::parse(request.body.starts_with('{') ? request.body : *NetCenter::decrypto(request.body)));
  return all;
}

Value Online::sent(const std::string& path) const {
  auto requests = server.requests();
  // Counts down from the end, since the latest request for a path is wanted.
  for (size_t i = requests.size(); i-- > 0;)
    if (requests[i].path == "/" + path) return bodies()[i];
  return {};
}
