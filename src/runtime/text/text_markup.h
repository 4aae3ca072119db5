#pragma once
// For the runtime only: the few HTML tags that texts may use.
#include "runtime/text/text_field.h"

struct MarkedText {
  std::u32string characters;
  std::vector<TextFormat> formats;  // for each character; only what the markup sets
};
MarkedText readMarkup(const std::string& html);
// The reverse of readMarkup(). Formats that equal `base` get no tags.
std::string writeMarkup(const std::u32string& characters, const std::vector<const TextFormat*>& formats,
                        const TextFormat& base);
