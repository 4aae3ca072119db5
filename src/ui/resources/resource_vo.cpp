/*
 * Derives a resource's id and type from its path, and keeps `loaded` in step with the data.
 */
#include "ui/resources/resource_vo.h"

#include <algorithm>

void ResourceVo::setBySrc(const std::string& path) {
  src = path;
  auto name = path.substr(path.find_last_of('/') + 1);
  // Without a dot, find() returns npos, and min() turns it into the length of the name:
  // "ui/readme" gets the id "readme" and an empty type.
  auto dot = std::min(name.find('.'), name.size());
  id = name.substr(0, dot);
  type = dot < name.size() ? name.substr(dot + 1, name.find('.', dot + 1) - dot - 1) : "";
  loaded = false;
  size = -1;
}

void ResourceVo::data(const Value& value) {
  data_ = value;
  loaded = true;
}
void ResourceVo::removeData() {
  data_ = {};
  loaded = false;
}
void ResourceVo::dispose() {
  removeData();
  failed = false;
}
