#pragma once
// The entry point for loading: a list of resources, a named group of the configuration, or everything that is needed at
// the start.
#include "ui/resources/resource_loader.h"

class Container;
class TextField;

class LoaderCenter : public Singleton {
 public:
  using ErrorCallback = VuLoader::ErrorCallback;
  static Ref<LoaderCenter> getIns() { return getInstanceOrCreate<LoaderCenter>(); }
  static Ref<LoaderCenter> getInstance() { return getIns(); }

  // Each call creates a queue of its own, which is already running.
  Ref<ResourceLoader> load(const std::vector<Ref<ResourceVo>>& list, const Callback<>& onSuccess = {},
                           const Callback<>& onProgress = {}, const ErrorCallback& onError = {});
  Ref<ResourceLoader> loadTeam(const std::string& team, const Callback<>& onSuccess = {},
                               const Callback<>& onProgress = {}, const ErrorCallback& onError = {});
  // Without a progress callback, a text shows the progress, on the layer of tips or in `infoContainer`.
  Ref<ResourceLoader> loadWhenStart(const Callback<>& onSuccess = {}, const Callback<>& onProgress = {},
                                    const ErrorCallback& onError = {}, const Ref<Container>& infoContainer = nullptr,
                                    bool showLoading = true);
  const Ref<ResourceLoader>& rloader() const { return rloader_; }  // the loader of loadWhenStart()

 private:
  void showProgress();
  void showError(ErrorEvent& error);
  void startCompleted();
  void removeText();
  Ref<ResourceLoader> rloader_;
  Ref<TextField> textf_;
  Callback<> onComplete_;
};
