#pragma once
// The server's HTTP side. Accepts POST requests from this machine, passes them to GameServer one at a time, and
// simulates the failures that tests request.
#include <functional>
#include <memory>
#include <string>

class GameServer;
class UpdateFolder;
struct ServerControl;

class HttpFront {
 public:
  // `listener`: a socket that already listens on this port, or -1. Port 0 selects a free port. Throws if the port is
  // taken.
  HttpFront(int port, int listener, ServerControl& control);
  ~HttpFront();
  std::string address() const;
  void offer(const UpdateFolder& updates);
  // Runs until the process ends. `start` creates the game server. Updates are served while `start` is still running, so
  // that the launcher needn't wait for the database.
  void serve(const std::function<std::unique_ptr<GameServer>()>& start);

 private:
  struct State;
  std::unique_ptr<State> state_;
};
