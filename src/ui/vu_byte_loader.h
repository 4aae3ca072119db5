#pragma once
// Loads raw bytes; also enciphered JSON, which TxtManager decodes.
#include "ui/vu_loader.h"

class Fetcher;

class VuByteLoader : public VuLoader {
 public:
  bool jsonCryptoMode = false;  // this load is of an enciphered JSON table; other sources are requested as they are
  Value getData() override;
  void stopLoad() override;
  double bytesLoaded() const override;
  double bytesTotal() const override;

 protected:
  void created() override;
  void doLoad() override;

 private:
  Ref<Fetcher> urlLoader_;
};
