#pragma once
// Loads files and addresses alike. Completion and errors always arrive as later events.
#include "runtime/event.h"
#include "runtime/node.h"

class Fetcher : public Dispatcher {  // text or bytes; "progress", "complete", "ioError"
 public:
  void load(const std::string& pathOrAddress);
  void close();
  const std::string& data() const { return data_; }
  double bytesLoaded() const { return double(data_.size()); }
  double bytesTotal() const { return bytesTotal_; }  // 0 when unknown

 private:
  struct Run;
  Ref<Run> run_;
  std::string data_;
  double bytesTotal_ = 0;
};

// Pictures and art packages, as a node that shows what it loaded. Packages register their names on completion.
class ContentLoader : public Container {
 public:
  void load(const std::string& pathOrAddress);
  void loadBytes(const std::string& bytes, const std::string& name = {});
  void close();
  void unload();
  Ref<Node> content() const { return content_; }  // a BitmapView or the root of a package
  Ref<Fetcher> fetcher() const { return fetcher_; }

 private:
  void fetched();
  void failed(ErrorEvent& error);
  void take(const std::string& bytes, const std::string& name);
  Ref<Fetcher> fetcher_;
  Ref<Node> content_;
  std::string name_;
};
