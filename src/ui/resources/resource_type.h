#pragma once
// The types of resources, and the loader that each needs.
#include <string>

#include "runtime/core/object.h"

class VuLoader;

struct ResourceType {
  static constexpr const char *ART = "art", *XML = "xml", *JPG = "jpg", *PNG = "png", *CSV = "csv", *MP3 = "mp3",
                              *BYTE = "byte", *TXT = "txt", *JSON = "json";
  static Ref<VuLoader> createLoader(const std::string& type, bool crypto = false, bool binaryMode = false);
};
