/*
 * Loads pictures and art packages through a ContentLoader, either directly from a path or from
 * bytes that a hook has read and decrypted first.
 */
#include "ui/resources/vu_display_loader.h"

#include "framework/frames/net_img.h"
#include "runtime/core/log.h"
#include "runtime/system/http.h"
#include "runtime/system/loader.h"
#include "ui/resources/rm.h"

void VuDisplayLoader::doLoad() {
  // Each load gets its own ContentLoader, so stopLoad() unloads only the content of the latest
  // load.
  loader_ = make<ContentLoader>();
  follow(loader_);
  auto path = mappedPath(src_);
  if (!cryptoMode && !(binaryMode && RM::artSrcToBytesFunction)) return loader_->load(path);
  std::string bytes;
  try {
    bytes = cryptoMode ? NetImg::globalImgCryptoDecodeBytes(NetImg::globalImgCryptoGetBytes(path))
                       : RM::artSrcToBytesFunction(path);
  } catch (const std::exception& error) {  // if a hook fails, the load fails
    logLine(publicAddress(path) + ":", error.what());
  }
  // After a failed hook, `bytes` is empty. It is still passed on, so that the failure is reported
  // through the events that follow() listens to.
  loader_->loadBytes(bytes, path);
}

Value VuDisplayLoader::getData() { return loader_ ? Value(loader_->content()) : Value(); }
void VuDisplayLoader::stopLoad() {
  // The handlers go first, so that unloading can't reach the callbacks.
  VuLoader::stopLoad();
  if (loader_) loader_->unload();
}
double VuDisplayLoader::bytesLoaded() const { return loader_ ? loader_->bytesLoaded() : 0; }
double VuDisplayLoader::bytesTotal() const { return loader_ ? loader_->bytesTotal() : 0; }
