/*
 * Stores values in nested maps below `global`, one level for each dotted part of a name.
 * setValue() and getValue() share holder(), which creates missing maps on its way, while
 * hasValue() walks by itself and changes nothing. replaceVars() reads through getValue(), so a
 * placeholder with an unknown name becomes empty text and leaves an entry behind.
 */
#include "ui/texts/para_center.h"

#include "runtime/core/log.h"
#include "runtime/core/xml.h"

Value::Map ParaCenter::global;

namespace {
constexpr int MAX_REPLACEMENTS = 100;  // stops values that refer to their own placeholder

// Returns the map that contains the last key of the path, and leaves that key in `name`.
Value::Map& holder(std::string& name) {
  auto map = &ParaCenter::global;
  // For "a.b.c", the first round enters "a" and leaves "b.c", the second enters "b" and leaves
  // "c".
  for (size_t dot; (dot = name.find('.')) != std::string::npos; name.erase(0, dot + 1)) {
    Value& next = (*map)[name.substr(0, dot)];
    if (next.none()) next = Value::object({});
    map = next.sharedMap().get();
    if (!map) throw std::runtime_error("参数 " + name.substr(0, dot) + " 不是参数组");
  }
  return *map;
}
}  // namespace

void ParaCenter::setValue(const std::string& name, const Value& value, bool traceInfo) {
  if (traceInfo) noteLine("[ParaCenter]", name, "=", loggable(name, value.text()));
  std::string leaf = name;
  holder(leaf)[leaf] = value;
}

Value ParaCenter::getValue(const std::string& name, bool emptyAsNull) {
  std::string leaf = name;
  auto& map = holder(leaf);
  // Creates the entry if it is missing. As a reference, it also lets the default below be stored
  // in the map.
  Value& value = map[leaf];
  if (value.none() && !emptyAsNull) value = "";
  return value;
}

bool ParaCenter::hasValue(const std::string& name) {
  const Value::Map* map = &global;
  for (size_t from = 0; map;) {
    size_t dot = name.find('.', from);
    // After the last dot, the length is huge, and substr() limits it to the rest of the name.
    auto value = map->find(name.substr(from, dot - from));
    if (!value || value->none()) return false;
    if (dot == std::string::npos) return true;
    map = value->map();
    from = dot + 1;
  }
  return false;
}

std::string ParaCenter::replaceVars(std::string text) {
  auto named = [](char c) { return isalnum(uint8_t(c)) || c == '-' || c == '_' || c == '.'; };
  size_t at = 0;
  for (int count = 0; (at = text.find('{', at)) != std::string::npos;) {
    size_t end = at + 1;
    while (end < text.size() && named(text[end])) ++end;
    // A brace without a name after it is ordinary text and stays.
    if (end == at + 1) {
      ++at;
      continue;
    }
    if (++count > MAX_REPLACEMENTS) {
      logLine("[ParaCenter]", "参数互相引用:", text.substr(at, end - at));
      break;
    }
    std::string value = getValue(text.substr(at + 1, end - at - 1)).text();
    // The closing brace is optional: if a is 5, both "{a}+1" and "{a+1" become "5+1".
    text.replace(at, end - at + (end < text.size() && text[end] == '}'), value);
    at = 0;  // searches from the start again, because the inserted value may contain a placeholder or complete one
  }
  return text;
}

void ParaCenter::loadXMLListValue(const XmlNode* list) {
  if (!list) return;
  for (auto& row : list->children) {
    if (row.name != "para") continue;
    std::string name, value;
    for (auto& [key, text] : row.attributes) {
      if (key == "name") name = text;
      if (key == "value") value = text;
    }
    setValue(name, value);
  }
}
