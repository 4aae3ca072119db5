#pragma once
// One load with its callbacks: the base class of the loaders for each kind of content. ResourceType selects the loader
// for a resource. A running load stays alive until it ends. It removes its callbacks before it calls them, so that they
// can start the next load on the same loader.
#include "runtime/core/event.h"

class VuLoader : public Object {
 public:
  using ErrorCallback = Callback<ErrorEvent&>;

  void load(const std::string& src, const Callback<>& onComplete = {}, const Callback<>& onProgress = {},
            const ErrorCallback& onError = {});
  virtual Value getData() { return {}; }  // what was loaded; null if it can't be decrypted
  virtual void stopLoad();                // ends the load without a callback
  virtual double bytesLoaded() const { return 0; }
  virtual double bytesTotal() const { return 0; }  // 0 if unknown
  const std::string& src() const { return src_; }

 protected:
  virtual void doLoad() {}
  void completeHandler();
  void errorHandler(ErrorEvent& error);
  void progressHandler();
  void removeHandler();  // removes the callbacks
  // Listens to the object that does the loading, and keeps this loader alive until removeHandler().
  void follow(const Ref<Dispatcher>& source);
  static std::string mappedPath(const std::string& src);  // the path that RM::globalSrcHack returns for `src`

  std::string src_;
  Callback<> onComplete_, onProgress_;
  ErrorCallback onError_;

 private:
  Ref<Dispatcher> source_;
};
