#include "runtime/system/http.h"

#include <curl/curl.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstring>

#include "runtime/core/log.h"
#include "runtime/time/loop.h"

// A request and its reply. The body and the headers of the request must not change until the exchange ends.
struct HttpLoader::Transfer {
  explicit Transfer(const HttpRequest& request) : request(request) {}
  ~Transfer() {
    curl_slist_free_all(headers);
    curl_easy_cleanup(easy);
  }
  void prepare();
  struct Failure {
    int code = 0;
    std::string text = {};  // empty: no failure
  };
  Failure outcome(CURLcode result, int status) const;
  Failure stall() const;
  static size_t receive(char* bytes, size_t, size_t count, void* to) {
    auto& transfer = *static_cast<Transfer*>(to);
    transfer.tooBig = count > transfer.room;
    if (transfer.tooBig) return 0;
    transfer.room -= count;
    transfer.received.append(bytes, count);
    return count;
  }
  static int opened(void*, curl_socket_t socket, curlsocktype);
  // Sends a POST request only once, because it may be a purchase. It is retried only if the server had already closed
  // the reused connection.
  static int begins(void* by, char*, char*, int, int) {
    auto& transfer = *static_cast<Transfer*>(by);
    if (transfer.lastTry) return CURL_PREREQFUNC_ABORT;
    transfer.lastTry = !transfer.closedByServer();
    // A retry uses a new connection, because the server may have closed all existing ones.
    curl_easy_setopt(transfer.easy, CURLOPT_FRESH_CONNECT, 1L);
    return CURL_PREREQFUNC_OK;
  }
  bool closedByServer() const;
  bool sent() const {  // true once data has been sent; before that, curl's own time-out applies
    curl_off_t connected = 0;
    curl_easy_getinfo(easy, CURLINFO_PRETRANSFER_TIME_T, &connected);
    return connected > 0;
  }
  int status() const {
    long status = 0;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
    return int(status);
  }
  static int measure(void* to, curl_off_t total, curl_off_t loaded, curl_off_t, curl_off_t sent) {
    auto& transfer = *static_cast<Transfer*>(to);
    transfer.total = total;
    transfer.loaded = loaded;
    if (std::abs(loaded + sent - transfer.moved) >= LEAST_BYTES) {
      transfer.moved = loaded + sent;
      transfer.quietMs = 0;
    }
    return 0;
  }

  const HttpRequest request;
  CURL* easy = curl_easy_init();
  curl_slist* headers = nullptr;
  char reason[CURL_ERROR_SIZE] = {};
  std::string received;  // data received since the last frame
  size_t room = request.limit;
  curl_off_t total = 0, loaded = 0, moved = 0;  // bytes as transferred, possibly compressed
  double quietMs = 0;                           // time since `moved` last changed
  bool tooBig = false, lastTry = false;
};

void HttpLoader::Transfer::prepare() {
  auto set = [&](auto option, auto value) { curl_easy_setopt(easy, option, value); };
  set(CURLOPT_URL, request.url.c_str());
  set(CURLOPT_PROTOCOLS_STR, "http,https");
  set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  // On some systems all certificates are in this file, and there are none where curl looks for them.
  if (auto all = "/etc/pki/tls/certs/ca-bundle.crt"; access(all, R_OK) == 0) set(CURLOPT_CAINFO, all);
  // A proxy from the environment can't reach a server on this machine.
  if (request.url.starts_with("http://127.0.0.1:")) set(CURLOPT_PROXY, "");
  set(CURLOPT_ERRORBUFFER, reason);
  set(CURLOPT_WRITEFUNCTION, receive);
  set(CURLOPT_WRITEDATA, this);
  set(CURLOPT_XFERINFOFUNCTION, measure);
  set(CURLOPT_XFERINFODATA, this);
  set(CURLOPT_NOPROGRESS, 0L);
  set(CURLOPT_NOSIGNAL, 1L);
  set(CURLOPT_FAILONERROR, 1L);
  set(CURLOPT_CONNECTTIMEOUT_MS, 15000L);
  set(CURLOPT_SOCKOPTFUNCTION, opened);
  set(CURLOPT_TCP_KEEPALIVE, 1L);  // detects a dead connection while the server works on a long reply
  set(CURLOPT_TCP_KEEPIDLE, 5L);
  set(CURLOPT_TCP_KEEPINTVL, 5L);
  // Reuses a connection only if it was idle for less than 4 s (curl rounds down), because servers may close idle
  // connections after 5 s.
  set(CURLOPT_MAXAGE_CONN, 3L);
  if (request.method == "GET") {
    set(CURLOPT_ACCEPT_ENCODING, "identity");  // requests an uncompressed reply; a compressed one is still decompressed
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, 5L);
    // Enables cookies, because some download sites set one and redirect to the same address.
    set(CURLOPT_COOKIEFILE, "");
  } else {
    set(CURLOPT_PREREQFUNCTION, begins);
    set(CURLOPT_PREREQDATA, this);
    set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request.body.size()));
    set(CURLOPT_POSTFIELDS, request.body.c_str());
    set(CURLOPT_CUSTOMREQUEST, request.method.c_str());
  }
  auto add = [&](const std::string& name, const std::string& value) {
    auto line = name + ": " + value;
    std::replace_if(
        line.begin(), line.end(), [](char c) { return c == '\r' || c == '\n' || !c; }, ' ');
    headers = curl_slist_append(headers, line.c_str());
  };
  if (!request.contentType.empty()) add("Content-Type", request.contentType);
  for (auto& [name, value] : request.headers) add(name, value);
  // Prevents curl from waiting for "100 Continue" before it sends the body.
  headers = curl_slist_append(headers, "Expect:");
  set(CURLOPT_HTTPHEADER, headers);
}

// Sets the time after which a connection counts as dead if the other side doesn't confirm the data it gets.
int HttpLoader::Transfer::opened(void*, [[maybe_unused]] curl_socket_t socket, curlsocktype) {
#ifdef TCP_USER_TIMEOUT
  const int unconfirmedMs = int(STALL_MS);
  setsockopt(socket, IPPROTO_TCP, TCP_USER_TIMEOUT, &unconfirmedMs, sizeof unconfirmedMs);
#endif
  return CURL_SOCKOPT_OK;
}

// Returns true if the server has closed the connection. Older versions of curl don't provide the socket at this moment.
// The result is then false, but these versions check existing connections themselves.
bool HttpLoader::Transfer::closedByServer() const {
#ifdef POLLRDHUP
  pollfd line{CURL_SOCKET_BAD, POLLRDHUP, 0};
  curl_easy_getinfo(easy, CURLINFO_ACTIVESOCKET, &line.fd);
  return poll(&line, 1, 0) > 0 && line.revents & POLLRDHUP;
#else
  return false;
#endif
}

HttpLoader::Transfer::Failure HttpLoader::Transfer::outcome(CURLcode result, int status) const {
  if (tooBig) return {TOO_BIG, "the reply is too big"};
  if (result != CURLE_OK)
    return {result == CURLE_HTTP_RETURNED_ERROR ? status : int(result), *reason ? reason : curl_easy_strerror(result)};
  // Curl doesn't follow this redirect. It may lead to the login page of a hotel's network, for example.
  if (status >= 300) return {status, "the server redirects to another address"};
  return {};
}

HttpLoader::Transfer::Failure HttpLoader::Transfer::stall() const {
  if (quietMs < STALL_MS) return {};
  return {CURLE_OPERATION_TIMEDOUT, "the connection is dead"};
}

// All running exchanges. They keep their loaders alive, because there may be no other reference.
struct Transfers : Singleton {
  static Ref<Transfers> getIns() { return getInstanceOrCreate<Transfers>(); }
  void created() override {
    Singleton::created();
    static auto once = curl_global_init(CURL_GLOBAL_DEFAULT);
    (void)once;
    multi = curl_multi_init();
    curl_multi_setopt(multi, CURLMOPT_MAX_HOST_CONNECTIONS, 6L);  // further loads wait until a connection is free
    Loop::at(Loop::REPLIES).add(on<&Transfers::step>(this));
  }
  ~Transfers() override {
    for (auto& loader : running) {
      remove(*loader);
      loader->removeListeners();  // listeners may keep the loader's owner alive
    }
    curl_multi_cleanup(multi);
  }

  void add(HttpLoader& loader) {
    loader.transfer_->prepare();
    curl_multi_add_handle(multi, loader.transfer_->easy);
    running.push_back(refTo(&loader));
  }
  void remove(HttpLoader& loader) {
    if (auto transfer = std::exchange(loader.transfer_, nullptr)) curl_multi_remove_handle(multi, transfer->easy);
  }

  void step() {
    double now = Loop::exactMs();
    // Time that the program spends suspended in the background doesn't count as a stall.
    double passed = std::min(now - std::exchange(lastMs, now), 1000.0);
    // A finished load often starts the next one. Loads continue here for up to 4 ms, so that the next one needn't wait
    // for the next frame.
    auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(4);
    while (!running.empty()) {
      int left;
      curl_multi_perform(multi, &left);
      if (!deliver(std::exchange(passed, 0)) || std::chrono::steady_clock::now() > end) break;
    }
  }

  // Sends events only between two calls of curl, so that listeners can load and close freely.
  bool deliver(double passed) {
    std::unordered_map<CURL*, CURLcode> results;
    int more;
    while (auto message = curl_multi_info_read(multi, &more))
      if (message->msg == CURLMSG_DONE) results[message->easy_handle] = message->data.result;
    bool ended = false;
    auto loaders = running;
    for (auto& loader : loaders) {
      auto transfer = loader->transfer_;
      if (!transfer) continue;  // a listener has closed this load
      auto result = results.find(transfer->easy);
      bool done = result != results.end();
      // Some servers send an invalid content encoding such as "UTF-8" or "aws-chunked". The request is then repeated
      // once without decompression.
      bool codingIsNone = strstr(transfer->reason, "Unrecognized content encoding");
      if (done && codingIsNone && !std::exchange(transfer->lastTry, true)) {
        curl_multi_remove_handle(multi, transfer->easy);
        curl_easy_setopt(transfer->easy, CURLOPT_ACCEPT_ENCODING, nullptr);
        curl_multi_add_handle(multi, transfer->easy);
        continue;
      }
      int status = transfer->status();
      bool file = transfer->request.method == "GET";
      if (file ? transfer->sent() : status > 0) transfer->quietMs += file && !transfer->loaded ? passed / 4 : passed;
      auto [code, error] = done ? transfer->outcome(result->second, status) : transfer->stall();
      loader->status_ = status;
      if (loader->data_.empty()) loader->data_.reserve(size_t(std::min<curl_off_t>(transfer->total, 64 << 20)));
      loader->data_ += std::exchange(transfer->received, {});
      loader->bytesTotal_ = double(transfer->total);
      if (std::exchange(loader->bytesLoaded_, double(transfer->loaded)) != loader->bytesLoaded_)
        loader->dispatchEvent(Event::PROGRESS);
      if (loader->transfer_ != transfer || (!done && error.empty())) continue;
      ended = true;
      remove(*loader);
      std::erase(running, loader);
      if (error.empty())
        loader->dispatchEvent(Event::COMPLETE);
      else
        loader->dispatchEvent(ErrorEvent(Event::IO_ERROR, publicAddress(transfer->request.url) + ": " + error, code));
    }
    return ended;
  }

  CURLM* multi = nullptr;
  std::vector<Ref<HttpLoader>> running;
  double lastMs = Loop::exactMs();
};

void HttpLoader::load(const HttpRequest& request) {
  close();
  data_.clear();
  status_ = 0;
  bytesLoaded_ = bytesTotal_ = 0;
  transfer_ = std::make_shared<Transfer>(request);
  Transfers::getIns()->add(*this);
}

void HttpLoader::close() {
  if (!transfer_) return;
  auto transfers = Transfers::getIns();
  transfers->remove(*this);
  std::erase(transfers->running, refTo(this));
}
