#pragma once
// Loads raw bytes. It also loads encrypted JSON, which TxtManager decodes.
#include "ui/resources/vu_fetch_loader.h"

class VuByteLoader : public VuFetchLoader {
 public:
  // True if the file is an encrypted JSON table. RM::globalSrcHack applies only to these; other paths are requested
  // unchanged.
  bool jsonCryptoMode = false;
  Value getData() override;

 protected:
  void doLoad() override { fetch(jsonCryptoMode ? mappedPath(src_) : src_, jsonCryptoMode); }
};
