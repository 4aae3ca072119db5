#pragma once
// HTTP over real sockets, without blocking a frame. "progress", "complete" or "ioError" (an ErrorEvent) always come as
// later events. A final status of 300 or more, a reply that breaks off, a dead connection and one that stalls or
// trickles are errors. Their code is that status, or else the cause in curl's numbers, such as 7 for a refused
// connection.
#include "runtime/core/event.h"

struct HttpRequest {
  std::string url = {};  // http and https only
  std::string method = "GET", body = {}, contentType = {};
  std::vector<std::pair<std::string, std::string>> headers = {};
  size_t limit = 128 << 20;  // bytes of the reply; more is an error
};

class HttpLoader : public Dispatcher {
 public:
  // In which at least LEAST_BYTES must move, in either direction. The first byte of a file may take four times as long.
  // Only the line has to live on while the answer to a POST is awaited.
  static constexpr double STALL_MS = 15000;
  static constexpr int LEAST_BYTES = 2048;
  static constexpr int TOO_BIG = 63;  // the code of a reply beyond its limit: asking again won't help

  // Ends a load that still runs. The same request can be loaded again and sends the same bytes.
  void load(const HttpRequest& request);
  void close();  // ends it without an event
  bool loading() const { return bool(transfer_); }
  const std::string& data() const { return data_; }  // what has come so far
  int status() const { return status_; }
  double bytesLoaded() const { return bytesLoaded_; }
  double bytesTotal() const { return bytesTotal_; }  // 0 when unknown

 private:
  friend struct Transfers;
  struct Transfer;
  Ref<Transfer> transfer_;  // the one that runs
  std::string data_;
  int status_ = 0;
  double bytesLoaded_ = 0, bytesTotal_ = 0;
};

std::string pathInAddress(const std::string& path);  // a file's path, whatever characters it has

// An address for the log: without its parameters, which may hold tokens.
std::string publicAddress(const std::string& url);
