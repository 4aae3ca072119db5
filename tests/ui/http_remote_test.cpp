/*
 * Requests go to a real server on this machine, and Owner keeps the latest reply and error.
 * Replies come in real time, so tests wait until one of these strings is filled, and must clear it
 * before they wait for the next. Time-outs follow the game's clock instead, which Loop::step moves
 * on by any amount at once.
 */
#include "ui/io/http_remote.h"

#include "framework/drivers/enter_frame_driver.h"
#include "support/headless.h"
#include "support/log_lines.h"
#include "support/loopback_server.h"

namespace {
struct Owner : Object {
  std::string reply, error;
  Ref<HttpRemote> again;
  void got(const std::string& text) { reply = text; }
  void failed(ErrorEvent& event) {
    error = event.text;
    // `again` is emptied before the start, so a second failure doesn't start the request once
    // more.
    if (auto request = std::exchange(again, nullptr)) request->start();
  }
};
class Remote : public Headless {
 protected:
  Ref<HttpRemote> post(const std::string& path, double overTime = 0) {
    return make<HttpRemote>(server.url(path), "a=1&token=t", on<&Owner::got>(owner.get()),
                            on<&Owner::failed>(owner.get()), HttpRemote::Headers{{"X-A", "1"}}, overTime,
                            HttpRemote::TRADITIONAL_DATAFORMAT);
  }
  LoopbackServer server;
  Ref<Owner> owner = make<Owner>();
};
}  // namespace

TEST_F(Remote, ARetrySendsTheIdenticalRequest) {
  int failures = 1;
  // `failures` goes from 1 to 0 with the first request, which gets 503; the next finds 0 and gets
  // 200.
  server.answer("/x",
                [&](auto&) { return LoopbackServer::Reply{.body = "reply", .status = failures-- > 0 ? 503 : 200}; });
  owner->again = post("/x");
  owner->again->retryMode = true;
  owner->again->start();
  EXPECT_TRUE(waitUntil([&] { return !owner->reply.empty(); }));
  EXPECT_EQ(owner->reply, "reply");
  EXPECT_NE(owner->error, "");
  auto sent = server.requests();
  ASSERT_EQ(sent.size(), 2u);
  EXPECT_EQ(sent[0], sent[1]);
  EXPECT_EQ(sent[0].body, "a=1&token=t");
  EXPECT_EQ(sent[0].headers.find("Content-Type")->second, "application/x-www-form-urlencoded");
}

TEST_F(Remote, TimesOutExceptWhileTheGameIsPaused) {
  server.on("/slow", {.body = "late", .delayMs = 100});
  post("/slow", 1500)->start();
  // The game's clock jumps past the limit of 1500 ms while the server still holds its reply back.
  // The message gives the limit in whole seconds, hence 1s.
  Loop::step(1600);
  EXPECT_EQ(owner->error.find("[HttpRemote]请求超时(1s)！url:http://127.0.0.1"), 0u) << owner->error;
  post("/slow")->start();  // without a time-out
  Loop::step(5000);
  EXPECT_TRUE(waitUntil([&] { return !owner->reply.empty(); }));

  owner->reply.clear();
  post("/slow", 1500)->start();
  EnterFrameDriver::getIns()->pause();  // the player is using another program
  // The 20000 ms are far more than the limit, but don't count during the pause, so the reply still
  // arrives.
  Loop::step(20000);
  EnterFrameDriver::getIns()->resume();
  EXPECT_TRUE(waitUntil([&] { return !owner->reply.empty(); }));
}

TEST_F(Remote, TokensStayOutOfTheLog) {
  LogLines log(LogLines::ALL);
  HttpRemote::traceMode = true;
  server.on("/login", {R"({"resCode":0,"data":{"token":"s3cret","gifts":[{"giftCode":"s3cret"}],"name":"怪"}})"});
  post("/login?token=s3cret")->start();
  EXPECT_TRUE(waitUntil([&] { return !owner->reply.empty(); }));
  // The server has no answer for this path, so the request fails, and its address must appear in
  // the error without the token.
  post("/missing?token=s3cret")->start();
  EXPECT_TRUE(waitUntil([&] { return !owner->error.empty(); }));
  HttpRemote::traceMode = false;
  // This shows that the reply was logged at all; without it, the next check would pass on an empty
  // log.
  EXPECT_TRUE(log.contains("怪"));
  EXPECT_FALSE(log.contains("s3cret")) << log.text();
  EXPECT_EQ(owner->error.find("s3cret"), owner->error.npos) << owner->error;
}

TEST_F(Remote, RedirectedPostsFailAndRepliesAreReportedOnce) {
  server.on("/hotel", {.status = 302, .headers = {{"Location", "/login"}}});
  // Nothing here holds the request once the lambda has returned. It must live until its failure is
  // reported and then be freed, even with retryMode set.
  Weak<HttpRemote> dropped = [&] {
    auto request = post("/hotel");
    request->retryMode = true;
    request->start();
    return request;
  }();
  EXPECT_TRUE(waitUntil([&] { return !owner->error.empty(); }));
  EXPECT_TRUE(dropped.expired());

  server.on("/x", {.body = "reply"});
  auto request = post("/x");
  request->retryMode = true;
  request->start();
  EXPECT_TRUE(waitUntil([&] { return !owner->reply.empty(); }));
  owner->reply.clear();
  LogLines log(LogLines::ALL);
  request->start();
  // A reply that isn't reported can't be waited for, so the log line tells when to check that
  // `reply` is still empty.
  EXPECT_TRUE(waitUntil([&] { return log.contains("【loadData】"); }));
  EXPECT_EQ(owner->reply, "");
}
