/*
 * Converts between server rows and records by walking the FIELDS list in both directions. Each
 * field's type supplies the conversion; a type without `read` is only written. take() copies the
 * chosen members into a smaller row and passes it to read(), so wasRead() runs there too.
 */
#include "game/model/server_record.h"

#include "game/tables/value_path.h"
#include "runtime/core/clamp.h"
#include "ui/texts/paster.h"

namespace {
// Returns the member at a path of names such as "part.name". Missing rows on the way are created.
Value& memberAt(Value& row, std::string_view path) {
  // Whatever isn't a map is replaced by an empty one, so that the path can continue inside it.
  if (!row.map()) row = Value::object({});
  auto dot = path.find('.');
  auto& member = (*row.sharedMap())[std::string(path.substr(0, dot))];
  // For "part.name", the first call finds or creates `part`, and the second one `name` inside it.
  return dot == path.npos ? member : memberAt(member, path.substr(dot + 1));
}
}  // namespace

void ServerRecord::read(const Value& row) {
  for (auto& field : fieldsOf(*this).all)
    if (auto& value = valueAt(row, field.name); field.type->read && !value.none()) field.type->read(field.at, value);
  wasRead();
}

void ServerRecord::take(const Value& row, std::initializer_list<std::string_view> names) {
  auto members = Value::object({});
  // Names that the row lacks are copied as empty values, which read() skips, so those fields keep
  // their value.
  for (auto name : names) memberAt(members, name) = valueAt(row, name);
  read(members);
}

Value rowOf(const ServerRecord& record) {
  auto row = Value::object({});
  // The cast is needed because fieldsOf takes a mutable record; only the write functions are
  // called here.
  for (auto& field : fieldsOf(const_cast<ServerRecord&>(record)).all)
    if (field.type->write) memberAt(row, field.name) = field.type->write(field.at);
  return row;
}

FieldRef ServerRecord::row(ServerRecord& record) {
  // Reading updates the nested record in place, so its fields that the row lacks keep their value.
  static constexpr FieldType type{.name = "record",
                                  .read = [](void* f, const Value& v) { static_cast<ServerRecord*>(f)->read(v); },
                                  .write = [](const void* f) { return rowOf(*static_cast<const ServerRecord*>(f)); }};
  return {&record, type};
}

FieldRef ServerRecord::bit(bool& flag) {
  static constexpr FieldType type{.name = "int", .read = FieldTypeOf<bool>::type.read, .write = [](const void* f) {
                                    return Value(int(*static_cast<const bool*>(f)));
                                  }};
  return {&flag, type};
}

FieldRef ServerRecord::fromOne(int& position) {
  // A 3 in the row becomes 2 in the record and is written as 3 again.
  static constexpr FieldType type{
      .name = "int",
      .read = [](void* f, const Value& v) { *static_cast<int*>(f) = clampedInt(v.num(), 1) - 1; },
      .write = [](const void* f) { return Value(*static_cast<const int*>(f) + 1); }};
  return {&position, type};
}

Value ServerRecord::ofJson(const std::string& text) { return text.empty() ? Value() : Value::parse(text, "record"); }
std::string ServerRecord::toJson(const Value& value) {
  // An empty list becomes an empty text, which ofJson turns back into an empty value.
  return value.none() || (value.kind() == Value::LIST && value.list().empty()) ? "" : value.json();
}

Value ServerRecord::ofCommas(const std::string& text) {
  auto all = Paster::split(text);
  // Drops empty pieces, so "1,,2" gives two entries and an empty text gives an empty list.
  std::erase_if(all, [](auto& piece) { return piece.text().empty(); });
  return all;
}
std::string ServerRecord::toCommas(const Value& list) { return Paster::join(list.list()); }
