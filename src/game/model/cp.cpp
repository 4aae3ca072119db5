#include "game/model/cp.h"

#include "ui/texts/paster.h"

namespace {
std::string bold(const std::string& text, const char* color) { return Paster::font(text, color, {}, true); }
}  // namespace

std::string CP::mon(const std::string& text) { return bold(text, "#ff6600"); }
std::string CP::darkBlue(const std::string& text) { return bold(text, "#005672"); }
std::string CP::lightYellow(const std::string& text) { return bold(text, "#f6ffb7"); }
std::string CP::money(const std::string& text) { return bold(text, "#ce8800"); }
std::string CP::gold(const std::string& text) { return bold(text, "#ffde00"); }
std::string CP::item(const std::string& text) { return bold(text, "#ca5000"); }
std::string CP::red(const std::string& text) { return bold(text, "#884444"); }
std::string CP::itemNeedRed(const std::string& text) { return Paster::font(text, "#FF3E3E"); }
std::string CP::ke(const std::string& text) { return bold(text, "#be3cd5"); }
std::string CP::ti(const std::string& text) { return bold(text, "#006600"); }
std::string CP::task(const std::string& text) { return bold(text, "#0066CC"); }
std::string CP::taskTitle(const std::string& text) { return Paster::font(text, "#fdff78"); }
std::string CP::exp(const std::string& text) { return bold(text, "#33CC00"); }
std::string CP::GREEN(const std::string& text) { return bold(text, "#aeff00"); }
std::string CP::room(const std::string& text) { return bold(text, "#FF66FF"); }

uint32_t CP::qualityUint(int quality) {
  constexpr uint32_t colors[] = {0xFFFFFF, 0xFFFFFF, 0xAFFF9D, 0x9DF0FF, 0xFF66FF, 0xFFCC00};
  return colors[quality >= 1 && quality <= 5 ? quality : 0];
}
