#pragma once
// The server's side of the wire: takes POSTs on loopback, hands them to the GameServer one at a time, and plays the
// the failures that tests simulate.
#include <functional>
#include <memory>
#include <string>

class GameServer;
class UpdateShelf;
struct ServerControl;

class HttpFront {
 public:
  // `listener`: a socket that listens on that port already, or -1. Port 0: any free one. Throws when it's taken.
  HttpFront(int port, int listener, ServerControl& control);
  ~HttpFront();
  std::string address() const;
  void offer(const UpdateShelf& updates);
  // Until the process ends. Updates are handed out while `start` still runs: the launcher needn't wait for the world.
  void serve(const std::function<std::unique_ptr<GameServer>()>& start);

 private:
  struct State;
  std::unique_ptr<State> state_;
};
