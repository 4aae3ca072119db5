#pragma once
// The memory that LocalServer shares with the server process that it has started. It can't be accessed over the
// network.
#include <atomic>
#include <cstdint>

struct ServerControl {
  enum SimulatedFailure {
    NONE,
    REFUSED,  // the request is refused and not executed
    FAILED,   // the reply is an error of the server (503); the request isn't executed
    DROPPED,  // the request is executed, then the connection breaks
    GARBLED,  // the request is executed, but the reply isn't valid JSON
    HELD,     // the request is executed, and the reply waits for release()
  };
  // File descriptors in the server process.
  static constexpr int PARENT = 0, MEMORY = 3, LISTENER = 4;

  std::atomic<int64_t> nowMs = 0;  // 0: use the device's clock
  std::atomic<int> zone = -1;      // Calendar::GLOBAL_TIMEOFFSET
  std::atomic<int> form = 0;       // variant of the replies: see LocalServer::form()
  char path[128] = {};             // path of the request that fails; set before `failure`
  std::atomic<SimulatedFailure> failure = NONE;
  std::atomic<bool> holding = false;
};
