/*
 * Splits text into records and fields, and offers the result as rows that can be edited, searched,
 * sorted and written back. Decoding cuts twice with the same helper, first into records and then
 * into fields, and removes the enclosing quotes at the end, since the quotes decide where a cut is
 * valid. A direct csvDecode() call leaves its rows in `arr`, while loading a file fills `rows`, on
 * which the editing methods work.
 */
#include "ui/resources/csv.h"

#include <algorithm>

#include "ui/texts/string_utils.h"

namespace {
// Splits the text at every `end` outside quotes. `add` gets each piece, and whether it continues the previous piece.
void cut(const std::string& text, const std::string& end, const std::string& quote, const auto& add) {
  // An odd number of quotes so far means that a field is still open. For a,"b,c" the pieces are a,
  // then "b, then c", and only the last one is reported as a continuation. A doubled quote adds
  // two and leaves the state as it was.
  int quotes = 0;
  for (size_t at = 0; at <= text.size();) {
    auto next = end.empty() ? text.size() : std::min(text.find(end, at), text.size());
    auto piece = text.substr(at, next - at);
    add(piece, quotes % 2 == 1);
    quotes += StringUtils::count(piece, quote);
    // The step is at least 1, so that an empty `end` yields the whole text once and the loop then
    // finishes.
    at = next + std::max<size_t>(end.size(), 1);
  }
}

// Strips the enclosing quotes and turns doubled quotes into single ones: "a""b" becomes a"b. A
// field that contains a line break keeps its quotes.
void unquote(std::string& field) {
  if (field.size() < 2 || field.front() != '"' || field.back() != '"') return;
  for (auto lineBreak : {"\n", "\r", "\u2028", "\u2029"})
    if (field.find(lineBreak) != std::string::npos) return;
  std::string plain;
  for (size_t i = 1; i + 1 < field.size(); ++i) {
    plain += field[i];
    if (field[i] == '"' && field[i + 1] == '"' && i + 2 < field.size()) ++i;
  }
  field = plain;
}
}  // namespace

void Csv::created() {
  Fetcher::created();
  if (request_.empty()) return;
  // The listener is registered before load(), so the completion can't be missed.
  addEventListener(Event::COMPLETE, on<&Csv::decode>(this));
  load(request_);
}

std::vector<Csv::Row> Csv::csvDecode(const std::string& text) {
  std::vector<std::string> records;
  cut(text, recordsetDelimiter, fieldEnclosureToken, [&](const std::string& piece, bool goesOn) {
    // The first piece never continues another, because the count of quotes starts at 0. Hence
    // back() always has an element here.
    if (goesOn)
      records.back() += piece;
    else
      records.push_back(piece);
  });
  std::vector<Row> all;
  for (auto& record : records) {
    if (StringUtils::trim(record).empty()) continue;
    auto& row = all.emplace_back();
    cut(record, fieldSeperator, fieldEnclosureToken, [&](const std::string& piece, bool goesOn) {
      // The separator belonged to the quoted text, so it is put back.
      if (goesOn)
        row.back() += fieldSeperator + piece;
      else
        row.push_back(StringUtils::trim(piece));
    });
    for (auto& field : row) unquote(field);
  }
  if (embededHeader) {
    // A header that is already set stays, and so does any header when headerOverwrite is on. The
    // first record is dropped from the rows in either case.
    if (!headerOverwrite && !headerHasValues()) header_ = all.empty() ? Row() : all.front();
    if (!all.empty()) all.erase(all.begin());
  }
  return arr = all;
}

void Csv::decode() {
  // csvDecode() overwrites `arr`, so the result of an earlier direct call is saved and restored
  // around it.
  auto kept = std::move(arr);
  rows = csvDecode(data());
  arr = std::move(kept);
}

void Csv::header(const Row& names) {
  // With the default flags the names are ignored, because the header is expected in the text.
  if (headerOverwrite || (!embededHeader && !headerHasValues())) header_ = names;
}

const Csv::Row* Csv::getRecordSet(int index) const {
  return index >= 0 && size_t(index) < rows.size() ? &rows[size_t(index)] : nullptr;
}
void Csv::addRecordSet(const Row& recordset, int index) {
  bool atEnd = index < 0 || size_t(index) > rows.size();
  rows.insert(atEnd ? rows.end() : rows.begin() + index, recordset);
}
bool Csv::deleteRecordSet(int startIndex, int endIndex) {
  if (!getRecordSet(startIndex) || endIndex <= 0) return false;
  auto from = rows.begin() + startIndex;
  // The count is cut to the rows that exist: with 5 rows, start 3 and count 10 remove the last 2.
  rows.erase(from, from + std::min<std::ptrdiff_t>(endIndex, rows.end() - from));
  return true;
}

std::vector<Csv::Row> Csv::search(const std::vector<std::string>& needle, bool removeDuplicates) const {
  std::vector<Row> found;
  for (auto& row : rows) {
    // Counts the needles that equal a whole field of the row. Without removeDuplicates, a row that
    // matches two needles appears twice in the result.
    auto hits = std::count_if(needle.begin(), needle.end(),
                              [&](auto& one) { return std::find(row.begin(), row.end(), one) != row.end(); });
    if (removeDuplicates) hits = std::min<decltype(hits)>(hits, 1);
    found.insert(found.end(), size_t(hits), row);
  }
  return found;
}

void Csv::sort(const Value& fieldNameOrIndex, const std::string& sequence) {
  // A header name takes precedence over a column number. Keys are compared as texts, so "10" sorts
  // before "9". A row without the column has an empty key, and rows with equal keys keep their
  // order.
  auto name = std::find(header_.begin(), header_.end(), fieldNameOrIndex.text());
  auto column = name != header_.end() ? size_t(name - header_.begin()) : size_t(fieldNameOrIndex.whole(-1));
  auto key = [&](const Row& row) { return column < row.size() ? row[column] : std::string(); };
  std::stable_sort(rows.begin(), rows.end(),
                   [&](auto& a, auto& b) { return sequence == "ASC" ? key(a) < key(b) : key(b) < key(a); });
}

std::string Csv::encode() {
  std::string text;
  auto write = [&](const Row& row) {
    for (size_t i = 0; i < row.size(); ++i) text += (i ? fieldSeperator : "") + row[i];
    text += recordsetDelimiter;
  };
  if (headerHasValues()) {
    // The text now begins with the header, so this object must treat the first record as one if it
    // decodes the text again.
    embededHeader = true;
    write(header_);
  }
  for (auto& row : rows) write(row);
  return text;
}

std::string Csv::dump() const {
  std::string text = "data:Array -> [\r";
  for (size_t i = 0; i < rows.size(); ++i) {
    text += "\t[" + std::to_string(i) + "]:Array -> [\r";
    for (size_t j = 0; j < rows[i].size(); ++j)
      text += "\t\t[" + std::to_string(j) + "]:String -> " + rows[i][j] + "\r";
    text += "\t]\r";
  }
  return text + "]\r";
}
