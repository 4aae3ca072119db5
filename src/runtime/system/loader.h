#pragma once
// Loads files and addresses alike. Events go out on the loader itself, always later than the call: "progress", then
// "complete" or "ioError". What runs is held until it ends.
#include "runtime/core/event.h"
#include "runtime/display/node.h"

class HttpLoader;

class Fetcher : public Dispatcher {  // text or bytes
 public:
  // A file by the rules of File::resolve, or an http or https address. Ends a load that still runs.
  void load(const std::string& pathOrAddress);
  void close();  // ends it without an event
  const std::string& data() const;
  double bytesLoaded() const { return double(data().size()); }
  double bytesTotal() const;  // 0 when unknown

 private:
  void read();
  void pass(Event& event);
  Ref<HttpLoader> http_;  // also holds what came from an address
  std::string path_, data_;
};

// Pictures and art packages, as a node that shows what it loaded. Packages register their names on completion.
class ContentLoader : public Container {
 public:
  void load(const std::string& pathOrAddress);
  // What comes from a package counts under the last part of `name`, up to its first dot.
  void loadBytes(const std::string& bytes, const std::string& name = {});
  void close();                                   // ends a running load without an event
  void unload();                                  // and takes the content away
  Ref<Node> content() const { return content_; }  // a BitmapView or the root of a package
  double bytesLoaded() const { return loaded_; }
  double bytesTotal() const { return total_; }  // 0 when unknown

 private:
  void takeBytes();
  void take(const std::string& bytes);
  void pass(Event& event);
  Ref<Fetcher> fetcher_;  // while it runs
  Ref<Node> content_;
  std::string name_, bytes_;
  double loaded_ = 0, total_ = 0;
};
