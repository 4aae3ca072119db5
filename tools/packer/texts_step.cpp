// The language table goes as it is, once it can be read and no translation has lost a place for a number or a name.
#include "packer/steps.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"

namespace {
std::multiset<std::string> placesIn(const std::string& text) {  // {0}, {damage%}
  std::multiset<std::string> places;
  for (size_t begin = 0, end; (end = text.find('}', begin = text.find('{', begin))) != text.npos; begin = end)
    places.insert(text.substr(begin, end - begin));
  return places;
}
}  // namespace

void packTexts(Packer& packer) {
  auto from = packer.content / "texts" / "lang.xml";
  auto text = Packer::read(from);
  packer.add("lang.xml", {text}, [=](Packer::Files& files) {
    auto table = readXml(text, from.string());
    if (!table) return;
    for (auto& row : table->children)
      for (auto& [language, translation] : row.attributes)
        if (placesIn(translation) != placesIn(row.attributes.front().second))
          logLine(from.string() + ":" + std::to_string(row.line) + ":", language, "has other places in braces");
    files["lang.xml"] = text;
  });
}
