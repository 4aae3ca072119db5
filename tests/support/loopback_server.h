#pragma once
// A web server for tests, on a free port of this machine. Sends the reply that was set for a path, or simulates a
// failure, and records all requests.
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

class LoopbackServer {
 public:
  struct Request {
    std::string method, path, body;
    std::multimap<std::string, std::string> headers;
    bool operator==(const Request&) const = default;
  };
  struct Reply {
    std::string body = {};
    int status = 200;
    std::vector<std::pair<std::string, std::string>> headers = {};
    std::string type = "text/plain";  // compressed if the client accepts that
    int delayMs = 0;                  // before the first byte
    // Announces this length, which is greater than the body's, and then closes the connection.
    size_t announcedSize = 0;
    bool hangs = false;     // sends nothing after the body, but keeps the connection open
    bool chunked = false;   // announces no length: a chunked reply
    bool noLength = false;  // announces neither length nor end: clients can't tell a complete reply from a broken one
  };

  LoopbackServer();
  ~LoopbackServer();
  std::string url(const std::string& path) const;
  void on(const std::string& path, Reply reply);  // other paths: 404
  void answer(const std::string& path, std::function<Reply(const Request&)> by);
  std::vector<Request> requests() const;

 private:
  struct State;
  std::unique_ptr<State> state_;
};

// Steps the loop, a millisecond at a time, until the condition is true. Returns false after two minutes of real time.
bool waitUntil(const std::function<bool()>& isSo);
