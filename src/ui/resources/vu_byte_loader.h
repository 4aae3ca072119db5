#pragma once
// Loads raw bytes. It also loads encrypted JSON, which TxtManager decodes.
#include "ui/resources/vu_fetch_loader.h"

class VuByteLoader : public VuFetchLoader {
 public:
  bool jsonCryptoMode = false;  // this load is of an encrypted JSON table; other sources are requested unchanged
  Value getData() override;

 protected:
  void doLoad() override { fetch(jsonCryptoMode ? mappedPath(src_) : src_, jsonCryptoMode); }
};
