#pragma once
// The rows of one static table, by id and in the order of the file. An id can be given as a number or as text. A row is
// a struct with FIELDS, which may contain further rows. Tables without a fixed structure are a Value instead.
#include <deque>
#include <string>
#include <unordered_map>

#include "runtime/core/fields.h"

struct RowId {
  RowId(std::string id) : text(std::move(id)) {}
  RowId(const char* id) : text(id) {}
  RowId(const Value& id) : text(id.text()) {}
  template <std::integral N>
  RowId(N id) : text(std::to_string(id)) {}
  std::string text;
};

void logMissingRow(const std::string& table, const std::string& id);  // logs each row only once

template <class Row>
Row rowFrom(const Value& data) {
  Row row{};
  FieldTypeOf<Row>::type.read(&row, data);
  return row;
}

template <class Row>
class Rows {
 public:
  Rows() = default;
  explicit Rows(std::string table) : table_(std::move(table)) {}

  const Row* find(const RowId& id) const {  // null if there is no such row
    auto at = index_.find(id.text);
    return at == index_.end() ? nullptr : &rows_[at->second].second;
  }
  bool has(const RowId& id) const { return index_.contains(id.text); }
  const Row& get(const RowId& id) const {  // an empty row if there is no such row
    static const Row nothing{};
    auto row = find(id);
    return row ? *row : nothing;
  }
  const Row& operator[](const RowId& id) const {  // like get(), but logs a missing row once
    if (!has(id)) logMissingRow(table_, id.text);
    return get(id);
  }

  auto begin() const { return rows_.begin(); }  // pairs of id and row
  auto end() const { return rows_.end(); }
  size_t size() const { return rows_.size(); }
  bool empty() const { return rows_.empty(); }

  // Called only while tables load. Rows of a list use the member `idMember` as their id or, without one, their
  // position.
  void fill(const Value& data, const char* idMember = nullptr) {
    rows_.clear();
    index_.clear();
    add(data, idMember);
  }
  void add(const Value& data, const char* idMember = nullptr) {  // replaces rows with the same ids
    auto read = [&](const std::string& id, const Value& one) {
      put(idMember ? one[idMember] : RowId(id), rowFrom<Row>(one));
    };
    if (auto map = data.map())
      for (auto& [id, one] : map->rows()) read(id, one);
    for (size_t at = 0; at < data.list().size(); ++at) read(std::to_string(at), data[at]);
  }
  void put(const RowId& id, Row row) {
    if (auto [at, fresh] = index_.try_emplace(id.text, rows_.size()); fresh)
      rows_.emplace_back(id.text, std::move(row));
    else
      rows_[at->second].second = std::move(row);
  }

 private:
  std::string table_;
  std::deque<std::pair<std::string, Row>> rows_;  // a deque, so that pointers to rows stay valid
  std::unordered_map<std::string, size_t> index_;
};

// Allows Rows as a member of a row.
template <class Row>
struct FieldTypeOf<Rows<Row>> {
  static constexpr FieldType type{
      .name = "rows", .read = [](void* rows, const Value& data) { static_cast<Rows<Row>*>(rows)->fill(data); }};
};
