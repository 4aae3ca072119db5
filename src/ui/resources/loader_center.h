#pragma once
// The front for loading: any list, a named group of the configuration, or what is loaded at the start.
#include "ui/resources/resource_loader.h"

class Container;
class TextField;

class LoaderCenter : public Singleton {
 public:
  using ErrorCallback = VuLoader::ErrorCallback;
  static Ref<LoaderCenter> getIns() { return getInstanceOrCreate<LoaderCenter>(); }
  static Ref<LoaderCenter> getInstance() { return getIns(); }

  // Each call has a queue of its own, already started.
  Ref<ResourceLoader> load(const std::vector<Ref<ResourceVo>>& list, const Callback<>& onSuccess = {},
                           const Callback<>& onProgress = {}, const ErrorCallback& onError = {});
  Ref<ResourceLoader> loadTeam(const std::string& team, const Callback<>& onSuccess = {},
                               const Callback<>& onProgress = {}, const ErrorCallback& onError = {});
  // Without a progress callback a text tells how far it is, on the layer of tips or in the container given.
  Ref<ResourceLoader> loadWhenStart(const Callback<>& onSuccess = {}, const Callback<>& onProgress = {},
                                    const ErrorCallback& onError = {}, const Ref<Container>& infoContainer = nullptr,
                                    bool showLoading = true);
  const Ref<ResourceLoader>& rloader() const { return rloader_; }  // of the start list

 private:
  void showProgress();
  void showError(ErrorEvent& error);
  void startCompleted();
  void removeText();
  Ref<ResourceLoader> rloader_;
  Ref<TextField> textf_;
  Callback<> onComplete_;
};
