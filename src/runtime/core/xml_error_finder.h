#pragma once
// Finds the reason and the place of an error in an XML text. If an element is never closed, the parser only reports an
// error at the end of the element around it, far below. This class finds the start of the unclosed element instead.
#include <pugixml.hpp>
#include <string>

struct XmlErrorFinder {
  std::string reason;
  std::ptrdiff_t offset = 0;

  XmlErrorFinder(const std::string& text, const pugi::xml_document& readSoFar, const pugi::xml_parse_result& result);
};
