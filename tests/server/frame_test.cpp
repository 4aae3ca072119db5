// What holds for every operation: logins, repeated requests, transactions, the death of the process.
#include "runtime/system/file.h"
#include "server/store/database.h"
#include "wire.h"

using Frame = Wire;

TEST_F(Frame, AnAccountIsMadeAtItsFirstLoginAndKeepsNoSecretInTheClear) {
  EXPECT_TRUE(logIn("o'hara; --", "open sesame")["masterInfos"].list().empty());
  EXPECT_EQ(ask("masterService/masterQueryDetail")["resCode"].whole(), 700);
  grant("userServerService/createMaster", R"("roleName":"阿花","serverId":1,"avatar":2)");
  grant("userServerService/userCertification", R"("userName":"张三","idCard":"110101199003074477")");
  auto earlier = token;

  EXPECT_EQ(logIn("o'hara; --", "open barley")["resCode"].whole(), 1);
  EXPECT_EQ(ask("userInfoService/userRegister", R"("userName":"o'hara; --","passWord":"x")")["resCode"].whole(), 1);
  EXPECT_EQ(logIn("o'hara; --", "open sesame")["masterInfos"][0]["masterName"].text(), "阿花");
  for (auto& file : File::resolve("storage:/server").list())
    for (std::string secret : {"open sesame", "19900307", token.c_str()})
      EXPECT_EQ(file.read().find(secret), std::string::npos) << secret;

  logIn("other");
  EXPECT_EQ(ask("userServerService/createMaster", R"("roleName":"阿花","serverId":1,"avatar":1)")["resCode"].whole(),
            1);
  for (std::string wrong : {earlier.c_str(), "", "guess"}) {
    token = wrong;
    EXPECT_EQ(ask("masterService/masterQueryDetail")["resCode"].whole(), 408);
  }
}

TEST_F(Frame, ReadyKeepersExistOnlyInDevelopment) {
  logIn("rich");
  server.emplace(LocalServer::Options{});
  EXPECT_EQ(logIn("rich")["resCode"].whole(), 1);
  EXPECT_TRUE(logIn("evening")["masterInfos"].list().empty());
}

TEST_F(Frame, ARepeatedRequestIsAnsweredAgainAndDoneOnceEvenAfterAKill) {
  logIn("evening");
  int money = record()["master"]["money"].whole();
  auto draw = bodyOf(R"("id":"sc_city1","num":3,"voucherNum":0)");
  auto reply = post("gachaService/gachaGetEggs", draw);
  auto after = record().json();
  server->restart();
  EXPECT_EQ(post("gachaService/gachaGetEggs", draw), reply);
  EXPECT_EQ(record().json(), after);
  EXPECT_EQ(record()["master"]["money"].whole(), money - 360);
}

TEST_F(Frame, ADamagedWorldIsSetAsideForItsCopy) {
  auto world = File::resolve("storage:/server/world.sqlite");
  int damaged = 0;
  logIn("rich");
  for (auto spoil : std::initializer_list<void (*)(std::string&)>{
           [](auto& bytes) { bytes.clear(); }, [](auto& bytes) { bytes.resize(bytes.size() / 2); },
           [](auto& bytes) { bytes.replace(0, 4096, 4096, 0); },
           [](auto& bytes) {
             for (size_t at = 0; (at = bytes.find("\"roleName\"", at)) != bytes.npos;) bytes[at] = 'x';
           }}) {
    SCOPED_TRACE(++damaged);
    server->advance(3600);
    auto kept = record()["items"].json();
    grant("itemService/itemSell", R"("num":1,"itemId":)" + idOf("items", 20001));
    server->kill();
    Database(world.systemPath(), false);  // takes its log into the file
    auto bytes = world.read();
    spoil(bytes);
    world.write(bytes);
    logIn("rich");
    EXPECT_EQ(record()["items"].json(), kept);
    EXPECT_TRUE(File::at(world.systemPath() + ".damaged" + std::to_string(damaged)).exists());
  }
}

TEST_F(Frame, WhatIsNoRequestIsRefused) {
  logIn("new");
  for (std::string body : {"{", "{}x", R"({"token":[]})"})
    EXPECT_NE(Value::parse(post("mailService/mailQuery", body))["resCode"].whole(), 0) << body;
  EXPECT_NE(post("mailService/mailQuery", "not sealed by us"), "");
  EXPECT_EQ(ask("mailService/none")["resCode"].whole(), 700);
  // longer than a form may be
  grant("archiveInfoService/saveInfo", R"("typeId":"brickGame","data":")" + std::string(50'000, 'x') + '"');
  EXPECT_EQ(grant("archiveInfoService/getArchiveInfo", R"("typeId":"brickGame")")["archiveInfo"]["data"].text().size(),
            50'000u);
}
