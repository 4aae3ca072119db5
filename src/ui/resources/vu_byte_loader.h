#pragma once
// Loads raw bytes; also enciphered JSON, which TxtManager decodes.
#include "ui/resources/vu_fetch_loader.h"

class VuByteLoader : public VuFetchLoader {
 public:
  bool jsonCryptoMode = false;  // this load is of an enciphered JSON table; other sources are requested as they are
  Value getData() override;

 protected:
  void doLoad() override { fetch(jsonCryptoMode ? hooked(src_) : src_, jsonCryptoMode); }
};
