// The game server. It accepts connections from this machine only.
//
//   keeper_server --data FOLDER --content FOLDER [--port 9099] [--development] [--seeded]
//
// Prints its address as soon as the port is open. LocalServer starts the program with --controlled, and passes on a
// port that it has already opened.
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
#include "server/update_folder.h"

namespace {
ServerControl& controlOfParent() {
  void* shared = mmap(nullptr, sizeof(ServerControl), PROT_READ | PROT_WRITE, MAP_SHARED, ServerControl::MEMORY, 0);
  if (shared == MAP_FAILED) throw std::runtime_error("--controlled is for LocalServer");
  std::thread([] {  // ends the server with its parent: the pipe closes even if the parent crashes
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
  File::root("storage", after("--data") + "/..");  // contains the game's updates
  ServerControl alone;
  bool controlled = has("--controlled");
  HttpFront front(port, controlled ? ServerControl::LISTENER : -1, controlled ? controlOfParent() : alone);
  if (!controlled) std::cout << front.address() << std::endl;
  front.offer(UpdateFolder(File::at(after("--data")).child("updates")));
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
