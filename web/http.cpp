// HTTP requests of the web page. They are sent by web/page/network.js: requests to 127.0.0.1 go to the server in its
// worker, all others to the network.
#include "runtime/system/http.h"

#include <emscripten.h>

#include <map>

#include "runtime/time/loop.h"

// A single exchange. The page stores the reply in it between two frames, and the next frame sends the events.
struct HttpLoader::Transfer {
  int number = 0;
  std::string url, received = {};
  size_t limit = 0;
  int status = 0;
  double loaded = 0, total = 0;
  bool done = false;
};

struct Transfers : Singleton {
  static Ref<Transfers> getIns() { return getInstanceOrCreate<Transfers>(); }
  void created() override {
    Singleton::created();
    Loop::at(Loop::REPLIES).add(on<&Transfers::step>(this));
  }
  ~Transfers() override {
    for (auto& [number, loader] : running) {
      cancel(number);
      loader->transfer_ = nullptr;
      loader->removeListeners();  // listeners may refer to the owner of the loader
    }
  }
  static void cancel(int number) {
    EM_ASM({ Module.network.cancel($0); }, number);
  }

  // Returns the transfer of the request with this number, or null if the request was closed.
  HttpLoader::Transfer* of(int number) {
    auto at = running.find(number);
    return at == running.end() ? nullptr : at->second->transfer_.get();
  }

  void step() {
    std::vector<Ref<HttpLoader>> loaders;
    for (auto& [number, loader] : running) loaders.push_back(loader);
    for (auto& loader : loaders) {
      auto transfer = loader->transfer_;
      if (!transfer) continue;  // closed by an event of this frame
      loader->status_ = transfer->status;
      loader->bytesTotal_ = transfer->total;
      bool tooBig = transfer->loaded > double(transfer->limit);
      if (!tooBig && std::exchange(loader->bytesLoaded_, transfer->loaded) != loader->bytesLoaded_)
        loader->dispatchEvent(Event::PROGRESS);
      if (loader->transfer_ != transfer || (!transfer->done && !tooBig)) continue;
      if (!transfer->done) cancel(transfer->number);
      running.erase(transfer->number);
      loader->transfer_ = nullptr;
      if (tooBig) {
        fail(*loader, *transfer, HttpLoader::TOO_BIG, "the reply is too big");
      } else if (transfer->status >= 200 && transfer->status < 300) {
        loader->data_ = std::move(transfer->received);
        loader->dispatchEvent(Event::COMPLETE);
      } else if (transfer->status) {
        fail(*loader, *transfer, transfer->status, "the server refuses");
      } else {
        constexpr int NO_CONNECTION = 7;  // curl's code; the browser doesn't report a reason
        fail(*loader, *transfer, NO_CONNECTION, "no connection");
      }
    }
  }
  static void fail(HttpLoader& loader, const HttpLoader::Transfer& transfer, int code, const std::string& why) {
    loader.dispatchEvent(ErrorEvent(Event::IO_ERROR, publicAddress(transfer.url) + ": " + why, code));
  }

  std::map<int, Ref<HttpLoader>> running;  // by number, in the order of their start
  int last = 0;
};

void HttpLoader::load(const HttpRequest& request) {
  close();
  data_.clear();
  status_ = 0;
  bytesLoaded_ = bytesTotal_ = 0;
  auto all = Transfers::getIns();
  transfer_ = std::make_shared<Transfer>();
  transfer_->number = ++all->last;
  transfer_->url = request.url;
  transfer_->limit = request.limit;
  all->running[transfer_->number] = refTo(this);
  std::string headers;
  auto add = [&](const std::string& name, std::string value) {
    for (auto& c : value)
      if (c == '\r' || c == '\n' || !c) c = ' ';
    headers += name + ": " + value + "\n";
  };
  if (!request.contentType.empty()) add("Content-Type", request.contentType);
  for (auto& [name, value] : request.headers) add(name, value);
  EM_ASM(
      { Module.network.send($0, UTF8ToString($1), UTF8ToString($2), UTF8ToString($3), HEAPU8.slice($4, $4 + $5), $6); },
      transfer_->number, request.method.c_str(), request.url.c_str(), headers.c_str(), request.body.data(),
      request.body.size(), STALL_MS);
}

void HttpLoader::close() {
  auto transfer = std::exchange(transfer_, nullptr);
  if (!transfer) return;
  Transfers::cancel(transfer->number);
  Transfers::getIns()->running.erase(transfer->number);
}

extern "C" {
EMSCRIPTEN_KEEPALIVE void requestProgress(int number, double loaded, double total) {
  if (auto transfer = Transfers::getIns()->of(number)) transfer->loaded = loaded, transfer->total = total;
}
// Called when a request has ended. A `status` of 0 means that there was no reply. The page frees `bytes`.
EMSCRIPTEN_KEEPALIVE void requestDone(int number, int status, const char* bytes, int size) {
  auto transfer = Transfers::getIns()->of(number);
  if (!transfer) return;
  transfer->received.assign(bytes, size_t(size));
  transfer->loaded = transfer->total = size;
  transfer->status = status;
  transfer->done = true;
}
}
