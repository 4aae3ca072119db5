#include "runtime/core/xml_error_finder.h"

#include <algorithm>

XmlErrorFinder::XmlErrorFinder(const std::string& text, const pugi::xml_document& readSoFar,
                               const pugi::xml_parse_result& result)
    : reason(result.description()), offset(result.offset) {
  auto closer = text.rfind("</", size_t(std::max<std::ptrdiff_t>(offset, 0)));
  if (result.status != pugi::status_end_element_mismatch || closer == text.npos) return;
  auto closed = text.substr(closer + 2, text.find_first_of(" >\r\n", closer) - closer - 2);
  // Goes through the elements that are still open. Each of them is the last child of the one around it.
  for (pugi::xml_node one = readSoFar, last; one; one = last) {
    last = {};
    for (auto child : one.children())
      if (child.type() == pugi::node_element) last = child;
    if (!last || one.name() != closed) continue;
    reason = "<" + std::string(last.name()) + "> is never closed";
    offset = last.offset_debug();
  }
}
