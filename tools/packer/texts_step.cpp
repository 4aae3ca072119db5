// Packs the language table unchanged. Checks that each text has a translation with the same placeholders.
#include "packer/sources.h"
#include "packer/steps.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"

namespace {
// The result is a multiset, so a translation may put its placeholders in another order but must
// use each one equally often.
std::multiset<std::string> placesIn(const std::string& text) {  // returns the placeholders, such as {0} or {damage%}
  std::multiset<std::string> places;
  // The closing brace is left out: "{0} of {1}" yields "{0" and "{1". When no opening brace is
  // left, begin becomes npos, the search from there finds nothing either, and the loop ends.
  for (size_t begin = 0, end; (end = text.find('}', begin = text.find('{', begin))) != text.npos; begin = end)
    places.insert(text.substr(begin, end - begin));
  return places;
}
}  // namespace

void packTexts(Packer& packer) {
  auto from = packer.content / "texts" / "lang.xml";
  packer.add("lang.xml", {Packer::digest(from)}, [=](Packer::Files& files) {
    auto text = readText(from);
    auto table = text ? readXml(*text, from.string()) : std::nullopt;
    if (!table) return;
    std::set<std::string> known;
    for (auto& row : table->children) {
      auto place = from.string() + ":" + std::to_string(row.line) + ":";
      if (row.name != "lang" || row.attribute("chs").empty() || row.attribute("cht").empty())
        logLine(place, "a row must be <lang chs=\"…\" cht=\"…\"/>, and both texts must be filled in");
      else if (!known.insert(row.attribute("chs")).second)
        logLine(place, "there is already a row for this text");
      // The row's first attribute is the standard for the others, whichever language it is. A row
      // without attributes never gets as far as front().
      for (auto& [language, translation] : row.attributes)
        if (placesIn(translation) != placesIn(row.attributes.front().second))
          logLine(place, language, "has other placeholders in braces");
    }
    // Rows reported above don't stop the packing; only a file that can't be read or parsed leaves
    // no entry.
    files["lang.xml"] = *text;
  });
}
