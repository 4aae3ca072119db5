#pragma once
// One load with its callbacks: the base of the loaders by kind of content. ResourceType tells which one a resource
// needs. A load that runs is held until it ends; its callbacks are forgotten first, so that they may start the next one
// on the same loader.
#include "runtime/core/event.h"

class VuLoader : public Object {
 public:
  using ErrorCallback = Callback<ErrorEvent&>;

  void load(const std::string& src, const Callback<>& onComplete = {}, const Callback<>& onProgress = {},
            const ErrorCallback& onError = {});
  virtual Value getData() { return {}; }  // what was loaded; none when it can't be deciphered
  virtual void stopLoad();                // ends it without a callback
  virtual double bytesLoaded() const { return 0; }
  virtual double bytesTotal() const { return 0; }  // 0 when unknown
  const std::string& src() const { return src_; }

 protected:
  virtual void doLoad() {}
  void completeHandler();
  void errorHandler(ErrorEvent& error);
  void progressHandler();
  void removeHandler();  // forgets the callbacks
  // Hears the events of what does the loading, and stays alive until removeHandler().
  void follow(const Ref<Dispatcher>& source);
  static std::string hooked(const std::string& src);  // by RM::globalSrcHack

  std::string src_;
  Callback<> onComplete_, onProgress_;
  ErrorCallback onError_;

 private:
  Ref<Dispatcher> source_;
};
