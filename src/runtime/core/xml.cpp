#include "runtime/core/xml.h"

#include <algorithm>
#include <pugixml.hpp>

#include "runtime/core/log.h"
#include "runtime/core/xml_error_finder.h"

namespace {
constexpr int DEEPEST = 500;

class Lines {
 public:
  explicit Lines(const std::string& text) {
    for (size_t i = 0; i < text.size(); ++i)
      if (text[i] == '\n') ends_.push_back(std::ptrdiff_t(i));
  }
  int at(std::ptrdiff_t offset) const {
    return int(std::lower_bound(ends_.begin(), ends_.end(), offset) - ends_.begin()) + 1;
  }

 private:
  std::vector<std::ptrdiff_t> ends_;
};

bool take(const pugi::xml_node& from, const Lines& lines, XmlNode& to, int depth) {
  if (depth > DEEPEST) return false;
  to.name = from.name();
  to.line = lines.at(from.offset_debug());
  for (auto attribute : from.attributes()) to.attributes.emplace_back(attribute.name(), attribute.value());
  for (auto child : from.children())
    if (child.type() == pugi::node_element) {
      if (!take(child, lines, to.children.emplace_back(), depth + 1)) return false;
    } else
      to.text += child.value();
  to.text.erase(0, std::min(to.text.size(), to.text.find_first_not_of(" \t\r\n")));
  to.text.resize(to.text.find_last_not_of(" \t\r\n") + 1);
  return true;
}
}  // namespace

std::string XmlNode::attribute(const std::string& key, const std::string& otherwise) const {
  for (auto& [known, value] : attributes)
    if (known == key) return value;
  return otherwise;
}
const XmlNode* XmlNode::child(const std::string& childName) const {
  for (auto& one : children)
    if (one.name == childName) return &one;
  return nullptr;
}

std::optional<XmlNode> readXml(const std::string& text, const std::string& name) {
  pugi::xml_document document;
  auto result = document.load_buffer(text.data(), text.size(), pugi::parse_default, pugi::encoding_utf8);
  Lines lines(text);
  XmlNode root;
  XmlErrorFinder error(text, document, result);
  std::string reason = !result                                              ? error.reason
                       : !document.document_element()                       ? "no element"
                       : !take(document.document_element(), lines, root, 0) ? "nested too deeply"
                                                                            : "";
  if (reason.empty()) return root;
  logLine(name + ":" + std::to_string(lines.at(error.offset)) + ":", reason);
  return {};
}
