#pragma once
// Data of a keeper that only the server uses, so that the game has no record class for it: an order, the current fight,
// this week's counts. Keeper::save() stores what has changed.
#include "runtime/core/value.h"

class ServerData {
 public:
  ServerData(std::string kind, std::string key, Value data = Value::object({}))
      : kind(std::move(kind)), key(std::move(key)), data_(std::move(data)) {}
  const std::string kind, key;

  const Value& data() const { return data_; }
  Value operator[](const std::string& name) const { return data_[name]; }
  bool blank() const { return data_.map()->size() == 0; }  // blank data isn't stored

  void set(const std::string& name, Value value) { data_.set(name, std::move(value)), changed_ = true; }
  void set(std::initializer_list<std::pair<std::string, Value>> values) {
    for (auto& [name, value] : values) set(name, value);
  }
  void add(const std::string& name, int64_t more = 1) { set(name, data_[name].big() + more); }
  void clear() { data_ = Value::object({}), changed_ = true; }
  bool takeChange() { return std::exchange(changed_, false); }

 private:
  Value data_;
  bool changed_ = false;
};
