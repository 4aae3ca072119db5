#pragma once
// HTTP over real sockets, without blocking a frame. "complete" or "ioError" (an ErrorEvent) always come as later
// events. A status of 400 or more, a dead connection and one that stalls are errors.
#include "runtime/event.h"

struct HttpRequest {
  std::string url, method = "GET", body, contentType;
  std::vector<std::pair<std::string, std::string>> headers;
  double timeoutMs = 0;  // for the whole exchange; 0: none, but a dead connection still ends it
};

class HttpLoader : public Dispatcher {
 public:
  void load(const HttpRequest& request);  // ends a load that still runs
  void close();
  bool loading() const { return transfer_ != nullptr; }
  const std::string& data() const { return data_; }
  int status() const { return status_; }
  double bytesLoaded() const { return double(data_.size()); }
  double bytesTotal() const { return bytesTotal_; }  // 0 when unknown

 private:
  friend struct Transfers;
  struct Transfer;
  Ref<Transfer> transfer_;
  std::string data_;
  int status_ = 0;
  double bytesTotal_ = 0;
};
