#pragma once
// Shared by the loaders of text and of bytes, which load a whole file or address at once.
#include "ui/resources/vu_loader.h"

class Fetcher;

class VuFetchLoader : public VuLoader {
 public:
  void stopLoad() override;
  double bytesLoaded() const override;
  double bytesTotal() const override;

 protected:
  void created() override;
  // Requests `path`. If the file is encrypted and VuStringLoader::globalCryptoMode is on, requests the place where the
  // encrypted file is stored instead.
  void fetch(const std::string& path, bool enciphered);
  Ref<Fetcher> urlLoader_;
};
