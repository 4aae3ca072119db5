/*
 * Passes each load to a single Fetcher, which created() makes, so created() must run before a
 * load, a stop or a getter.
 */
#include "ui/vu_byte_loader.h"

#include "runtime/loader.h"
#include "ui/vu_string_loader.h"

void VuByteLoader::created() {
  VuLoader::created();
  urlLoader_ = make<Fetcher>();
}

void VuByteLoader::doLoad() {
  follow(urlLoader_);
  auto path = jsonCryptoMode ? hooked(src_) : src_;
  // The hash is taken of the path that hooked() returns, and only if a hash function is set.
  bool hidden = jsonCryptoMode && VuStringLoader::globalCryptoMode && VuStringLoader::globalCryptoModeSrcHash;
  urlLoader_->load(hidden ? VuStringLoader::globalCryptoModeSrcHash(path) : path);
}

Value VuByteLoader::getData() { return urlLoader_->data(); }
void VuByteLoader::stopLoad() {
  VuLoader::stopLoad();
  urlLoader_->close();
}
double VuByteLoader::bytesLoaded() const { return urlLoader_->bytesLoaded(); }
double VuByteLoader::bytesTotal() const { return urlLoader_->bytesTotal(); }
