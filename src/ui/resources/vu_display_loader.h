#pragma once
// Loads pictures and art packages. After that, the classes of a package can be created by name.
#include "ui/resources/vu_loader.h"

class ContentLoader;

class VuDisplayLoader : public VuLoader {
 public:
  bool cryptoMode = false;   // an encrypted picture, which is read through the hooks of NetImg
  bool binaryMode = false;   // a package read through RM::artSrcToBytesFunction
  Value getData() override;  // a BitmapView, or the root of the package
  void stopLoad() override;
  double bytesLoaded() const override;
  double bytesTotal() const override;

 protected:
  void doLoad() override;

 private:
  Ref<ContentLoader> loader_;
};
