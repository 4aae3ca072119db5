#pragma once
// Base of tests that send plain JSON over HTTP to the server, without the game's requests and centres.
#include "game/net/local_server.h"
#include "runtime/core/value.h"
#include "support/headless.h"

class Wire : public Headless {
 protected:
  void SetUp() override;

  std::string post(const std::string& path, const std::string& body);
  std::string bodyOf(const std::string& members);  // JSON members without braces; adds the token and a new reqid
  Value ask(const std::string& path, const std::string& members = {});
  Value grant(const std::string& path, const std::string& members = {});  // the same, but a refusal fails the test
  Value logIn(const std::string& account, const std::string& password = "secret");
  Value record() { return grant("masterService/masterQueryDetail"); }
  // Returns the id of the n-th monster or bag entry of a type, as text.
  std::string idOf(const char* collection, int type, int nth = 0);

  std::optional<LocalServer> server;
  std::string token;

 private:
  int requests_ = 0;
};
