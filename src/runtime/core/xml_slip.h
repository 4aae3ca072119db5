#pragma once
// What is wrong with an XML text that can't be read, and where. An element that is never closed only shows at the end
// of what holds it, far below.
#include <pugixml.hpp>
#include <string>

struct XmlSlip {
  std::string reason;
  std::ptrdiff_t offset = 0;

  XmlSlip(const std::string& text, const pugi::xml_document& readSoFar, const pugi::xml_parse_result& result);
};
