/*
 * Manages the life of one load. load() stores the callbacks and calls doLoad(), where a subclass
 * passes its event source to follow(). That registers the handlers and puts the loader into a
 * shared list, which keeps it alive. Completion, failure and stopLoad() all end in
 * removeHandler(), which undoes both.
 */
#include "ui/resources/vu_loader.h"

#include "runtime/core/log.h"
#include "runtime/system/http.h"
#include "ui/resources/rm.h"

// Keeps running loads alive. Stops those that are left when the program ends.
struct RunningLoads : Singleton {
  std::vector<Ref<VuLoader>> all;
  static Ref<RunningLoads> getIns() { return getInstanceOrCreate<RunningLoads>(); }
  ~RunningLoads() override {
    // The loop runs over a list that was moved out, because stopLoad() leads to removeHandler(),
    // which erases from `all`.
    for (auto& one : std::exchange(all, {})) one->stopLoad();
  }
};

void VuLoader::load(const std::string& src, const Callback<>& onComplete, const Callback<>& onProgress,
                    const ErrorCallback& onError) {
  // Detaches a load that is still running, so its events can't reach the new callbacks.
  removeHandler();
  src_ = src;
  onComplete_ = onComplete;
  onProgress_ = onProgress;
  onError_ = onError;
  doLoad();
}

std::string VuLoader::mappedPath(const std::string& src) { return RM::globalSrcHack ? RM::globalSrcHack(src) : src; }

void VuLoader::follow(const Ref<Dispatcher>& source) {
  source_ = source;
  source->addEventListener(Event::COMPLETE, on<&VuLoader::completeHandler>(this));
  source->addEventListener(Event::PROGRESS, on<&VuLoader::progressHandler>(this));
  source->addEventListener(Event::IO_ERROR, on<&VuLoader::errorHandler>(this));
  RunningLoads::getIns()->all.push_back(refTo(this));
}

void VuLoader::removeHandler() {
  // The list may hold the last reference to this loader. This one keeps it alive until the method
  // ends.
  auto self = refTo(this);
  onComplete_ = onProgress_ = {};
  onError_ = {};
  if (auto source = std::exchange(source_, nullptr)) {
    source->removeEventListener(Event::COMPLETE, on<&VuLoader::completeHandler>(this));
    source->removeEventListener(Event::PROGRESS, on<&VuLoader::progressHandler>(this));
    source->removeEventListener(Event::IO_ERROR, on<&VuLoader::errorHandler>(this));
    std::erase(RunningLoads::getIns()->all, self);
  }
}

void VuLoader::stopLoad() { removeHandler(); }

void VuLoader::completeHandler() {
  // removeHandler() clears the member and may release the loader, so the callback is copied first
  // and nothing of the loader is used after it.
  auto done = onComplete_;
  removeHandler();
  done();
}
void VuLoader::progressHandler() {
  // Works on a copy, because the callback may stop or restart this loader and so replace
  // onProgress_ while it runs.
  auto step = onProgress_;
  step();
}
void VuLoader::errorHandler(ErrorEvent& error) {
  auto line = "加载" + publicAddress(src_) + "出错!:" + error.text;
  logLine(line);
  // The listener gets the original error text, then "|" and the logged line.
  error.text += "|" + line;
  auto failed = onError_;
  removeHandler();
  failed(error);
}
