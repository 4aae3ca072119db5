#pragma once
// Loads a list of resources, one after the other, and adds each to RM. A file that fails is tried again. If it keeps
// failing, the list stops there and the error callback is called. A running loader stays alive until its list ends.
#include "ui/resources/resource_vo.h"
#include "ui/resources/vu_loader.h"

class ResourceLoader : public VuLoader {
 public:
  // If all files of the list are already loaded, onComplete is called before load() returns.
  void load(const std::vector<Ref<ResourceVo>>& list, const Callback<>& onComplete = {},
            const Callback<>& onProgress = {}, const ErrorCallback& onError = {});
  void stopLoad() override;  // stops at the current file, without further callbacks

  int filesTotal() const { return int(list_.size()); }
  int filesLoaded() const { return int(at_); }  // including those that were already loaded
  Ref<ResourceVo> curResource() const { return current_; }
  Ref<ResourceVo> getResource(const std::string& id) const;
  void removeAllResource();  // removes the list's resources from RM

  double bytesLoaded() const override;  // bytes of the current file only; the same applies to bytesTotal()
  double bytesTotal() const override;
  double allBytesLoaded() const;
  double allBytesTotal() const;  // sum of all sizes that are known
  // Shares from 0 to 1. loadedPercent() counts bytes, but not all sizes are known in advance. smartLoadedPercent()
  // gives every file the same weight.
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
