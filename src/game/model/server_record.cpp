#include "game/model/server_record.h"

#include "runtime/core/clamp.h"
#include "runtime/core/mapper.h"
#include "ui/texts/paster.h"

void ServerRecord::read(const Value& row) {
  Mapper::fillVariables(*this, row);
  wasRead();
}

Value rowOf(const ServerRecord& record) { return Mapper::mapOf(const_cast<ServerRecord&>(record)); }

FieldRef ServerRecord::bit(bool& flag) {
  static constexpr FieldType type{.name = "int", .read = FieldTypeOf<bool>::type.read, .write = [](const void* f) {
                                    return Value(int(*static_cast<const bool*>(f)));
                                  }};
  return {&flag, type};
}

FieldRef ServerRecord::fromOne(int& position) {
  static constexpr FieldType type{
      .name = "int",
      .read = [](void* f, const Value& v) { *static_cast<int*>(f) = clampedInt(v.num(), 1) - 1; },
      .write = [](const void* f) { return Value(*static_cast<const int*>(f) + 1); }};
  return {&position, type};
}

Value ServerRecord::ofJson(const std::string& text) { return text.empty() ? Value() : Value::parse(text, "record"); }
std::string ServerRecord::toJson(const Value& value) {
  return value.kind() == Value::LIST && value.list().empty() ? "" : value.json();
}

Value ServerRecord::ofCommas(const std::string& text) {
  auto all = Paster::split(text);
  std::erase_if(all, [](auto& piece) { return piece.text().empty(); });
  return all;
}
std::string ServerRecord::toCommas(const Value& list) {
  std::string all;
  for (auto& one : list.list()) all += (all.empty() ? "" : ",") + one.text();
  return all;
}
