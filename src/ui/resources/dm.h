#pragma once
// The records of CSV tables by key, built when a table arrives. A table with several key columns nests its records.
#include "runtime/core/fields.h"

class ResourceVo;

class DM : public Singleton {
 public:
  static Ref<DM> getInstance() { return getInstanceOrCreate<DM>(); }

  void importVo(const Ref<ResourceVo>& r);
  // Key parts are joined by commas. A missing later part gives the record above it, and a line in the log. `inject`
  // takes over the fields that the record has.
  static Value get(const std::string& resourceId, const Value& key, IFields* inject = nullptr);
  const Value::Map& pool() const { return pool_; }

 private:
  Value::Map pool_;
};
