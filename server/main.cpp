// The game server, for this machine alone:
//
//   keeper_server --data FOLDER --content FOLDER [--port 9099] [--development] [--seeded]
//
// It prints its address when it listens. LocalServer adds --controlled, and hands over the port that it has opened.
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <iostream>
#include <thread>

#include "game/net/server_control.h"
#include "runtime/core/log.h"
#include "runtime/core/value.h"
#include "runtime/system/file.h"
#include "server/game_server.h"
#include "server/http_front.h"
#include "server/update_shelf.h"

namespace {
ServerControl& controlOfParent() {
  void* shared = mmap(nullptr, sizeof(ServerControl), PROT_READ | PROT_WRITE, MAP_SHARED, ServerControl::MEMORY, 0);
  if (shared == MAP_FAILED) throw std::runtime_error("--controlled is for LocalServer");
  std::thread([] {  // the pipe closes however the parent ends
    for (char c; read(ServerControl::PARENT, &c, 1) > 0;) continue;
    _exit(0);
  })
      .detach();
  return *static_cast<ServerControl*>(shared);
}
}  // namespace

int main(int argc, char** argv) try {
  std::vector<std::string> words(argv + 1, argv + argc);
  auto has = [&](const char* option) { return std::ranges::count(words, option) > 0; };
  auto after = [&](const char* option) {
    auto at = std::ranges::find(words, option);
    return words.end() - at > 1 ? at[1] : std::string();
  };
  int port = has("--port") ? Value(after("--port")).whole(-1) : 9099;
  if (after("--data").empty() || after("--content").empty() || port < 0 || port > UINT16_MAX) {
    std::cerr << "keeper_server --data FOLDER --content FOLDER [--port 9099] [--development] [--seeded]\n";
    return 2;
  }
  File::root("app", after("--content"));
  ServerControl alone;
  bool controlled = has("--controlled");
  HttpFront front(port, controlled ? ServerControl::LISTENER : -1, controlled ? controlOfParent() : alone);
  if (!controlled) std::cout << front.address() << std::endl;
  front.offer(UpdateShelf(File::at(after("--data")).child("updates")));
  front.serve([&] {
    return std::unique_ptr<GameServer>(new GameServer({.data = after("--data"),
                                                       .address = front.address(),
                                                       .development = has("--development"),
                                                       .seeded = has("--seeded")}));
  });
} catch (const std::exception& failure) {
  logLine("【server】", failure.what());
  return 1;
}
