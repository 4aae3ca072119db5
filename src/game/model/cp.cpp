/*
 * Wraps texts in colour markup and maps a quality to a colour number, with white for qualities
 * outside 1 to 5.
 */
#include "game/model/cp.h"

#include "ui/texts/paster.h"

std::string CP::coloured(const std::string& text, const char* colour, bool bold) {
  return Paster::font(text, colour, {}, bold);
}

uint32_t CP::qualityUint(int quality) {
  constexpr uint32_t colors[] = {0xFFFFFF, 0xFFFFFF, 0xAFFF9D, 0x9DF0FF, 0xFF66FF, 0xFFCC00};
  return colors[quality >= 1 && quality <= 5 ? quality : 0];
}
