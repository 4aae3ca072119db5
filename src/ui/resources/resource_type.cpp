/*
 * Chooses and configures the loader for a resource type. Pictures and art packages share one
 * loader, plain text types share another, MP3 has its own, and whatever is left is read as bytes.
 */
#include "ui/resources/resource_type.h"

#include "framework/frames/net_img.h"
#include "ui/resources/vu_byte_loader.h"
#include "ui/resources/vu_display_loader.h"
#include "ui/resources/vu_sound_loader.h"
#include "ui/resources/vu_string_loader.h"

Ref<VuLoader> ResourceType::createLoader(const std::string& type, bool crypto, bool binaryMode) {
  if (type == JPG || type == PNG || type == ART) {
    auto loader = make<VuDisplayLoader>();
    loader->cryptoMode = type != ART && NetImg::globalImgCryptoMode;
    loader->binaryMode = type == ART && binaryMode;
    return loader;
  }
  // Encrypted JSON skips the text branch and ends at the byte loader, so that its data arrives
  // undecoded. While globalCryptoMode is off, JSON is read as text even if `crypto` is set.
  bool hiddenJson = type == JSON && crypto && VuStringLoader::globalCryptoMode;
  if (!hiddenJson && (type == XML || type == CSV || type == TXT || type == JSON)) {
    auto loader = make<VuStringLoader>();
    loader->cryptoMode = crypto && type != JSON;
    return loader;
  }
  if (type == MP3) return make<VuSoundLoader>();
  auto loader = make<VuByteLoader>();
  loader->jsonCryptoMode = hiddenJson;
  return loader;
}
