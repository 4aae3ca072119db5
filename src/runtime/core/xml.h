#pragma once
#include <optional>
#include <string>
#include <vector>

struct XmlNode {
  std::string name, text;  // text: all text parts joined, without blanks at both ends
  int line = 0;
  std::vector<std::pair<std::string, std::string>> attributes;
  std::vector<XmlNode> children;
  std::string attribute(const std::string& key, const std::string& otherwise = {}) const;
  const XmlNode* child(const std::string& childName) const;
};
// Returns nullopt and logs name, line and reason if the text isn't valid.
std::optional<XmlNode> readXml(const std::string& text, const std::string& name);
