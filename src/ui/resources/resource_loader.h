#pragma once
// Loads a list of resources, one after another, and hands each to RM. A file that fails is tried again; when it keeps
// failing, the list stops there and the error callback tells. One that runs is held until then.
#include "ui/resources/resource_vo.h"
#include "ui/resources/vu_loader.h"

class ResourceLoader : public VuLoader {
 public:
  // A list without anything to load completes inside the call.
  void load(const std::vector<Ref<ResourceVo>>& list, const Callback<>& onComplete = {},
            const Callback<>& onProgress = {}, const ErrorCallback& onError = {});
  void stopLoad() override;  // stays where it is, and reports nothing more

  int filesTotal() const { return int(list_.size()); }
  int filesLoaded() const { return int(at_); }  // with those that were there already
  Ref<ResourceVo> curResource() const { return current_; }
  Ref<ResourceVo> getResource(const std::string& id) const;
  void removeAllResource();  // from RM

  double bytesLoaded() const override;  // of the current file, as the next
  double bytesTotal() const override;
  double allBytesLoaded() const;
  double allBytesTotal() const;  // of what is known so far
  // Shares from 0 to 1. The first goes by bytes, of which not all are known before; the smart one takes every file for
  // the same part.
  double loadedPercent() const;
  double smartLoadedPercent() const;

 private:
  void startCurrentLoader();
  void fileCompleted();
  void fileProgressed();
  void fileFailed(ErrorEvent& error);
  void tryAgain(bool mayHelp);
  void stop(const std::string& why);

  std::vector<Ref<ResourceVo>> list_;
  Ref<ResourceVo> current_;
  Ref<VuLoader> fileLoader_;
  size_t at_ = 0;
  double bytesDone_ = 0;
};
