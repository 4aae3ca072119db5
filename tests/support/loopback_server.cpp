/*
 * Runs an httplib server on threads of its own, while the test sets answers and reads the recorded
 * requests. The mutex guards what both sides share: answers, requests and `ended`. Each request is
 * recorded first, then answered by the function for its path; the body goes out whole, or through
 * a provider that can break off or hang.
 */
#include "support/loopback_server.h"

#include <httplib.h>

#include "runtime/time/loop.h"

struct LoopbackServer::State {
  httplib::Server server;
  std::thread thread;
  int port = 0;
  mutable std::mutex mutex;
  std::condition_variable ending;
  bool ended = false;
  std::map<std::string, std::function<Reply(const Request&)>> answers;
  std::vector<Request> requests;

  // Sleeps without blocking the end of the test: the destructor sets `ended` and wakes it early.
  void hold(int ms) {
    std::unique_lock lock(mutex);
    ending.wait_for(lock, std::chrono::milliseconds(ms), [&] { return ended; });
  }
  void answer(const httplib::Request& from, httplib::Response& to);
};

void LoopbackServer::State::answer(const httplib::Request& from, httplib::Response& to) {
  Request request{from.method, from.target, from.body, {}};
  // Leaves out the entries that httplib itself adds about the connection.
  for (auto& [name, value] : from.headers)
    if (name.find("REMOTE_") != 0 && name.find("LOCAL_") != 0) request.headers.emplace(name, value);
  std::function<Reply(const Request&)> find;
  {
    std::lock_guard lock(mutex);
    requests.push_back(request);
    // An unknown path gets an empty function here, which leads to the 404. The function is copied
    // and called without the lock, because it may take long and hold() locks the same mutex.
    find = answers[from.path];
  }
  if (!find) {
    to.status = 404;
    return;
  }
  auto reply = find(request);
  if (reply.delayMs) hold(reply.delayMs);
  to.status = reply.status;
  for (auto& [name, value] : reply.headers) to.set_header(name, value);
  // Called again until the body is out. Then done() completes a reply without a length, and false
  // breaks the connection off. A hanging body of 5 bytes with announcedSize 0 announces 6, so the
  // client waits for one more.
  auto send = [this, reply](size_t offset, httplib::DataSink& sink) {
    if (offset < reply.body.size()) return sink.write(reply.body.data() + offset, reply.body.size() - offset);
    if (reply.hangs) hold(60000);
    if ((reply.chunked || reply.noLength) && !reply.hangs) {
      sink.done();
      return true;
    }
    return false;
  };
  if (reply.noLength)
    to.set_content_provider(reply.type, send);
  else if (reply.chunked)
    to.set_chunked_content_provider(reply.type, send);
  else if (reply.announcedSize || reply.hangs)
    to.set_content_provider(std::max(reply.announcedSize, reply.body.size() + 1), reply.type,
                            [send](size_t offset, size_t, httplib::DataSink& sink) { return send(offset, sink); });
  else
    to.set_content(reply.body, reply.type);
}

LoopbackServer::LoopbackServer() : state_(std::make_unique<State>()) {
  auto answer = [state = state_.get()](const httplib::Request& from, httplib::Response& to) {
    state->answer(from, to);
  };
  state_->server.Get(".*", answer);
  state_->server.Post(".*", answer);
  state_->server.set_keep_alive_max_count(1);  // otherwise stop() would wait for idle connections
  state_->port = state_->server.bind_to_any_port("127.0.0.1");
  state_->thread = std::thread([state = state_.get()] { state->server.listen_after_bind(); });
  while (!state_->server.is_running()) std::this_thread::yield();
}
// Held replies are woken first; otherwise stop() and join() would sit out their delays.
LoopbackServer::~LoopbackServer() {
  {
    std::lock_guard lock(state_->mutex);
    state_->ended = true;
  }
  state_->ending.notify_all();
  state_->server.stop();
  state_->thread.join();
}

std::string LoopbackServer::url(const std::string& path) const {
  return "http://127.0.0.1:" + std::to_string(state_->port) + path;
}
void LoopbackServer::on(const std::string& path, Reply reply) {
  answer(path, [reply](const Request&) { return reply; });
}
void LoopbackServer::answer(const std::string& path, std::function<Reply(const Request&)> by) {
  std::lock_guard lock(state_->mutex);
  state_->answers[path] = std::move(by);
}
std::vector<LoopbackServer::Request> LoopbackServer::requests() const {
  std::lock_guard lock(state_->mutex);
  return state_->requests;
}

bool waitUntil(const std::function<bool()>& isSo) {
  for (auto end = std::chrono::steady_clock::now() + std::chrono::seconds(120); !isSo();) {
    if (std::chrono::steady_clock::now() > end) return false;
    Loop::step(1);
    std::this_thread::sleep_for(std::chrono::microseconds(300));
  }
  return true;
}
