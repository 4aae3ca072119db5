/*
 * Builds nested maps from CSV tables and looks records up in them by a key of one or more parts.
 * importVo() reads a table through RM's CSV manager and stores it in the pool under the resource's
 * id, replacing an earlier one. get() then walks down one level for each part of the key, and can
 * copy the values it reached into an object's fields.
 */
#include "ui/resources/dm.h"

#include <algorithm>

#include "framework/data/array_util.h"
#include "runtime/core/log.h"
#include "ui/resources/csv.h"
#include "ui/resources/resource_type.h"
#include "ui/resources/rm.h"

// Returns the map under a key of another map. Creates it if it is missing.
static Value below(const Value& map, const std::string& key) {
  // An existing map is reused, so rows with the same key end up in one record, where later cells
  // overwrite earlier ones. Callers fill the returned map, which is the one stored in its parent.
  if (auto known = map.map()->find(key); known && known->map()) return *known;
  auto made = Value::object({});
  map.set(key, made);
  return made;
}

// Copies a record to the fields with the same names. Calls `refuse` for fields that need objects, because a table
// contains only texts and records.
static void fillFields(IFields& object, const Value& record, const auto& refuse) {
  for (auto& field : fieldsOf(object).all) {
    std::string name(field.name);
    auto value = record.map()->find(name);
    if (value && (field.type->declared || !field.type->read))
      refuse(name);
    else if (value)
      field.type->read(field.at, *value);
  }
}

void DM::importVo(const Ref<ResourceVo>& r) {
  if (r->type != ResourceType::CSV) return logLine(r->id + "为非csv类型");
  auto csv = RM::CSV->getCSV(r->id);
  if (!csv) return;
  auto& header = csv->header();
  // `depth` is the number of key columns after the first. With param 2 and the header
  // id,level,atk, the row 7,3,50 is stored under "7" and then "3", as level "3" and atk "50". The
  // last key column therefore remains a field too.
  auto depth = size_t(std::clamp(Value(r->param).num(), 1.0, double(header.size() + 1)) - 1);
  auto table = Value::object({});
  for (size_t i = 1; i < csv->arr.size(); ++i) {  // the first record explains the columns
    auto& row = csv->arr[i];
    // Short rows are filled up with empty texts.
    auto field = [&](size_t at) { return at < row.size() ? row[at] : ""; };
    auto record = below(table, field(0));
    for (size_t level = 0; level < depth; ++level) record = below(record, field(level + 1));
    for (size_t at = depth; at < header.size(); ++at) record.set(header[at], field(at));
  }
  pool_[r->id] = table;
}

Value DM::get(const std::string& resourceId, const Value& key, IFields* inject) {
  auto known = getInstance()->pool_.find(resourceId);
  if (!known) {
    logLine("静态数据中不存在[" + resourceId + "]的数据池");
    return {};
  }
  auto table = *known;
  auto parts = ArrayUtil::split(key.text());
  auto first = parts.empty() ? std::string() : parts[0].text();
  // Only a missing first part ends the search without a result, and `inject` is then left
  // untouched.
  if (table[first].none()) {
    logLine("静态数据[" + resourceId + "]中不存在主键为[" + first + "]的数据");
    return {};
  }
  Value record = table;
  for (auto& part : parts)
    if (auto& next = record[part.text()]; !next.none())
      record = next;
    else
      logLine("静态数据[" + resourceId + "]中不存在多重键为[" + key.text() + "]的数据");
  if (inject)
    fillFields(*inject, record, [&](const std::string& name) {
      logLine("非法的静态数据直接映射！对象[" + className(*inject) + "]的[" + name + "]属性,映射csv资源[" + resourceId +
              "]的[" + key.text() + "]上的属性[" + name + "]");
    });
  return record;
}
