// The server in a worker of the web page. web/page/server_worker.js calls the exported functions, and stores the
// changed files before it sends a reply.
#include <emscripten.h>

#include <optional>

#include "runtime/core/log.h"
#include "runtime/system/file.h"
#include "server/game_server.h"
#include "server/update_folder.h"

namespace {
constexpr auto DATA = "/server";

std::unique_ptr<GameServer> server;
std::optional<std::string> reply;
}  // namespace

extern "C" {
EMSCRIPTEN_KEEPALIVE void startServer(bool development) {
  File::root("app", "/content");
  File::root("storage", "/game");
  server.reset(new GameServer({.data = DATA, .address = "http://127.0.0.1:1/", .development = development}));
}

// These functions return the size of the reply, or -1 if there is none. replyText() returns the reply itself, which
// stays valid until the next request. `now` is the device's time in ms since 1970. nowMs() would always return the time
// of the first request, because no game loop runs here.
EMSCRIPTEN_KEEPALIVE int answerPost(const char* path, const char* body, int size, int zone, double now) {
  reply = server->answer(path, std::string(body, size_t(size)), {.ms = int64_t(now), .zone = zone, .form = 0});
  return reply ? int(reply->size()) : -1;
}
// Called if the changes of a request can't be stored, to replace its reply.
EMSCRIPTEN_KEEPALIVE int refuseFull(const char* body, int size) {
  reply = server->refuseFull(std::string(body, size_t(size)));
  return int(reply->size());
}
EMSCRIPTEN_KEEPALIVE int answerGet(const char* path) {
  std::string_view wanted = path, folder = UpdateFolder::PATH + 1;
  reply = std::nullopt;
  if (wanted.starts_with(folder))
    reply = UpdateFolder(File::at(DATA).child("updates")).get(std::string(wanted.substr(folder.size())));
  return reply ? int(reply->size()) : -1;
}
EMSCRIPTEN_KEEPALIVE const char* replyText() { return reply ? reply->data() : nullptr; }
}
