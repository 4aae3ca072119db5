/*
 * Loads display content through a new ContentLoader for each load, from a path or from bytes
 * fetched beforehand; until the first doLoad() there is no loader, so the getters and stopLoad()
 * check for it.
 */
#include "ui/vu_display_loader.h"

#include "framework/net_img.h"
#include "runtime/loader.h"
#include "ui/rm.h"

void VuDisplayLoader::doLoad() {
  loader_ = make<ContentLoader>();
  follow(loader_);
  auto path = hooked(src_);
  // `cryptoMode` wins if `binaryMode` is set, too.
  if (cryptoMode)
    loader_->loadBytes(NetImg::globalImgCryptoDecodeBytes(NetImg::globalImgCryptoGetBytes(path)), path);
  else if (binaryMode && RM::artSrcToBytesFunction)
    loader_->loadBytes(RM::artSrcToBytesFunction(path), path);
  else
    loader_->load(path);
}

Value VuDisplayLoader::getData() { return loader_ ? Value(loader_->content()) : Value(); }
void VuDisplayLoader::stopLoad() {
  VuLoader::stopLoad();
  if (loader_) loader_->unload();
}
double VuDisplayLoader::bytesLoaded() const { return loader_ ? loader_->bytesLoaded() : 0; }
double VuDisplayLoader::bytesTotal() const { return loader_ ? loader_->bytesTotal() : 0; }
