#pragma once
// HTTP that doesn't block frames. "progress", "complete" or "ioError" (an ErrorEvent) are always sent after the call
// has returned. A load fails if its final status is 300 or more, if the reply breaks off, stalls or is too slow, or if
// the connection is dead. The error code is the status, or else curl's number for the cause, such as 7 for a refused
// connection.
#include "runtime/core/event.h"
#include "runtime/system/web_address.h"

struct HttpRequest {
  std::string url = {};  // http and https only
  std::string method = "GET", body = {}, contentType = {};
  std::vector<std::pair<std::string, std::string>> headers = {};
  size_t limit = 128 << 20;  // maximum size of the reply in bytes; a larger reply is an error
};

class HttpLoader : public Dispatcher {
 public:
  // The time within which at least LEAST_BYTES must be transferred, in either direction. The first byte of a file may
  // take four times as long. During the wait for the reply to a POST request, only the connection must stay alive.
  static constexpr double STALL_MS = 15000;
  static constexpr int LEAST_BYTES = 2048;
  static constexpr int TOO_BIG = 63;  // error code for a reply that exceeds its limit; a retry won't help

  // Cancels a running load. The same request can be loaded again and sends the same bytes.
  void load(const HttpRequest& request);
  void close();  // cancels the load without an event
  bool loading() const { return bool(transfer_); }
  const std::string& data() const { return data_; }  // the data received so far
  int status() const { return status_; }
  double bytesLoaded() const { return bytesLoaded_; }
  double bytesTotal() const { return bytesTotal_; }  // 0 if unknown

 private:
  friend struct Transfers;
  struct Transfer;
  Ref<Transfer> transfer_;  // null if nothing is being loaded
  std::string data_;
  int status_ = 0;
  double bytesLoaded_ = 0, bytesTotal_ = 0;
};
