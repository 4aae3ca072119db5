#pragma once
// Fetches a file of the update server into the storage, over lines that break: it tries again, and asks only for the
// rest where the server can tell that the file is still the same. The next start of the program goes on there, too.
#include "framework/drivers/scope.h"
#include "runtime/system/http.h"

class Download : public Dispatcher {  // "progress", then "complete" or "ioError" (an ErrorEvent)
 public:
  // What the player can tell the support, beside the codes of HttpLoader; it is curl's number, too.
  static constexpr int NOT_WHOLE = 18;

  // `sizes`: those that the list knows of it. They decide only where the reply doesn't tell whether it is whole.
  void load(const std::string& path, const std::vector<double>& sizes);
  bool loading() const { return http_->loading(); }
  double bytesLoaded() const { return http_->bytesLoaded(); }  // of the reply, which may be packed
  double bytesTotal() const { return http_->bytesTotal(); }    // 0 when unknown
  File file() const;                                           // what has come; it waits to be moved to its place

 protected:
  void created() override;

 private:
  void ask();
  void progressed();
  void arrived();
  void broke(ErrorEvent& error);
  void tryAgain(int code, const std::string& reason);
  void fail(int code, const std::string& reason);
  void unpack();
  bool isPage() const;

  Ref<HttpLoader> http_ = make<HttpLoader>();
  Ref<Scope> scope_ = make<Scope>();
  std::string path_;
  std::vector<double> sizes_;
  bool noted_ = false, packed_ = false;
  int tries_ = 0;
  double furthest_ = 0, lastSize_ = -1;
};
