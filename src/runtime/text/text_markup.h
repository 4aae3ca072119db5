#pragma once
// For the runtime only: the few HTML tags that texts may use.
#include "runtime/text/text_field.h"

struct MarkedText {
  std::u32string characters;
  std::vector<TextFormat> formats;  // one for each character, with only the parts that the markup sets
};
MarkedText readMarkup(const std::string& html);
// The reverse of readMarkup(). Formats that equal `base` get no tags.
std::string writeMarkup(const std::u32string& characters, const std::vector<const TextFormat*>& formats,
                        const TextFormat& base);
