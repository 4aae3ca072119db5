#pragma once
// A record that the server stores and sends as a row. Its FIELDS define the row for reading and writing. Fields whose
// name or format differs in the row are wrapped:
//
//   FIELDS(ServerRecord, id, as("typeId", type), millis(timeGet), bit(lock), json(skills))
#include <array>
#include <map>
#include <set>

#include "game/model/numbers.h"
#include "runtime/core/fields.h"

class ServerRecord : public Object, public IFields {
 public:
  void read(const Value& row);  // fields that the row doesn't contain keep their value
  // Reads only the named members. A row in a reply may contain members that don't belong to this record, such as
  // another id.
  void take(const Value& row, std::initializer_list<std::string_view> names);

 protected:
  virtual void wasRead() {}  // called after each read(), to update what depends on the fields

  static FieldRef as(std::string_view name, FieldRef field) {  // "part.name" refers to a row inside the row
    field.name = name;
    return field;
  }
  static FieldRef row(ServerRecord& record);
  static FieldRef bit(bool& flag);         // true is 1, false is 0 in the row
  static FieldRef fromOne(int& position);  // positions count from 1 in the row, but from 0 in the record
  template <class T>
  static FieldRef millis(T& seconds) {
    static constexpr FieldType type{
        .name = "Number",
        .read = [](void* f, const Value& v) { *static_cast<T*>(f) = readPlain<T>(v.num() / 1000, 0); },
        .write = [](const void* f) { return Value(int64_t(*static_cast<const T*>(f) * 1000)); }};
    return {&seconds, type};
  }
  template <class T>
  static FieldRef json(T& field) {  // JSON as text; an empty list is an empty text
    return text<ofJson, toJson>(field);
  }
  template <std::derived_from<ServerRecord> T>
  static FieldRef json(Ref<T>& record);  // the record's row as JSON text; an empty text for null
  template <class T>
  static FieldRef commas(T& list) {  // text with commas between the entries
    return text<ofCommas, toCommas>(list);
  }
  template <auto value, class T>
  static FieldRef computed(T* record) {  // calculated from the record: written to the row, but never read
    static constexpr FieldType type{.name = "*",
                                    .write = [](const void* r) { return Value((static_cast<const T*>(r)->*value)()); }};
    return {record, type};
  }

 private:
  template <auto parse, auto print, class T>
  static FieldRef text(T& field) {
    static constexpr FieldType type{
        .name = "String",
        .read = [](void* f, const Value& v) { FieldTypeOf<T>::type.read(f, parse(v.text())); },
        .write = [](const void* f) { return Value(print(FieldTypeOf<T>::type.write(f))); }};
    return {&field, type};
  }
  static Value ofJson(const std::string& text);
  static std::string toJson(const Value& value);
  static Value ofCommas(const std::string& text);
  static std::string toCommas(const Value& list);
};

Value rowOf(const ServerRecord& record);
template <std::derived_from<ServerRecord> T>
Ref<T> ofRow(const Value& row) {
  auto record = make<T>();
  static_cast<ServerRecord&>(*record).read(row);
  return record;
}

template <std::derived_from<ServerRecord> T>
FieldRef ServerRecord::json(Ref<T>& record) {
  static constexpr FieldType type{.name = "String",
                                  .read =
                                      [](void* f, const Value& v) {
                                        auto row = ofJson(v.text());
                                        *static_cast<Ref<T>*>(f) = row.none() ? nullptr : ofRow<T>(row);
                                      },
                                  .write =
                                      [](const void* f) {
                                        auto& one = *static_cast<const Ref<T>*>(f);
                                        return Value(one ? toJson(rowOf(*one)) : "");
                                      }};
  return {&record, type};
}

template <>
struct FieldTypeOf<Thousandths> {
  static constexpr FieldType type{
      .name = "Number",
      .read = [](void* f, const Value& v) { *static_cast<Thousandths*>(f) = v.num(); },
      .write = [](const void* f) { return Value(double(*static_cast<const Thousandths*>(f))); }};
};
template <class K, class V>
struct FieldTypeOf<std::map<K, V>> {  // keys are written as text
  static constexpr FieldType type{.name = "object",
                                  .read =
                                      [](void* f, const Value& v) {
                                        auto& all = *static_cast<std::map<K, V>*>(f);
                                        all.clear();
                                        if (auto map = v.map())
                                          for (auto& [key, one] : map->rows())
                                            FieldTypeOf<V>::type.read(&all[readPlain<K>(key, {})], one);
                                      },
                                  .write =
                                      [](const void* f) {
                                        auto map = Value::object({});
                                        for (auto& [key, one] : *static_cast<const std::map<K, V>*>(f))
                                          map.set(Value(key).text(), FieldTypeOf<V>::type.write(&one));
                                        return map;
                                      }};
};
template <Plain T>
struct FieldTypeOf<std::set<T>> {
  static constexpr FieldType type{
      .name = "Array",
      .read =
          [](void* f, const Value& v) {
            auto& all = *static_cast<std::set<T>*>(f);
            all.clear();
            for (auto& one : v.list()) all.insert(readPlain<T>(one, {}));
          },
      .write = [](const void* f) { return Value(listOf(*static_cast<const std::set<T>*>(f))); }};
};
template <size_t N>
struct FieldTypeOf<std::array<bool, N>> {  // written as a list of the indexes that are true
  static constexpr FieldType type{.name = "Array",
                                  .read =
                                      [](void* f, const Value& v) {
                                        auto& marks = *static_cast<std::array<bool, N>*>(f);
                                        marks = {};
                                        for (auto& one : v.list())
                                          if (size_t at = size_t(one.whole()); at < N) marks[at] = true;
                                      },
                                  .write =
                                      [](const void* f) {
                                        auto& marks = *static_cast<const std::array<bool, N>*>(f);
                                        Value::List all;
                                        for (size_t at = 0; at < N; ++at)
                                          if (marks[at]) all.emplace_back(at);
                                        return Value(std::move(all));
                                      }};
};
