#pragma once
// Inside the runtime only: the small part of HTML that texts may use.
#include "runtime/text/text_field.h"

struct MarkedText {
  std::u32string characters;
  std::vector<TextFormat> formats;  // of each; only what the markup sets
};
MarkedText readMarkup(const std::string& html);
// The same from characters and formats; what is as in `base` needs no tag.
std::string writeMarkup(const std::u32string& characters, const std::vector<const TextFormat*>& formats,
                        const TextFormat& base);
