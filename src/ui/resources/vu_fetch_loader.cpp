/*
 * Runs whole-file loads through a single Fetcher, which is created with the loader and used again
 * for each load.
 */
#include "ui/resources/vu_fetch_loader.h"

#include "runtime/system/loader.h"
#include "ui/resources/vu_string_loader.h"

void VuFetchLoader::created() {
  VuLoader::created();
  urlLoader_ = make<Fetcher>();
}
void VuFetchLoader::fetch(const std::string& path, bool enciphered) {
  // The path is replaced only if the file is encrypted, the global switch is on and a hash
  // function is set. Otherwise it is requested unchanged.
  bool elsewhere = enciphered && VuStringLoader::globalCryptoMode && VuStringLoader::globalCryptoModeSrcHash;
  follow(urlLoader_);
  urlLoader_->load(elsewhere ? VuStringLoader::globalCryptoModeSrcHash(path) : path);
}
void VuFetchLoader::stopLoad() {
  VuLoader::stopLoad();
  urlLoader_->close();
}
double VuFetchLoader::bytesLoaded() const { return urlLoader_->bytesLoaded(); }
double VuFetchLoader::bytesTotal() const { return urlLoader_->bytesTotal(); }
