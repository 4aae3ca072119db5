// What applies to all operations: logins, repeated requests, transactions, and a server that is killed.
#include <sys/resource.h>

#include <csignal>

#include "game/tables/table_source.h"
#include "launcher/qel_update_center.h"
#include "launcher/update_list.h"
#include "runtime/system/file.h"
#include "runtime/time/date.h"
#include "server/store/database.h"
#include "server/store/database_file.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/texts/paster.h"
#include "wire.h"

using Frame = Wire;

// The quote and the dashes in the name have a meaning in SQL. The logins below work only if the
// name is stored and compared as plain text.
TEST_F(Frame, FirstLoginCreatesAnAccountWithoutReadableSecrets) {
  EXPECT_TRUE(logIn("o'hara; --", "open sesame")["masterInfos"].list().empty());
  // The account has no keeper yet, so queries about one are answered with 700 until createMaster
  // has run.
  EXPECT_EQ(ask("masterService/masterQueryDetail")["resCode"].whole(), 700);
  grant("userServerService/createMaster", R"("roleName":"阿花","serverId":1,"avatar":2)");
  grant("userServerService/userCertification", R"("userName":"张三","idCard":"110101199003074477")");
  // The next successful login issues a new token. This one is kept to show at the end that it no
  // longer works.
  auto earlier = token;

  EXPECT_EQ(logIn("o'hara; --", "open barley")["resCode"].whole(), 1);
  EXPECT_EQ(ask("userInfoService/userRegister", R"("userName":"o'hara; --","passWord":"x")")["resCode"].whole(), 1);
  EXPECT_EQ(logIn("o'hara; --", "open sesame")["masterInfos"][0]["masterName"].text(), "阿花");
  // Searches every file in the server's folder, so a secret left in a log or a copy would be found
  // too. The second text is the birth date contained in the id number above.
  for (auto& file : File::resolve("storage:/server").list())
    for (std::string secret : {"open sesame", "19900307", token.c_str()})
      EXPECT_EQ(file.read().find(secret), std::string::npos) << secret;

  // A keeper's name can be used only once on a server, even by another account.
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
  // Starts a server with the default options instead of the fixture's. The prepared names then get
  // no ready keeper: "evening" becomes a new, empty account.
  server.emplace(LocalServer::Options{});
  EXPECT_EQ(logIn("rich")["resCode"].whole(), 1);
  EXPECT_TRUE(logIn("evening")["masterInfos"].list().empty());
}

TEST_F(Frame, RepeatedRequestsRunOnlyOnceEvenAfterACrash) {
  logIn("evening");
  int money = record()["master"]["money"].whole();
  // The body is built once and posted twice, so the server receives the same request again and not
  // a second draw.
  auto draw = bodyOf(R"("id":"sc_city1","num":3,"voucherNum":0)");
  auto reply = post("gachaService/gachaGetEggs", draw);
  auto after = record().json();
  server->restart();
  EXPECT_EQ(post("gachaService/gachaGetEggs", draw), reply);
  EXPECT_EQ(record().json(), after);
  // The draw must have cost something. Otherwise the equal records above would prove nothing.
  EXPECT_LT(record()["master"]["money"].whole(), money);
}

TEST_F(Frame, RestoresDamagedDatabasesAndInformsThePlayer) {
  auto world = File::resolve("storage:/server/world.sqlite");
  // The titles of the letters that report a restored copy. They begin with "回到 " ("back to "),
  // followed by the time of that copy.
  auto lettersOfCopies = [&] {
    std::vector<std::string> titles;
    for (auto& mail : grant("mailService/mailQuery")["datas"].list())
      if (auto title = mail["title"].text(); title.starts_with("回到 ")) titles.push_back(title);
    return titles;
  };
  auto letterOfNow = [] { return "回到 " + Paster::timestampFormat(double(nowMs() / 1000), "yy-MM-dd hh:mm"); };
  size_t damaged = 0;
  logIn("rich");
  // Four kinds of damage: an empty file, half a file, a lost beginning with SQLite's header, and a
  // file that SQLite can still open but whose stored JSON is broken.
  for (auto spoil : std::initializer_list<void (*)(std::string&)>{
           [](auto& bytes) { bytes.clear(); }, [](auto& bytes) { bytes.resize(bytes.size() / 2); },
           [](auto& bytes) { bytes.replace(0, 4096, 4096, 0); },
           [](auto& bytes) {
             // Overwriting the opening quote breaks the JSON and also keeps the next search from
             // finding the same place again, so the loop ends.
             for (size_t at = 0; (at = bytes.find("\"roleName\"", at)) != bytes.npos;) bytes[at] = 'x';
           }}) {
    SCOPED_TRACE(++damaged);
    // In this time the server must make a copy of the current record. The sale below comes after
    // that copy and is therefore lost when it is restored.
    server->advance(300);
    auto before = letterOfNow();
    auto kept = record()["items"].json();
    auto after = letterOfNow();  // the minute may change between the two calls
    grant("itemService/itemSell", R"("num":1,"itemId":)" + idOf("items", 20001));
    server->kill();
    Database(world.systemPath(), false);  // moves the database's log into its main file
    auto bytes = world.read();
    spoil(bytes);
    world.write(bytes);
    logIn("rich");
    EXPECT_EQ(record()["items"].json(), kept);
    // Each damaged file is kept under its own number, so the third round must leave ".damaged3"
    // beside the first two.
    EXPECT_TRUE(File::at(world.systemPath() + ".damaged" + std::to_string(damaged)).exists());
    auto letters = lettersOfCopies();
    ASSERT_EQ(letters.size(), damaged);
    EXPECT_TRUE(letters.front() == before || letters.front() == after) << letters.front() << ", not " << after;
  }
  // A start with an intact database must not send another letter.
  server->restart();
  EXPECT_EQ(lettersOfCopies().size(), damaged);
}

TEST_F(Frame, ReadsDatabasesOfEarlierVersions) {
  logIn("rich");
  grant("dailyGiftService/dailyGiftSign");
  grant("itemService/itemExchange", R"("exchangeId":"21","exchangeNum":1)");
  grant("gameEventService/getFarmEvent");
  // Collects the parts of the record that are stored under the keys renamed below, so that a part
  // that wasn't found again would show up as a difference.
  auto keeper = [&] {
    auto reply = record();
    return reply["activityHistory"].json() + reply["masterCurrentEvent"].json() + reply["masterEventTimer"].json() +
           grant("masterService/queryMasterSecondDetail")["data"].json();
  };
  auto before = keeper();
  server->kill();
  // Gives the records the keys of earlier versions, for example "second" instead of "data2". The
  // server is stopped meanwhile, and each connection closes at the end of its statement, before
  // the login starts the server again.
  for (auto [now, then] : {std::pair{"activityHistory", "activity"}, std::pair{"data2", "second"},
                           std::pair{"masterCurrentEvent", "events"}, std::pair{"masterEventTimer", "eventTimers"}})
    Database(File::resolve("storage:/server/world.sqlite").systemPath(), false)
        .run("UPDATE records SET key = ? WHERE kind = 'single' AND key = ?", {then, now});
  logIn("rich");
  EXPECT_EQ(keeper(), before);
}

TEST_F(Frame, NewTablesDontReduceAKeepersProgress) {
  logIn("tutored");
  auto quest = [&] { return record()["currentTasks"][0]; };
  ASSERT_EQ(quest()["typeId"].text(), "1001003");
  auto steps = readTable(tableFolder("content/tables"), "task_info")["datas"]["1001003"]["steps"];
  ASSERT_GT(steps.list().size(), 1u);
  // Puts another step name into the stored quest and returns the step number after a new login.
  // Names are stored because numbers would shift when a new table adds or removes steps.
  auto stoodAt = [&](const std::string& name) {
    server->kill();
    Database(File::resolve("storage:/server/world.sqlite").systemPath(), false)
        .run("UPDATE records SET data = json_set(data, '$.names.1001003', ?) WHERE kind = 'questSteps'", {name});
    logIn("tutored");
    return quest()["curStep"].whole();
  };
  // The table's list counts from 0 and curStep from 1, so the name at index 1 gives step 2.
  EXPECT_EQ(stoodAt(steps[1]["name"].text()), 2);
  EXPECT_EQ(stoodAt(""), int(steps.list().size()) + 1);  // all steps are done
  // A name that the table no longer has counts as done, so the keeper isn't sent back to the first
  // step.
  EXPECT_EQ(stoodAt("a step that has gone"), int(steps.list().size()) + 1);

  server->kill();
  // As if a new table asked for more experience at level 20 than the keeper has. The login must
  // then raise the 5 to the table's value for that level.
  Database(File::resolve("storage:/server/world.sqlite").systemPath(), false)
      .run("UPDATE records SET data = json_set(data, '$.level', 20, '$.exp', 5) WHERE key = 'master'");
  logIn("tutored");
  EXPECT_EQ(record()["master"]["exp"], readTable(tableFolder("content/tables"), "farm_level")["datas"]["20"]);
}

TEST_F(Frame, QuestsAddedLaterReachKeepersWhoAreFurtherAhead) {
  logIn("1006001");
  auto held = [&] {
    auto tasks = record()["currentTasks"].list();
    return std::ranges::count(tasks, "1006001", [](auto& task) { return task["typeId"].text(); });
  };
  ASSERT_EQ(held(), 1);
  server->kill();
  // Without this record the keeper looks like one who passed this point before the quest was
  // added. The login alone doesn't bring it back, but taskUpdate does.
  Database(File::resolve("storage:/server/world.sqlite").systemPath(), false)
      .run("DELETE FROM records WHERE kind = 'task' AND json_extract(data, '$.typeId') = '1006001'");
  logIn("1006001");
  ASSERT_EQ(held(), 0);
  for (auto begun : {1u, 0u})  // the second request brings nothing new
    EXPECT_EQ(grant("taskService/taskUpdate")["receiveTasks"].list().size(), begun);
  EXPECT_EQ(held(), 1);
}

TEST_F(Frame, ServerUsesTheSameTablesAsTheGame) {
  auto updates = QelUpdateCenter::getIns();
  // Installs one table in the launcher's order: begin, store, use, finish. The version is one
  // above the build's, so the update counts as newer than the built-in tables.
  auto install = [&](const char* id, const std::string& bytes) {
    auto src = std::string("data/table/") + id + ".json";
    UpdateEntry file{.src = src, .key = src, .type = {}, .crypto = true};
    updates->beginUpdate({file}, updates->buildVersion + 1);
    updates->store(file, bytes);
    updates->use(file);
    updates->finishUpdate();
  };
  auto refused = [&](const char* path, const char* members) { return ask(path, members)["resCode"].whole() != 0; };
  auto portraits = readTable(tableFolder("content/tables"), "avatar_info");
  portraits["datas"].sharedList()->push_back(Value::object({{"avatarId", 99}, {"type", "free"}}));
  install("avatar_info", QELCryptor::packTable(portraits));  // after the start of the server
  install("house_rules", "damaged");
  logIn("rich");
  grant("masterService/updateMasterAvatar", R"("avatar":99)");
  // The code still works although the installed house_rules can't be read, so the server must have
  // fallen back to the built-in table.
  grant("giftService/useGiftCode", R"("giftCode":"WELCOME")");

  auto rules = readTable(tableFolder("content/tables"), "house_rules");
  rules["giftCodes"].set("UPDATE", Value::object({{"money", 5}}));
  install("house_rules", QELCryptor::packTable(rules));
  // The rules were already read for the first code, so the new ones count only after a restart.
  EXPECT_TRUE(refused("giftService/useGiftCode", R"("giftCode":"UPDATE")")) << "the game doesn't use the update yet";
  server->restart();
  grant("giftService/useGiftCode", R"("giftCode":"UPDATE")");

  // A newer build is installed, which doesn't use this update. Only the launcher removes the records.
  auto version = QelUpdateCenter::stored("version.json");
  // An update version below the build's makes the update outdated. The server must ignore its
  // tables, so portrait 99 is unknown again, but must leave the record in place.
  version.write(Value::object({{"version", updates->buildVersion / 2}}).json());
  server->restart();
  EXPECT_TRUE(refused("masterService/updateMasterAvatar", R"("avatar":99)"));
  EXPECT_TRUE(version.exists());
}

TEST_F(Frame, TimedEggsExpireAtTheirOwnEndTime) {
  logIn("rich");
  auto sets = [&] { return grant("masterService/queryMasterSecondDetail")["data"]["timeEggItems"].list().size(); };
  grant("gachaService/gachaTimeEgg");
  // An earlier end than in the table, as if a new build had changed the table to the next event.
  int64_t end = nowMs() / 1000 + 3600;
  server->kill();
  Database(File::resolve("storage:/server/world.sqlite").systemPath(), false)
      .run("UPDATE records SET data = json_set(data, '$.timeEggItems[0].end', ?) WHERE key = 'data2'", {end});
  logIn("rich");
  EXPECT_EQ(sets(), 1u);
  // The end lies 3600 seconds ahead, so 3700 passes it by 100. The set was still there before,
  // which shows that the stored end decides.
  server->advance(3700);
  server->restart();
  EXPECT_EQ(sets(), 0u);
}

TEST_F(Frame, AFailedBackupKeepsThePreviousOne) {
  // The test opens the database itself below, so the server must have let go of it.
  server.reset();
  auto folder = File::resolve("storage:/server"), copy = folder.child("copy.sqlite");
  DatabaseFile files(folder.systemPath());
  auto world = files.open(false);
  // The long letter makes the copy larger than the 100,000 bytes allowed below, so that writing it
  // has to fail.
  world->run("INSERT INTO records VALUES(1, 'mail', '1', ?)", {R"({"content": ")" + std::string(200'000, 'x') + "\"}"});
  files.replaceCopy(*world, 1);
  auto kept = copy.read();
  // Counted before the leftover drafts are added. Equal counts later show that both a failed and a
  // successful copy remove them.
  auto left = folder.list().size();
  for (auto name : {"draft.sqlite", "draft.sqlite-wal"}) folder.child(name).write("killed half way");

  rlimit before;
  getrlimit(RLIMIT_FSIZE, &before);
  // Exceeding the limit sends this signal, which would end the process by default. When it is
  // ignored, the write returns an error instead.
  signal(SIGXFSZ, SIG_IGN);
  // Only the soft limit is lowered. The hard one stays, so that the process may raise the limit
  // again afterwards.
  rlimit room{100'000, before.rlim_max};  // simulates a full disk
  setrlimit(RLIMIT_FSIZE, &room);
  EXPECT_THROW(files.replaceCopy(*world, 2), std::runtime_error);
  setrlimit(RLIMIT_FSIZE, &before);
  EXPECT_EQ(copy.read(), kept);
  EXPECT_EQ(folder.list().size(), left);

  files.replaceCopy(*world, 2);
  // The records haven't changed since the first copy, so the difference comes from the second
  // argument, which is 2 instead of 1.
  EXPECT_NE(copy.read(), kept);
  EXPECT_EQ(folder.list().size(), left);

  // SQLite doesn't go below the present size, so 1 means no further page. Duplicating the long
  // letter for keeper 2 needs many.
  world->run("PRAGMA max_page_count = 1");  // the database can't grow, as on a full disk
  EXPECT_THROW(world->run("INSERT INTO records SELECT 2, kind, key, data FROM records"), Database::Full);
}

TEST_F(Frame, InvalidRequestsAreRefused) {
  logIn("new");
  for (std::string body : {"{", "{}x", R"({"token":[]})"})
    EXPECT_NE(Value::parse(post("mailService/mailQuery", body))["resCode"].whole(), 0) << body;
  // Even a body that can't be unsealed must get an answer and not an empty reply.
  EXPECT_NE(post("mailService/mailQuery", "not sealed by us"), "");
  EXPECT_EQ(ask("mailService/none")["resCode"].whole(), 700);
  // This request is longer than the HTTP library allows for forms by default.
  grant("archiveInfoService/saveInfo", R"("typeId":"brickGame","data":")" + std::string(50'000, 'x') + '"');
  // The length is compared after reading the data back, so a text cut off on the way would be
  // noticed.
  EXPECT_EQ(grant("archiveInfoService/getArchiveInfo", R"("typeId":"brickGame")")["archiveInfo"]["data"].text().size(),
            50'000u);
}
