#pragma once
// Loads files and web addresses in the same way. The loader itself sends the events, always after the call has
// returned: "progress", then "complete" or "ioError". A running load is kept alive until it ends.
#include "runtime/core/event.h"
#include "runtime/display/node.h"

class HttpLoader;

class Fetcher : public Dispatcher {  // loads text or bytes
 public:
  // Loads a file, found by File::resolve(), or an http or https address. Cancels a running load.
  void load(const std::string& pathOrAddress);
  void close();  // cancels the load without an event
  const std::string& data() const;
  double bytesLoaded() const { return double(data().size()); }
  double bytesTotal() const;  // 0 if unknown

 private:
  void read();
  void pass(Event& event);
  Ref<HttpLoader> http_;  // null for files; contains the data if an address was loaded
  std::string path_, data_;
};

// Loads pictures and art packages, and shows them. A package registers its classes when it is complete.
class ContentLoader : public Container {
 public:
  void load(const std::string& pathOrAddress);
  // The id of a package is the last part of `name`, up to its first dot.
  void loadBytes(const std::string& bytes, const std::string& name = {});
  void close();                                   // cancels a running load without an event
  void unload();                                  // cancels a running load and removes the content
  Ref<Node> content() const { return content_; }  // a BitmapView or the root of a package
  double bytesLoaded() const { return loaded_; }
  double bytesTotal() const { return total_; }  // 0 if unknown

 private:
  void takeBytes();
  void take(const std::string& bytes);
  void pass(Event& event);
  Ref<Fetcher> fetcher_;  // null if nothing is being loaded
  Ref<Node> content_;
  std::string name_, bytes_;
  double loaded_ = 0, total_ = 0;
};
