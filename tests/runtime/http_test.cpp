/*
 * Checks an HTTP loader against real servers on the loopback interface, from ordinary answers to
 * broken, silent and vanishing connections. The fixture sends a request, runs the loop until an
 * event arrives and turns that event into a string to compare. One server gives prepared replies,
 * while a second, written here on plain sockets, ends connections at chosen moments and counts
 * what it received. That count is what proves that a POST isn't delivered twice. Timeouts are
 * tested by stepping the loop with large time spans instead of waiting.
 */
#include "runtime/system/http.h"

#include <gtest/gtest.h>
#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <sstream>
#include <thread>

#include "runtime/time/loop.h"
#include "support/loopback_server.h"

namespace {
class Http : public testing::Test {
 protected:
  // Keeps the last result as text. An empty text means that no final event has come yet.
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
  // Sends a request and returns its result: "complete", or the error's code and text.
  std::string run(const HttpRequest& request) {
    heard->got.clear();
    loader->load(request);
    EXPECT_EQ(heard->got, "");  // no event is sent inside load()
    waitUntil([&] { return !heard->got.empty(); });
    EXPECT_FALSE(loader->loading());
    return heard->got;
  }
  std::string get(const std::string& path) { return run({.url = server.url(path)}); }
  LoopbackServer server;
  Ref<HttpLoader> loader = make<HttpLoader>();
  Ref<Listener> heard = make<Listener>();
};

// Accepts POST requests, and closes their connections as each request says.
class EndingServer {
 public:
  struct Request {
    int number = 0;
    int endsAfterUs = -1;  // negative: the connection stays open
    bool answered = true;
    bool reset = false;  // closes with a reset, as a server does that stops before it has read everything
  };
  EndingServer() {
    sockaddr_in at{};
    at.sin_family = AF_INET;
    at.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof at;
    auto place = reinterpret_cast<sockaddr*>(&at);
    EXPECT_EQ(bind(listener_, place, size) | listen(listener_, 9) | getsockname(listener_, place, &size), 0);
    // The port was left at 0, so the system picked a free one, which getsockname() wrote back into
    // `at`.
    address_ = "http://127.0.0.1:" + std::to_string(ntohs(at.sin_port));
    thread_ = std::thread([this] { serve(); });
  }
  ~EndingServer() {
    // Wakes the thread out of poll() and makes its accept() fail, which ends serve(). Without it
    // join() would wait forever.
    shutdown(listener_, SHUT_RDWR);
    thread_.join();
  }
  // Writes the instructions into the body, for example "6 -1 1 0!" for a request with only the
  // number 6 set. The "!" tells the server that the request is complete.
  HttpRequest request(const Request& request) const {
    std::ostringstream body;
    body << request.number << " " << request.endsAfterUs << " " << request.answered << " " << request.reset << "!";
    return {.url = address_, .method = "POST", .body = body.str()};
  }
  // Indexed by the request's number. The values are atomic because the server's thread raises them
  // while the test reads them.
  std::array<std::atomic<int>, 600> received{};
  std::atomic<int> ended = 0;

 private:
  // One thread serves all connections in turn. The listener stays first in the list, and a failed
  // accept() leaves -1 in `line`, which ends the loop.
  void serve() {
    std::vector<pollfd> lines{{listener_, POLLIN, 0}};
    for (int line = 0; line >= 0 && poll(lines.data(), lines.size(), -1) > 0;) {
      // receive() has already closed a connection when it returns false, so here its entry is just
      // dropped.
      std::erase_if(lines, [&](auto& one) { return one.fd != listener_ && one.revents && !receive(one.fd); });
      if (lines[0].revents) lines.push_back({line = accept(listener_, nullptr, nullptr), POLLIN, 0});
    }
    for (auto& line : lines) close(line.fd);
  }
  bool receive(int line) {  // returns false if the connection has ended
    std::string text;
    for (char bytes[4096]; !text.ends_with('!');) {
      auto size = recv(line, bytes, sizeof bytes, 0);
      if (size <= 0) return close(line), false;
      text.append(bytes, size_t(size));
    }
    Request request;
    // The body follows the last line break of the headers. The stream skips that break as white
    // space and reads the flags as 0 or 1.
    std::istringstream(text.substr(text.rfind('\n'))) >> request.number >> request.endsAfterUs >> request.answered >>
        request.reset;
    // Counted before the reply is sent, so the number is already right when the client sees its
    // answer.
    ++received[size_t(request.number)];
    const std::string reply = "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n";
    // MSG_NOSIGNAL turns a write to a closed connection into an error. Otherwise a signal could
    // end the whole test program.
    if (request.answered) send(line, reply.data(), reply.size(), MSG_NOSIGNAL);
    if (request.endsAfterUs < 0) return true;
    // Holds up the thread, and with it the other connections, for this time.
    std::this_thread::sleep_for(std::chrono::microseconds(request.endsAfterUs));
    // With the first field set and a time of 0, close() sends a reset. With the first field 0 it
    // closes normally.
    const linger atOnce{request.reset, 0};
    setsockopt(line, SOL_SOCKET, SO_LINGER, &atOnce, sizeof atOnce);
    close(line);
    ++ended;
    return false;
  }
  int listener_ = socket(AF_INET, SOCK_STREAM, 0);
  std::string address_;
  std::thread thread_;
};
}  // namespace

TEST_F(Http, RepeatedRequestsAreIdentical) {
  server.answer("/post", [](auto& request) { return LoopbackServer::Reply{request.body}; });
  // The explicit length keeps the zero byte inside the text and also takes in the literal's
  // closing one: 7 bytes, 3 for the character, 1 for the brace and that zero make 12.
  HttpRequest request{.url = server.url("/post?a=1"), .method = "POST", .body = std::string("{\"a\":\0\n怪}", 12)};
  request.contentType = "application/json;charset=UTF-8";
  // The line break in the value would start a second header if it were sent as it is, so X-Other
  // must not reach the server.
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

TEST_F(Http, ReportsItsProgressAndTheTotalSize) {
  std::string body(5 << 20, 'x');
  server.on("/big", {body});
  EXPECT_EQ(get("/big"), "complete");
  EXPECT_EQ(loader->data(), body);
  EXPECT_EQ(loader->bytesTotal(), double(body.size()));
  EXPECT_GT(heard->progress, 1);
  // A chunked reply doesn't announce its size, so the total is reported as 0.
  server.on("/open", {.body = "abc", .chunked = true});
  EXPECT_EQ(get("/open"), "complete");
  EXPECT_EQ(loader->bytesTotal(), 0);
}

TEST_F(Http, ReportsEveryKindOfFailure) {
  server.on("/refused", {.body = "no", .status = 500});
  // Announces 1000 bytes but has 5, so the end of the connection must not count as the end of the
  // file.
  server.on("/lying", {.body = "short", .announcedSize = 1000});
  server.on("/moved", {.status = 302, .headers = {{"Location", "file:///etc/passwd"}}});
  server.on("/big", {std::string(1000, 'x')});
  EXPECT_EQ(get("/refused").substr(0, 4), "500 ");
  EXPECT_EQ(get("/missing?token=secret").substr(0, 4), "404 ");
  // The error's text may be logged or shown, so it must not contain the query of the address.
  EXPECT_EQ(heard->got.find("secret"), std::string::npos);
  EXPECT_NE(get("/lying"), "complete");
  EXPECT_NE(get("/moved"), "complete");
  EXPECT_NE(run({.url = "file:///etc/passwd"}), "complete");
  EXPECT_NE(run({.url = "no address"}), "complete");
  EXPECT_NE(run({.url = "http://127.0.0.1:1/"}), "complete");
  // The limit is inclusive: 1000 bytes pass with a limit of 1000 and fail with 999.
  EXPECT_NE(run({.url = server.url("/big"), .limit = 999}), "complete");
  EXPECT_EQ(run({.url = server.url("/big"), .limit = 1000}), "complete");
}

TEST_F(Http, RejectsUnreadableEncodingsWithoutRepeatingThePost) {
  const std::string file = "a file";
  server.on("/odd", {.body = file, .headers = {{"Transfer-Encoding", "binary"}}});
  EXPECT_NE(run({.url = server.url("/odd"), .method = "POST", .body = "order"}), "complete");
  EXPECT_EQ(server.requests().size(), 1u);
  EXPECT_NE(get("/odd"), "complete");
  // UTF-8 isn't a compression, so the body is delivered unchanged.
  server.on("/plain", {.body = file, .headers = {{"Content-Encoding", "UTF-8"}}});
  EXPECT_EQ(get("/plain"), "complete");
  EXPECT_EQ(loader->data(), file);
  for (auto coding : {"gzip", "deflate"}) {
    // The body isn't compressed at all, so decoding it has to fail instead of yielding the raw
    // bytes.
    server.on("/damaged", {.body = file, .headers = {{"Content-Encoding", coding}}});
    EXPECT_NE(get("/damaged"), "complete") << coding;
  }
  // Redirects to itself until the cookie comes back. A loader that forgets cookies between the two
  // requests would never get the file.
  server.answer("/store", [&](auto& request) {
    if (request.headers.contains("Cookie")) return LoopbackServer::Reply{file};
    return LoopbackServer::Reply{.status = 302, .headers = {{"Set-Cookie", "seen=1"}, {"Location", "/store"}}};
  });
  EXPECT_EQ(get("/store"), "complete");
  EXPECT_EQ(loader->data(), file);
}

TEST_F(Http, ClosesDeadConnectionsButWaitsForSlowServers) {
  server.on("/slow", {.body = "late", .delayMs = 300});
  server.on("/hangs", {.body = "some", .hangs = true});
  server.on("/moved", {.body = "elsewhere", .status = 302, .headers = {{"Location", "/prepares"}}});
  server.on("/prepares", {.announcedSize = 9, .hangs = true});
  EXPECT_EQ(get("/slow"), "complete");
  heard->got.clear();
  loader->load({.url = server.url("/slow"), .method = "POST"});
  for (int second = 0; second < 60; ++second) Loop::step(1000);  // the server takes a minute to answer
  EXPECT_TRUE(waitUntil([&] { return !heard->got.empty(); }));
  EXPECT_EQ(heard->got, "complete");

  heard->got.clear();
  loader->load({.url = server.url("/hangs")});
  EXPECT_TRUE(waitUntil([&] { return loader->data() == "some"; }));
  // One single step of twice the time limit must not count as silence from the server. Many steps
  // of a second each, as below, do.
  Loop::step(HttpLoader::STALL_MS * 2);  // as if the program had been in the background
  EXPECT_EQ(heard->got, "");
  for (int second = 0; second < 61; ++second) Loop::step(1000);
  EXPECT_NE(heard->got.find("the connection is dead"), std::string::npos) << heard->got;

  heard->got.clear();
  loader->load({.url = server.url("/moved")});
  // The status shows that the redirect was followed. After that, 55 seconds of silence are
  // accepted and 65 are not.
  EXPECT_TRUE(waitUntil([&] { return loader->status() == 200; }));
  for (int second = 0; second < 55; ++second) Loop::step(1000);
  EXPECT_EQ(heard->got, "") << "the server has a minute for the first byte of a file";
  for (int second = 0; second < 10; ++second) Loop::step(1000);
  EXPECT_NE(heard->got, "");
}

TEST_F(Http, NeverDeliversAPostTwiceWhenConnectionsClose) {
  EndingServer ending;
  for (int i = 0; i < int(ending.received.size()); ++i) {
    // Every fifth request stays unanswered. Number 5 is closed after 185 microseconds, number 7 is
    // answered and stays open, and number 9 is answered and closed after 333.
    bool answered = i % 5 > 0;
    // Chosen so that the connection often ends just when the next request is sent.
    int endsAfterUs = !answered || i % 3 == 0 ? i * 37 % 1500 : -1;
    bool done = run(ending.request({i, endsAfterUs, answered, i % 2 > 0})) == "complete";
    int taken = ending.received[size_t(i)];
    ASSERT_LE(taken, 1) << i;
    // Success must be reported exactly when the server took the request and answered it. A request
    // that never arrived has to end in an error.
    ASSERT_EQ(done, taken && answered) << i << " " << heard->got;
  }
}

TEST_F(Http, RetriesAPostOverAClosedConnection) {
  EndingServer ending;
  std::vector<Ref<HttpLoader>> loaders;
  // Six loaders at once make the client open several connections, which the server then closes.
  // The test waits for all six closings before it sends the next request.
  for (int i = 0; i < 6; ++i) {
    loaders.push_back(make<HttpLoader>());
    loaders[size_t(i)]->load(ending.request({.number = i, .endsAfterUs = 2000}));
  }
  auto loading = [](auto& one) { return one->loading(); };
  EXPECT_TRUE(waitUntil([&] { return ending.ended == 6 && std::ranges::none_of(loaders, loading); }));
  EXPECT_EQ(run(ending.request({.number = 6})), "complete");  // all reused connections are closed by now
  EXPECT_EQ(ending.received[6], 1);
}

TEST_F(Http, CompletesManySimultaneousRequests) {
  struct Count : Object {
    int complete = 0;
    void add() { ++complete; }
  };
  server.on("/a", {.body = "a", .delayMs = 5});
  auto count = make<Count>();
  for (int i = 0; i < 50; ++i) {
    // The test gives up its reference at the end of each pass, so a loader has to finish its
    // request without it.
    auto one = make<HttpLoader>();
    one->addEventListener(Event::COMPLETE, on<&Count::add>(count.get()));
    one->load({.url = server.url("/a")});
  }
  EXPECT_TRUE(waitUntil([&] { return count->complete == 50; }));
}

TEST_F(Http, ALoaderMayBeReusedInsideItsOwnEvent) {
  struct Chain : Object {
    Ref<HttpLoader> loader;
    HttpRequest next;
    int completed = 0;
    // Calls load() while the loader is still sending its COMPLETE event. The first load and four
    // from here make five.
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
  // Closed before any event could arrive. The five requests of the chain then give a wrongly sent
  // event time to show up.
  loader->close();
  EXPECT_TRUE(waitUntil([&] { return chain->completed == 5; }));
  EXPECT_EQ(heard->got, "");  // a closed loader sends no event
}
