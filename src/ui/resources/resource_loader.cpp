/*
 * Works through a list with one file loader at a time. `at_` points to the current file:
 * startCurrentLoader() skips what is already loaded and starts the next file, and fileCompleted()
 * hands the data to RM, moves on and calls it again. Failures go through tryAgain(), which repeats
 * the same position or ends the run in stop(). The progress figures combine the finished bytes
 * with those of the file in progress.
 */
#include "ui/resources/resource_loader.h"

#include "framework/sys_setting.h"
#include "runtime/core/log.h"
#include "runtime/system/http.h"
#include "ui/resources/resource_type.h"
#include "ui/resources/rm.h"

void ResourceLoader::load(const std::vector<Ref<ResourceVo>>& list, const Callback<>& onComplete,
                          const Callback<>& onProgress, const ErrorCallback& onError) {
  // Ends an earlier run first, so that its file can't report into the new list.
  stopLoad();
  list_ = list;
  at_ = 0;
  bytesDone_ = 0;
  onComplete_ = onComplete;
  onProgress_ = onProgress;
  onError_ = onError;
  startCurrentLoader();
}

void ResourceLoader::stopLoad() {
  VuLoader::stopLoad();
  if (auto loader = std::exchange(fileLoader_, nullptr)) loader->stopLoad();
}

void ResourceLoader::startCurrentLoader() {
  for (; at_ < list_.size(); ++at_) {
    current_ = list_[at_];
    noteLine("[ResourceLoader]" + publicAddress(current_->src), at_);
    if (!current_->loaded) break;
    // Skipped files count as finished bytes, because allBytesTotal() includes their sizes too.
    bytesDone_ += std::max(current_->size, 0);
  }
  if (at_ == list_.size()) return completeHandler();
  if (current_->type.empty()) current_->setBySrc(current_->src);
  fileLoader_ = ResourceType::createLoader(current_->type, current_->crypto, current_->binaryMode);
  fileLoader_->load(current_->src, on<&ResourceLoader::fileCompleted>(this).kept(),
                    on<&ResourceLoader::fileProgressed>(this).kept(), on<&ResourceLoader::fileFailed>(this).kept());
}

void ResourceLoader::fileCompleted() {
  auto data = fileLoader_->getData();
  // A loader can report completion without usable data; this is treated as a failure worth
  // repeating.
  if (data.none()) return tryAgain(true);
  // From here bytesLoaded() returns 0, so the file isn't counted twice once bytesDone_ includes
  // it.
  auto loader = std::exchange(fileLoader_, nullptr);
  auto bytes = loader->bytesTotal() > 0 ? loader->bytesTotal() : loader->bytesLoaded();
  noteLine("【加载完毕】" + publicAddress(current_->src) + "[" + numberText(bytes) + "]");
  current_->size = int(bytes);
  // The data must be set before add(), because managers such as PicManager inspect it while
  // registering the resource.
  current_->data(data);
  try {
    RM::getInstance()->add(current_);
  } catch (const std::exception& error) {
    // Data that RM refused is dropped, and the file isn't requested again.
    current_->removeData();
    return stop(error.what());
  }
  ++at_;
  bytesDone_ += bytes;
  startCurrentLoader();
}

void ResourceLoader::fileProgressed() {
  // The real size replaces the configured one as soon as it is known, which makes the total more
  // exact during loading.
  if (fileLoader_->bytesTotal() > 0) current_->size = int(fileLoader_->bytesTotal());
  progressHandler();
}

void ResourceLoader::fileFailed(ErrorEvent& error) { tryAgain(error.code != HttpLoader::TOO_BIG); }

void ResourceLoader::tryAgain(bool mayHelp) {
  fileLoader_ = nullptr;
  // With maxRetry 3 and a count of 0, a file is requested four times in all. The count belongs to
  // the resource, not to this loader.
  if (!mayHelp || current_->retryCount >= SysSetting::maxRetry)
    return stop("资源" + publicAddress(current_->src) + "加载失败!");
  logLine("【重试】" + publicAddress(current_->src), ++current_->retryCount);
  startCurrentLoader();
}

void ResourceLoader::stop(const std::string& why) {
  logLine(why);
  // The callback is copied before the handlers are removed, and called last, so it may start a new
  // load() on this object.
  auto failed = onError_;
  removeHandler();
  ErrorEvent error(Event::IO_ERROR, why);
  failed(error);
}

Ref<ResourceVo> ResourceLoader::getResource(const std::string& id) const {
  for (auto& one : list_)
    if (one->id == id) return one;
  return nullptr;
}
void ResourceLoader::removeAllResource() {
  for (auto& one : list_) RM::getInstance()->remove(one);
}

double ResourceLoader::bytesLoaded() const { return fileLoader_ ? fileLoader_->bytesLoaded() : 0; }
double ResourceLoader::bytesTotal() const { return fileLoader_ ? fileLoader_->bytesTotal() : 0; }
double ResourceLoader::allBytesLoaded() const { return bytesDone_ + bytesLoaded(); }
double ResourceLoader::allBytesTotal() const {
  double all = 0;
  for (auto& one : list_)
    if (!one->failed) all += std::max(one->size, 0);
  return all;
}
double ResourceLoader::loadedPercent() const {
  double total = allBytesTotal();
  // With sizes 100 and 300, the first file done and 60 bytes of the second, this is 160 / 400 =
  // 0.4. The limit of 1 matters when files turn out larger than their stated sizes.
  return total > 0 ? std::min(allBytesLoaded() / total, 1.0) : smartLoadedPercent();
}
double ResourceLoader::smartLoadedPercent() const {
  if (list_.empty()) return 1;
  double current = bytesTotal() > 0 ? std::min(bytesLoaded() / bytesTotal(), 1.0) : 0;
  // One of four files done and half of the next gives (1 + 0.5) / 4 = 0.375.
  return (filesLoaded() + current) / filesTotal();
}
