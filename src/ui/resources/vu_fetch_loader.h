#pragma once
// What loaders of text and of bytes share: a file or address fetched as a whole.
#include "ui/resources/vu_loader.h"

class Fetcher;

class VuFetchLoader : public VuLoader {
 public:
  void stopLoad() override;
  double bytesLoaded() const override;
  double bytesTotal() const override;

 protected:
  void created() override;
  // Requests the path, or where its enciphered file lies while the cipher mode is on.
  void fetch(const std::string& path, bool enciphered);
  Ref<Fetcher> urlLoader_;
};
