#pragma once
// The piece of memory that LocalServer shares with the server that it has started. Nothing of it can be reached over
// the network.
#include <atomic>
#include <cstdint>

struct ServerControl {
  enum Mishap {
    NONE,
    REFUSED,  // a refusal, and nothing is done
    FAILED,   // nobody could see whether it is done
    DROPPED,  // it is done, then the connection breaks
    GARBLED,  // it is done, and the answer is no JSON
    HELD,     // it is done, and the answer waits until it is released
  };
  // Where the server finds them among its open files.
  static constexpr int PARENT = 0, MEMORY = 3, LISTENER = 4;

  std::atomic<int64_t> nowMs = 0;  // 0: the device's own time
  std::atomic<int> zone = -1;      // Calendar::GLOBAL_TIMEOFFSET
  std::atomic<int> form = 0;       // of the replies
  char path[128] = {};             // written before the mishap
  std::atomic<Mishap> mishap = NONE;
  std::atomic<bool> holding = false;
};
