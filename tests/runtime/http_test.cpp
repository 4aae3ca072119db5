#include "runtime/system/http.h"

#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <thread>

#include "runtime/time/loop.h"
#include "support/loopback_server.h"

namespace {
class Http : public testing::Test {
 protected:
  struct Listener : Object {
    std::string got;
    int progress = 0;
    void complete() { got = "complete"; }
    void failed(ErrorEvent& error) { got = std::to_string(error.code) + " " + error.text; }
    void progressed() { ++progress; }
  };
  void SetUp() override {
    loader->addEventListener(Event::COMPLETE, on<&Listener::complete>(heard.get()));
    loader->addEventListener(Event::IO_ERROR, on<&Listener::failed>(heard.get()));
    loader->addEventListener(Event::PROGRESS, on<&Listener::progressed>(heard.get()));
  }
  // What came of it: "complete", or the error's code and text.
  std::string run(const HttpRequest& request) {
    heard->got.clear();
    loader->load(request);
    EXPECT_EQ(heard->got, "");  // never inside the call
    waitUntil([&] { return !heard->got.empty(); });
    EXPECT_FALSE(loader->loading());
    return heard->got;
  }
  std::string get(const std::string& path) { return run({.url = server.url(path)}); }
  LoopbackServer server;
  Ref<HttpLoader> loader = make<HttpLoader>();
  Ref<Listener> heard = make<Listener>();
};
}  // namespace

TEST_F(Http, SendsTheSameBytesAgain) {
  server.answer("/post", [](auto& request) { return LoopbackServer::Reply{request.body}; });
  HttpRequest request{.url = server.url("/post?a=1"), .method = "POST", .body = std::string("{\"a\":\0\n怪}", 12)};
  request.contentType = "application/json;charset=UTF-8";
  request.headers = {{"X-Key", "1\r\nX-Other: 2"}};
  for (int i = 0; i < 2; ++i) {
    EXPECT_EQ(run(request), "complete");
    EXPECT_EQ(loader->data(), request.body);
    EXPECT_EQ(loader->status(), 200);
  }
  auto sent = server.requests();
  ASSERT_EQ(sent.size(), 2u);
  EXPECT_EQ(sent[0], sent[1]);
  EXPECT_EQ(sent[0].headers.find("Content-Type")->second, request.contentType);
  EXPECT_EQ(sent[0].headers.count("X-Other"), 0u);
}

TEST_F(Http, TellsHowFarItIs) {
  std::string body(5 << 20, 'x');
  server.on("/big", {body});
  EXPECT_EQ(get("/big"), "complete");
  EXPECT_EQ(loader->data(), body);
  EXPECT_EQ(loader->bytesTotal(), double(body.size()));
  EXPECT_GT(heard->progress, 1);
  server.on("/open", {.body = "abc", .forgets = true});
  EXPECT_EQ(get("/open"), "complete");
  EXPECT_EQ(loader->bytesTotal(), 0);
}

TEST_F(Http, ReportsEveryKindOfFailure) {
  server.on("/refused", {.body = "no", .status = 500});
  server.on("/lying", {.body = "short", .claims = 1000});
  server.on("/moved", {.status = 302, .headers = {{"Location", "file:///etc/passwd"}}});
  server.on("/big", {std::string(1000, 'x')});
  EXPECT_EQ(get("/refused").substr(0, 4), "500 ");
  EXPECT_EQ(get("/missing?token=secret").substr(0, 4), "404 ");
  EXPECT_EQ(heard->got.find("secret"), std::string::npos);
  EXPECT_NE(get("/lying"), "complete");
  EXPECT_NE(get("/moved"), "complete");
  EXPECT_NE(run({.url = "file:///etc/passwd"}), "complete");
  EXPECT_NE(run({.url = "no address"}), "complete");
  EXPECT_NE(run({.url = "http://127.0.0.1:1/"}), "complete");
  EXPECT_NE(run({.url = server.url("/big"), .limit = 999}), "complete");
  EXPECT_EQ(run({.url = server.url("/big"), .limit = 1000}), "complete");
}

TEST_F(Http, OddHeadersNeitherRepeatARequestNorLetDamagedFilesPass) {
  const std::string file = "a file";
  server.on("/odd", {.body = file, .headers = {{"Transfer-Encoding", "binary"}}});
  EXPECT_NE(run({.url = server.url("/odd"), .method = "POST", .body = "order"}), "complete");
  EXPECT_EQ(server.requests().size(), 1u);
  EXPECT_NE(get("/odd"), "complete");
  server.on("/plain", {.body = file, .headers = {{"Content-Encoding", "UTF-8"}}});
  EXPECT_EQ(get("/plain"), "complete");
  EXPECT_EQ(loader->data(), file);
  for (auto coding : {"gzip", "deflate"}) {
    server.on("/damaged", {.body = file, .headers = {{"Content-Encoding", coding}}});
    EXPECT_NE(get("/damaged"), "complete") << coding;
  }
  server.answer("/store", [&](auto& request) {
    if (request.headers.contains("Cookie")) return LoopbackServer::Reply{file};
    return LoopbackServer::Reply{.status = 302, .headers = {{"Set-Cookie", "seen=1"}, {"Location", "/store"}}};
  });
  EXPECT_EQ(get("/store"), "complete");
  EXPECT_EQ(loader->data(), file);
}

TEST_F(Http, EndsDeadConnectionsButWaitsForSlowOnes) {
  server.on("/slow", {.body = "late", .delayMs = 300});
  server.on("/hangs", {.body = "some", .hangs = true});
  server.on("/moved", {.body = "elsewhere", .status = 302, .headers = {{"Location", "/prepares"}}});
  server.on("/prepares", {.claims = 9, .hangs = true});
  EXPECT_EQ(get("/slow"), "complete");
  heard->got.clear();
  loader->load({.url = server.url("/slow"), .method = "POST"});
  for (int second = 0; second < 60; ++second) Loop::step(1000);  // the server thinks it over
  EXPECT_TRUE(waitUntil([&] { return !heard->got.empty(); }));
  EXPECT_EQ(heard->got, "complete");

  heard->got.clear();
  loader->load({.url = server.url("/hangs")});
  EXPECT_TRUE(waitUntil([&] { return loader->data() == "some"; }));
  Loop::step(HttpLoader::STALL_MS * 2);  // the program was in the background
  EXPECT_EQ(heard->got, "");
  for (int second = 0; second < 61; ++second) Loop::step(1000);
  EXPECT_NE(heard->got.find("the connection is dead"), std::string::npos) << heard->got;

  heard->got.clear();
  loader->load({.url = server.url("/moved")});
  EXPECT_TRUE(waitUntil([&] { return loader->status() == 200; }));
  for (int second = 0; second < 55; ++second) Loop::step(1000);
  EXPECT_EQ(heard->got, "") << "the first byte of a file may take a minute";
  for (int second = 0; second < 10; ++second) Loop::step(1000);
  EXPECT_NE(heard->got, "");
}

// A server that stops ends its lines like that, also those that were kept from the last request.
TEST_F(Http, APostThatTheServerHasTakenIsNotSentAgainByItself) {
  sockaddr_in at{};
  at.sin_family = AF_INET;
  at.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  socklen_t size = sizeof at;
  auto place = reinterpret_cast<sockaddr*>(&at);
  int listener = socket(AF_INET, SOCK_STREAM, 0), taken = 0;
  ASSERT_EQ(bind(listener, place, size) | listen(listener, 9) | getsockname(listener, place, &size), 0);
  const linger atOnce{1, 0};  // the lines have it, too
  setsockopt(listener, SOL_SOCKET, SO_LINGER, &atOnce, sizeof atOnce);
  std::thread dying([&] {  // answers only the first request
    const std::string reply = "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n";
    char request[4096];
    for (int line; (line = accept(listener, nullptr, nullptr)) >= 0; close(line))
      while (recv(line, request, sizeof request, 0) > 0 && ++taken == 1) send(line, reply.data(), reply.size(), 0);
  });
  HttpRequest order{.url = "http://127.0.0.1:" + std::to_string(ntohs(at.sin_port)), .method = "POST", .body = "one"};
  EXPECT_EQ(run(order), "complete");
  EXPECT_NE(run(order), "complete");
  shutdown(listener, SHUT_RDWR);
  dying.join();
  close(listener);
  EXPECT_EQ(taken, 2);
}

TEST_F(Http, ManyLoadsAtOnceAllArrive) {
  struct Count : Object {
    int complete = 0;
    void add() { ++complete; }
  };
  server.on("/a", {.body = "a", .delayMs = 5});
  auto count = make<Count>();
  for (int i = 0; i < 50; ++i) {
    auto one = make<HttpLoader>();
    one->addEventListener(Event::COMPLETE, on<&Count::add>(count.get()));
    one->load({.url = server.url("/a")});
  }
  EXPECT_TRUE(waitUntil([&] { return count->complete == 50; }));
}

TEST_F(Http, ALoaderIsFreeInsideItsEvents) {
  struct Chain : Object {
    Ref<HttpLoader> loader;
    HttpRequest next;
    int completed = 0;
    void again() {
      if (++completed < 5) loader->load(next);
    }
  };
  server.on("/a", {"a"});
  auto chain = make<Chain>();
  chain->loader = make<HttpLoader>();
  chain->next.url = server.url("/a");
  chain->loader->addEventListener(Event::COMPLETE, on<&Chain::again>(chain.get()));
  chain->loader->load(chain->next);
  loader->load(chain->next);
  loader->close();
  EXPECT_TRUE(waitUntil([&] { return chain->completed == 5; }));
  EXPECT_EQ(heard->got, "");  // closed: no event
}
