#pragma once
// Named values on disk, one file a site, in the app's storage. Values are copied in and out.
#include "runtime/core/value.h"

class LocalStore : public Object {
 public:
  // None when the site can't be opened. A store that can't be read is set aside, never overwritten with nothing.
  // A site is read once; every open() of it gives the same store.
  static Ref<LocalStore> open(const std::string& site, const std::string& path = {});
  explicit LocalStore(std::string file) : file_(std::move(file)) {}

  Value get(const std::string& name) const;
  void set(const std::string& name, const Value& value);
  void remove(const std::string& name);
  void clear();  // the file goes too
  std::vector<std::string> names() const;
  bool flush();  // writes what changed; false, and a log line, when the disk refuses

 private:
  void read();
  std::string file_;
  Ref<Value::Map> values_ = std::make_shared<Value::Map>();
  bool changed_ = false;
};
