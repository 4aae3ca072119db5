/*
 * Turns POST requests into calls of the game server, and its results into HTTP responses. The
 * constructor binds or adopts the port, offer() adds the route for updates, and serve() then
 * listens and blocks. Listening starts before the game server exists: serve() holds the mutex
 * meanwhile, so early POST requests wait, while downloads of updates don't need it. A test can set
 * a failure in ServerControl, which the next request to the chosen path uses up.
 */
#include "server/http_front.h"

#include <httplib.h>

#include "game/net/server_control.h"
#include "runtime/core/log.h"
#include "server/game_server.h"
#include "server/update_folder.h"

namespace {
constexpr auto HOST = "127.0.0.1", TEXT = "text/plain; charset=utf-8";
constexpr size_t LARGEST_BODY = 1 << 20;

int64_t deviceMs() {
  using namespace std::chrono;
  return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

// Hands the library a socket that already listens, so that listen_after_bind() accepts connections
// on it without binding a port.
struct AdoptingServer : httplib::Server {
  void adopt(socket_t listener) { svr_sock_ = listener; }
};
}  // namespace

struct HttpFront::State {
  ServerControl& control;
  AdoptingServer http = {};
  int port = 0;
  std::mutex oneAtATime = {};
  std::unique_ptr<GameServer> server = {};

  void answer(const std::string& path, const std::string& body, httplib::Response& response) {
    std::unique_lock lock(oneAtATime);
    // FAILED skips the game server, so the reply stays empty and becomes status 503. DROPPED and
    // GARBLED do execute the request and spoil only the response, so a repetition meets the stored
    // reply.
    auto failure =
        control.failure != ServerControl::NONE && path == control.path ? control.failure.load() : ServerControl::NONE;
    int64_t stepped = control.nowMs;
    std::optional<std::string> reply;
    if (failure == ServerControl::REFUSED)
      reply = server->refuse(body);
    else if (failure != ServerControl::FAILED)
      reply = server->answer(path, body,
                             {.ms = stepped ? stepped : deviceMs(), .zone = control.zone, .form = control.form});
    // Cleared after one use, so that the repeated request gets a regular answer.
    if (failure != ServerControl::NONE) control.failure = ServerControl::NONE;
    if (failure == ServerControl::HELD) control.holding = true;  // must come last: tests continue once it is true
    // Unlocked before the wait, so that other requests are answered while this one is held.
    lock.unlock();

    while (failure == ServerControl::HELD && control.holding) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    if (!reply)
      response.status = 503;
    else if (failure == ServerControl::DROPPED)
      response.set_content_provider(reply->size(), TEXT, [](size_t, size_t, httplib::DataSink&) { return false; });
    else
      response.set_content(failure == ServerControl::GARBLED ? "<html>Bad Gateway</html>" : *reply, TEXT);
  }
};

HttpFront::HttpFront(int port, int listener, ServerControl& control) : state_(new State{control}) {
  auto& http = state_->http;
  http.set_tcp_nodelay(true);
  http.set_keep_alive_max_count(SIZE_MAX);
  http.set_payload_max_length(LARGEST_BODY);
  // Replaces the default options of the library, with which two servers could share a port.
  http.set_socket_options([](socket_t socket) {
    int yes = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  });
  state_->port = port;
  if (listener >= 0)
    http.adopt(listener);
  else if (port == 0)
    state_->port = http.bind_to_any_port(HOST);
  else if (!http.bind_to_port(HOST, port))
    state_->port = -1;
  // A failed bind_to_any_port() also returns a negative port and ends here.
  if (state_->port < 0) throw std::runtime_error("Port " + std::to_string(port) + " is taken");
}

HttpFront::~HttpFront() = default;

std::string HttpFront::address() const {
  return std::string("http://") + HOST + ":" + std::to_string(state_->port) + "/";
}

void HttpFront::offer(const UpdateFolder& updates) {
  state_->http.Get(std::string(UpdateFolder::PATH) + "(.+)", [updates](auto& request, auto& response) {
    if (auto bytes = updates.get(request.matches[1]))
      response.set_content(*bytes, "application/octet-stream");
    else
      response.status = 404;
  });
}

void HttpFront::serve(const std::function<std::unique_ptr<GameServer>()>& start) {
  // The body is read here, because the library would treat it as a form: the request has the content type of a form,
  // but its body isn't one.
  state_->http.Post(
      "/.*", [&](const httplib::Request& request, httplib::Response& response, const httplib::ContentReader& read) {
        std::string body;
        // Returning false stops the reading as soon as the body exceeds the limit, and the request
        // gets status 400.
        auto append = [&](const char* bytes, size_t count) { return body.append(bytes, count).size() <= LARGEST_BODY; };
        if (request.is_multipart_form_data() || !read(append))
          response.status = 400;
        else
          state_->answer(request.path.substr(1), body, response);
      });
  // Must be locked before the thread starts, or an early request would use a null `server`.
  std::unique_lock starting(state_->oneAtATime);
  std::thread listener([&] { state_->http.listen_after_bind(); });
  try {
    state_->server = start();
  } catch (const std::exception& failure) {  // requests may already be waiting, so a regular shutdown isn't possible
    logLine("【server】", failure.what());
    _exit(1);
  }
  starting.unlock();
  listener.join();
}
