#pragma once
// The records of CSV tables by key, built when a table is loaded. Tables with several key columns have nested records.
#include "runtime/core/fields.h"

class ResourceVo;

class DM : public Singleton {
 public:
  static Ref<DM> getInstance() { return getInstanceOrCreate<DM>(); }

  void importVo(const Ref<ResourceVo>& r);
  // The parts of a key are separated by commas. If a later part is missing, the record above it is returned and the log
  // reports the key. The record's values are copied to the fields of `inject` with the same names.
  static Value get(const std::string& resourceId, const Value& key, IFields* inject = nullptr);
  const Value::Map& pool() const { return pool_; }

 private:
  Value::Map pool_;
};
