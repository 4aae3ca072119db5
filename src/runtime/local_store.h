#pragma once
// Named values on disk, one file a site. Values are copied in and out.
#include "runtime/value.h"

class LocalStore : public Object {
 public:
  // None when the site can't be opened. A store that can't be read is set aside, never overwritten with nothing.
  static Ref<LocalStore> open(const std::string& site, const std::string& path = {});
  Value get(const std::string& name) const;
  void set(const std::string& name, const Value& value);
  void remove(const std::string& name);
  void clear();
  std::vector<std::string> names() const;
  bool flush();  // writes what changed; false when the disk refuses

 private:
  std::string file_;
  Ref<Value::Map> values_;
  bool changed_ = false;
};
