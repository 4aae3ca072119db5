#pragma once
// A web server for tests, on a free port of this machine. It answers by path, well or badly, and remembers what was
// asked.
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
    std::string type = "text/plain";  // the library packs texts for those who take it
    int delayMs = 0;                  // before the first byte
    size_t claims = 0;                // a length greater than the body's; then the server closes the connection
    bool hangs = false;               // after its bytes nothing more comes
    bool forgets = false;             // no length: the reply ends with its last piece
    bool cuts = false;                // nothing tells its end: it may have broken off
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

// Steps the loop, a millisecond at a time, until it's so; false when it isn't after some seconds of real time.
bool waitUntil(const std::function<bool()>& isSo);
