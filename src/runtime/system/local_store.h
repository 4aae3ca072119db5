#pragma once
// Named values in the app's storage, with one file per site. Values are copied when they are stored and returned.
#include "runtime/core/value.h"

class LocalStore : public Object {
 public:
  // Returns null if the site can't be opened. A file that can't be read is renamed, never overwritten. Each site is
  // read only once, and every open() of it returns the same store.
  static Ref<LocalStore> open(const std::string& site, const std::string& path = {});
  explicit LocalStore(std::string file) : file_(std::move(file)) {}

  Value get(const std::string& name) const;
  void set(const std::string& name, const Value& value);
  void remove(const std::string& name);
  void clear();  // removes all values; the next flush() then removes the file
  std::vector<std::string> names() const;
  bool flush();  // writes changes; returns false and logs the reason if they can't be written

 private:
  void read();
  std::string file_;
  Ref<Value::Map> values_ = std::make_shared<Value::Map>();
  bool changed_ = false;
};
